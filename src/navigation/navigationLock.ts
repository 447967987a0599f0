import type { NavigationAction, NavigationState, PartialState } from '@react-navigation/native';
import { dispatch, type StackRouterOverride } from '@velmora/shared-navigation';
import { useSyncExternalStore } from 'react';
import { CHANGE } from '../pin/constants';

// Links, push messages, timers and back keys all navigate without knowing about the PIN. So the lock sits where
// every one of them ends up: in the root navigator's router.

let locked = true;
let held: NavigationAction[] = [];
const listeners = new Set<() => void>();

function setLocked(value: boolean) {
  locked = value;
  for (const listener of listeners) listener();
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

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** True until the signed-in person has passed the start-up prompts, and while the PIN is asked for again. */
export const useIsLocked = () => useSyncExternalStore(subscribe, () => locked);

type RootState = NavigationState | PartialState<NavigationState>;

function needsPin({ routes }: RootState) {
  const promptAt = routes.map(route => route.name).lastIndexOf('Core.PinAccessModal');
  return routes
    .slice(Math.max(promptAt, 0))
    .some(
      ({ name, params }) => name === 'main' || (params as { flow?: string } | undefined)?.flow === CHANGE,
    );
}

const isGuestVisit = ({ routes }: RootState) => routes.at(-1)?.name === 'OnvessaMiniApp';

export const honourLock: StackRouterOverride = router => ({
  getStateForAction(state, action, options) {
    const next = router.getStateForAction(state, action, options);
    if (!locked) return next;
    // A route that the root does not know would be looked for in the main screens next.
    const isNavigation = action.type === 'NAVIGATE';
    const refused = next ? needsPin(next) : isNavigation && !isGuestVisit(state);
    if (refused && isNavigation) held.push(action);
    return refused ? state : next;
  },

  // A covered screen that navigates by itself asks the root to bring it to the front.
  getStateForRouteFocus(state, key) {
    const next = router.getStateForRouteFocus(state, key);
    return locked && needsPin(next) ? state : next;
  },
});
