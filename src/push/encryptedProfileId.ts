import { type GlobalState, getEncryptionKey } from '@velmora/global-store';
import { encryptPelkoProfileId } from '@velmora/logger/pseudonyms';
import { getPelkoProfileId } from './pelkoState';

/** Not among the slice's other selectors, because it brings the cipher with it. */
export const getEncryptedPelkoProfileId = (state: GlobalState) =>
  encryptPelkoProfileId(getPelkoProfileId(state), getEncryptionKey(state));
