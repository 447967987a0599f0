import { call } from '@velmora/global-store/effects';
import { KVPTT } from '@velmora/platform/walkieTalkie';
import { readFlag, storeFlag } from '../services/storedFlags';
import { reportFailure } from '../shared/reporting';

const OWNER_KEY = 'pttVoiceFilesOwner';

export function* deleteVoiceFiles() {
  void storeFlag(OWNER_KEY, '');
  try {
    yield* call(KVPTT.deleteExpiredFiles, 0);
  } catch (error) {
    reportFailure('Voice messages could not be deleted', error);
  }
}

/** Whoever signs out at the PIN prompt after a restart does so before this package is there to clear up. */
export function* claimVoiceFiles(owner: string) {
  const former = yield* call(readFlag, OWNER_KEY);
  if (former === owner) return;
  if (former) yield* deleteVoiceFiles();
  yield* call(storeFlag, OWNER_KEY, owner);
}
