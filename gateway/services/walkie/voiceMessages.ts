/*
 * Keeps voice messages between colleagues in one array that the queries and mutations share for as
 * long as the created object lives. A sender's recording must be uploaded before a message can
 * refer to it; the recipient then lists what has not expired and marks messages by id. Operations
 * act for the person given to queriesFor or mutationsFor: a wrong identity throws a Refusal, while
 * unusable data gets a declined answer.
 */
import { randomUUID } from 'node:crypto';
import type { Person } from '../../company';
import { type Arguments, type Clock, Refusal } from '../../desk';
import type { Blobs } from './blobs';
import { accepted, baseIdOf, checkStore, checkUser, declined, parametersIn } from './talkers';

interface VoiceMessage {
  readonly voiceMessageId: string;
  readonly recipient: Person;
  readonly fromUser: string;
  readonly toUser: string;
  readonly azureFilePath: unknown;
  readonly metadata: unknown;
  readonly createdAt: number;
  readonly expiresAt: number;
  isRead: boolean;
}

interface Needs {
  readonly clock: Clock;
  readonly blobs: Blobs;
  findColleague(of: Person, userId: unknown): Person | undefined;
  onMessage(from: Person, to: Person): void;
}

export function createVoiceMessages({ clock, blobs, findColleague, onMessage }: Needs) {
  const messages: VoiceMessage[] = [];

  // Expiry is judged on reading: a message whose expiresAt equals now is already left out, though
  // it stays in the array. Recipients are compared by reference, so findColleague must return the
  // same Person object that later asks.
  const messagesFor = (person: Person) =>
    messages.filter(({ recipient, expiresAt }) => recipient === person && expiresAt > clock.now());

  function create(person: Person, parameters: Arguments) {
    const { fromUser, toUser, azureFilePath, metadata, expiresAt } = parameters;
    checkStore(person, parameters);
    checkUser(person, fromUser);
    const recipient = findColleague(person, toUser);
    if (!recipient) return declined('No such associate in this store');
    if (!blobs.isUploadedBy(person, azureFilePath)) return declined('The audio has not been uploaded');
    if (typeof expiresAt !== 'number' || typeof metadata !== 'string') return declined('Incomplete message');

    // The app sends a request again when the answer got lost.
    const known = messagesFor(recipient).find(message => message.azureFilePath === azureFilePath);
    // A repeat gets the stored message with its first id, and onMessage does not run again.
    if (known) return accepted([known]);

    const message = {
      voiceMessageId: randomUUID(),
      recipient,
      fromUser: baseIdOf(fromUser),
      toUser: baseIdOf(toUser),
      azureFilePath,
      metadata,
      createdAt: clock.now(),
      expiresAt,
      isRead: false,
    };
    messages.push(message);
    // Comes after the push, so a listener that calls messagesFor already finds the message.
    onMessage(person, recipient);
    return accepted([message]);
  }

  function markAsRead(person: Person, { voiceMessageId, isRead }: Arguments) {
    const message = messages.find(one => one.voiceMessageId === voiceMessageId);
    if (!message) return declined('No such message');
    if (message.recipient !== person) throw new Refusal(403, 'Not your message');
    // Anything but a literal true, even a missing value, makes the message unread.
    message.isRead = isRead === true;
    return accepted([message]);
  }

  return {
    messagesFor,

    queriesFor: (person: Person) => ({
      getSasToken(args: Arguments) {
        checkStore(person, parametersIn(args));
        return accepted(blobs.signFor(person));
      },
      getAllIncomingVoiceMessages(args: Arguments) {
        checkStore(person, parametersIn(args));
        checkUser(person, parametersIn(args).userId);
        return accepted(messagesFor(person));
      },
    }),

    mutationsFor: (person: Person) => ({
      createVoiceMessage: (args: Arguments) => create(person, parametersIn(args)),
      markVoiceMessageAsRead: (args: Arguments) => markAsRead(person, parametersIn(args)),
    }),
  };
}
