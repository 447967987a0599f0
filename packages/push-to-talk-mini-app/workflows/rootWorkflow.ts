/*
 * Gathers the watchers of the workflow modules into one workflow. The modules hand out functions
 * that build arrays of effects, so the watchers are built anew whenever this runs. A watcher that
 * is not listed here does not react to its actions.
 */
import { createRestartableSagas } from '@velmora/global-store';
import { all, call } from '@velmora/global-store/effects';
import { engineWatchers } from './engine';
import { groupWatchers } from './groups';
import { lifecycleWatchers } from './lifecycle';
import { watchInAppDeeplink, watchStartupDeeplink } from './links';
import { networkWatchers } from './network';
import { preferenceWatchers } from './preferences';
import { watchNotificationEvents } from './pushes';
import { receivingWatchers } from './receiving';
import { recordingWatchers } from './recording';
import { rosterWatchers } from './roster';
import { sendingWatchers } from './sending';
import { talkWatchers } from './talks';
import { walkieOffWatchers } from './walkieOff';

export function* rootWorkflow() {
  // The arrays are spread into one flat list, and the three single workflows are wrapped in `call`
  // so that they stand in it as effects too.
  yield* all(
    createRestartableSagas([
      ...rosterWatchers(),
      ...talkWatchers(),
      ...groupWatchers(),
      ...walkieOffWatchers(),
      ...engineWatchers(),
      ...networkWatchers(),
      ...preferenceWatchers(),
      ...recordingWatchers(),
      ...sendingWatchers(),
      ...receivingWatchers(),
      ...lifecycleWatchers(),
      call(watchNotificationEvents),
      call(watchStartupDeeplink),
      call(watchInAppDeeplink),
    ]),
  );
}
