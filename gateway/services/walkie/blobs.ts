/*
 * Blobs are kept in memory as text, and a signature over container and expiry guards them. signFor
 * issues the query for a person's store, and both routes pass through admittedPath, which checks
 * that pair before the map is read or written. The key and the map belong to one call of addBlobs.
 */
import { createHmac, randomBytes } from 'node:crypto';
import type { Person } from '../../company';
import { type Desk, Refusal, Reply, type SignedRequest } from '../../desk';
import { WALKIE_SERVICES } from './talkers';

const BLOB = `${WALKIE_SERVICES}/azure/:container/:name`;
const SIGNATURE_LIFE_MS = 3_600_000;
const LARGEST_BLOB = 8_000_000;

const containerOf = ({ store }: Person) => `${store?.country.toLowerCase()}-${store?.number}`;

/** The sound of voice messages: one container a store, opened by a signature that expires. */
export function addBlobs(desk: Desk) {
  // A new key for each call: signatures issued under an earlier one no longer match.
  const key = randomBytes(32);
  const blobs = new Map<string, { readonly text: string; readonly author: Person }>();

  const signatureFor = (container: string, expiry: string) =>
    createHmac('sha256', key).update(`${container}\n${expiry}`).digest('base64url');

  function admittedPath({ params: { container = '', name }, query: { se = '', sig } }: SignedRequest) {
    // This check must come before the expiry. An unreadable date parses to NaN, which is never <=
    // now, so only a date that was signed here may reach the next line.
    if (sig !== signatureFor(container, se)) throw new Refusal(403, 'The signature does not match');
    if (Date.parse(se) <= desk.clock.now()) throw new Refusal(403, 'The signature has expired');
    return `${container}/${name}`;
  }

  desk.route('PUT', BLOB, request => {
    const path = admittedPath(request);
    const { headers, text, person } = request;
    if (headers['x-ms-blob-type'] !== 'BlockBlob') throw new Refusal(400, 'x-ms-blob-type must be BlockBlob');
    if (!text || text.length > LARGEST_BLOB) throw new Refusal(400, 'The blob is empty or too large');
    // A free path counts as the person's own, so the author may upload again and replace the text,
    // while anybody else gets 409.
    if ((blobs.get(path)?.author ?? person) !== person) throw new Refusal(409, 'The blob exists');
    blobs.set(path, { text, author: person });
    return new Reply(201);
  });

  desk.route('GET', BLOB, request => {
    const blob = blobs.get(admittedPath(request));
    if (!blob) throw new Refusal(404, 'No such blob');
    return new Reply(200, blob.text, { 'content-type': 'audio/wav' });
  });

  return {
    /** The query of an address into the container of the person's store. */
    signFor(person: Person) {
      const se = new Date(desk.clock.now() + SIGNATURE_LIFE_MS).toISOString();
      return new URLSearchParams({ se, sig: signatureFor(containerOf(person), se) }).toString();
    },
    isUploadedBy: (person: Person, name: unknown) =>
      blobs.get(`${containerOf(person)}/${name}`)?.author === person,
  };
}

export type Blobs = ReturnType<typeof addBlobs>;
