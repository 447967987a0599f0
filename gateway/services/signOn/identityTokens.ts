/*
 * Makes an ES256 key pair for each signer, signs claims with it as compact JWTs, and offers the
 * public half as a JWK set for checking them.
 */
import { generateKeyPairSync, sign } from 'node:crypto';

export const ALGORITHM = 'ES256';

const encoded = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

export function createTokenSigner() {
  const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  return {
    publicKeys: { keys: [{ ...publicKey.export({ format: 'jwk' }), alg: ALGORITHM, use: 'sig' }] },

    sign(claims: object) {
      const content = `${encoded({ alg: ALGORITHM, typ: 'JWT' })}.${encoded(claims)}`;
      // JWS takes the bare r and s values; Node would write DER by default.
      const signature = sign('sha256', Buffer.from(content), { key: privateKey, dsaEncoding: 'ieee-p1363' });
      return `${content}.${signature.toString('base64url')}`;
    },
  };
}
