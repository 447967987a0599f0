/*
 * Compares the pseudonyms with those of Node's own AES-256-ECB cipher, so that two implementations
 * have to agree. Each row names the hexadecimal ending that its key source should come down to.
 */
import { createCipheriv } from 'node:crypto';
import { encryptPelkoProfileId, encryptUserId } from './encryptUserId';

/**
 * Zeros fill the key up to 64 digits, or 32 bytes: '0100' gives 30 zero bytes, then 01 and 00.
 */
function reference(text: string, keyEnding: string) {
  const cipher = createCipheriv('aes-256-ecb', Buffer.from(keyEnding.padStart(64, '0'), 'hex'), null);
  return Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]).toString('base64');
}

test.each([
  ['areyes.s00100', '100', '0100'],
  ['areyes.s00100', '52601', '052601'],
  ['josé.muñoz@mail.example', 'ca9d1da7e', '0ca9d1da7e'],
  // 0N OT _F OU ND, and 7x: a pair counts as far as it is hexadecimal.
  ['nfloyd', 'NOT_FOUND', '00'],
  ['nfloyd', '7xA1', '07a1'],
])('whoever holds the key can match up the pseudonym of %s under %s', (text, keySource, key) => {
  expect(encryptUserId(text, keySource)).toBe(reference(text, key));
});

test('a missing push profile is "unset"', () => {
  expect(encryptPelkoProfileId('', '100')).toBe('unset');
  expect(encryptPelkoProfileId('profile', '100')).toBe(reference('profile', '0100'));
});
