import type { NavigationAction, NavigationState, PartialState } from '@react-navigation/native';
import { createSignal } from '@velmora/platform/emitter';
import { dispatch, type StackRouterOverride } from '@velmora/shared-navigation';
import { useSyncExternalStore } from 'react';
import { CHANGE, ENTRY } from './pinFlows';

// Links, push messages, timers and back keys all navigate without knowing about the PIN. So the lock sits where
// every one of them ends up: in the root navigator's router.

let locked = true;
let held: NavigationAction[] = [];
const lockChanged = createSignal();

function setLocked(value: boolean) {
  locked = value;
  lockChanged.send();
}

/** What was held for an earlier person is forgotten. */
export function lockNavigation() {
  held = [];
  setLocked(true);
}

export const unlockNavigation = () => setLocked(false);

/** Goes where links and push messages wanted to go while the app was locked. */
export function releaseHeldNavigation() {
  for (const action of held.splice(0)) dispatch(action);
}

/** True until the signed-in person has passed the start-up prompts, and while the PIN is asked for again. */
export const useIsLocked = () => useSyncExternalStore(lockChanged.listen, () => locked);

type RootState = NavigationState | PartialState<NavigationState>;

const flowOf = ({ params }: { readonly params?: { readonly flow?: string } }) => params?.flow;

function needsPin({ routes }: RootState) {
  const promptAt = routes.map(route => route.name).lastIndexOf('Core.PinAccessModal');
  return routes.slice(Math.max(promptAt, 0)).some(route => route.name === 'main' || flowOf(route) === CHANGE);
}

function mustWait(
  { payload }: { readonly payload?: { readonly name?: string } },
  state: RootState,
  next: RootState | null,
) {
  const isAskingForPin = state.routes.some(route => flowOf(route) === ENTRY);
  if (isAskingForPin) return payload?.name !== 'Core.BiometricModal';
  if (next) return needsPin(next);
  // A route that the root does not know is looked for in the screens below: the main ones, or a guest's.
  return state.routes.at(-1)?.name !== 'OnvessaMiniApp';
}

export const honourLock: StackRouterOverride = router => ({
  getStateForAction(state, action, options) {
    const next = router.getStateForAction(state, action, options);
    if (!locked) return next;
    if (action.type === 'NAVIGATE' && mustWait(action, state, next)) {
      held.push(action);
      return state;
    }
    return next && needsPin(next) ? state : next;
  },

  // A covered screen that navigates by itself asks the root to bring it to the front.
  getStateForRouteFocus(state, key) {
    const next = router.getStateForRouteFocus(state, key);
    return locked && needsPin(next) ? state : next;
  },
});
