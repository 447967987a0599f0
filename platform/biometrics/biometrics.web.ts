/*
 * Prompts for the device's sensor through web credentials. The first successful prompt creates a
 * credential and keeps its id in secure storage; later prompts read that id and ask for the same
 * credential. Either way, getting a credential back counts as success.
 */
import { randomBytes } from '../random';
import { secureStorage } from '../secureStorage';
import type { Biometrics } from './types';

const CREDENTIAL_KEY = 'velmora_sensor_credential';
const ES256 = -7;
const RS256 = -257;

// A browser reaches the device's sensor only through a credential, which the first prompt creates.
async function enrol(promptMessage: string) {
  const credential = (await navigator.credentials.create({
    publicKey: {
      challenge: randomBytes(32),
      rp: { name: document.title },
      user: { id: randomBytes(16), name: document.title, displayName: promptMessage },
      pubKeyCredParams: [ES256, RS256].map(alg => ({ type: 'public-key', alg })),
      authenticatorSelection: { authenticatorAttachment: 'platform', userVerification: 'required' },
    },
  })) as PublicKeyCredential | null;
  // An ArrayBuffer turns into "{}" in JSON, so the id is kept as a list of byte values, which
  // verify turns back into bytes.
  if (credential)
    await secureStorage.setItem(CREDENTIAL_KEY, JSON.stringify([...new Uint8Array(credential.rawId)]));
  return credential;
}

const verify = (credentialId: string) =>
  navigator.credentials.get({
    publicKey: {
      challenge: randomBytes(32),
      allowCredentials: [
        { type: 'public-key', id: new Uint8Array(JSON.parse(credentialId)), transports: ['internal'] },
      ],
      userVerification: 'required',
    },
  });

export const biometrics: Biometrics = {
  async isSensorAvailable() {
    // Where the browser has no such API the chain gives undefined, which is reported as no
    // hardware.
    const available = await globalThis.PublicKeyCredential?.isUserVerifyingPlatformAuthenticatorAvailable();
    return available
      ? { available, biometryType: 'Biometrics' }
      : { available: false, error: 'BIOMETRIC_ERROR_NO_HARDWARE' };
  },

  async simplePrompt({ promptMessage }) {
    try {
      const credentialId = await secureStorage.getItem(CREDENTIAL_KEY);
      return { success: !!(await (credentialId ? verify(credentialId) : enrol(promptMessage))) };
    } catch (error) {
      // The browser raises this when the person declines or the prompt times out: an ordinary
      // "no". Other errors go on to the caller.
      if (error instanceof DOMException && error.name === 'NotAllowedError') return { success: false };
      throw error;
    }
  },
};
