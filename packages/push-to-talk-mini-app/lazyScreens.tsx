/*
 * Exposes the screens and header parts of push-to-talk while leaving their code out of the initial
 * load. The lazy entries share one dynamic import, so whichever is needed first brings in the
 * chunk for the others too. The exception is the container of the floating button, which is loaded
 * at once because it has to watch the store to decide when the button is wanted.
 */
import { useSelector } from '@velmora/global-store';
import { lazyScreen } from '@velmora/shared-navigation';
import { DndSelectors } from './state/dnd';
import { isWalkieEnabled } from './state/remoteConfig';
import { SpeechSelectors } from './state/speech';

// One chunk for all: a talk is answered in a hurry, and its dialog must not wait for the Wi-Fi.
const screens = () => import('./screens');

export const PushToTalkMiniApp = lazyScreen(async () => (await screens()).PttStack);

const FloatingWalkie = lazyScreen(async () => (await screens()).FloatingWalkie);

/** The floating button, over all screens. Its code comes once the engine runs. */
function NotificationsContainer() {
  // All three conditions must hold. As soon as one fails, for example when do-not-disturb is
  // switched on, the button is unmounted and its local state goes with it.
  const canBeCalled = useSelector(
    state =>
      SpeechSelectors.isInitialized(state) && !DndSelectors.getDndModeActive(state) && isWalkieEnabled(state),
  );
  return canBeCalled ? <FloatingWalkie /> : null;
}

export const Components = {
  NotificationsContainer,
  ConverseTalkCard: lazyScreen(async () => (await screens()).ConverseTalkCard),
  DialogScreen: lazyScreen(async () => (await screens()).DialogScreen),
  DndConfirmationScreen: lazyScreen(async () => (await screens()).DndConfirmationScreen),
  FilterScreen: lazyScreen(async () => (await screens()).FilterScreen),
  GroupPreviewScreen: lazyScreen(async () => (await screens()).GroupPreviewScreen),
  HeaderSearch: lazyScreen(async () => (await screens()).HeaderSearch),
  HeaderSearchIcon: lazyScreen(async () => (await screens()).HeaderSearchIcon),
  JoinGroupScreen: lazyScreen(async () => (await screens()).JoinGroupScreen),
  SearchScreen: lazyScreen(async () => (await screens()).SearchScreen),
  StoreConfirmationScreen: lazyScreen(async () => (await screens()).StoreConfirmationScreen),
  VmOnboardingScreen: lazyScreen(async () => (await screens()).VmOnboardingScreen),
  VoiceMessagingScreen: lazyScreen(async () => (await screens()).VoiceMessagingScreen),
};
