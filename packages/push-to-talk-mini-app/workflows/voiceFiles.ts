import { getOriginalUser } from '@velmora/global-store';
import { call } from '@velmora/global-store/effects';
import { personalStorage } from '@velmora/global-store/personalStorage';
import { KVPTT } from '@velmora/platform/walkieTalkie';
import { reportFailure } from '../shared/reporting';

// Support staff talk as themselves, also while they view an associate.
const voiceFiles = personalStorage('pttVoiceFiles', () => KVPTT.deleteExpiredFiles(0), getOriginalUser);

const reporting = (step: () => Promise<unknown>) =>
  function* () {
    try {
      yield* call(step);
    } catch (error) {
      reportFailure('Voice messages could not be deleted', error);
    }
  };

export const deleteVoiceFiles = reporting(voiceFiles.clear);

/** Whoever signs out at the PIN prompt after a restart does so before this package is there to clear up. */
export const claimVoiceFiles = reporting(voiceFiles.claim);
