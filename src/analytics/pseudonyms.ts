/*
 * Derives the encrypted user ID from the state, or undefined without an ID; loadPseudonyms imports
 * this module on demand.
 */
import { type GlobalState, getEncryptionKey, getOriginalUserId } from '@velmora/global-store';
import { encryptUserId } from '@velmora/logger/pseudonyms';

export { getEncryptedPelkoProfileId } from '../push/encryptedProfileId';

export function getEncryptedUserId(state: GlobalState) {
  const id = getOriginalUserId(state);
  return id ? encryptUserId(id, getEncryptionKey(state)) : undefined;
}
