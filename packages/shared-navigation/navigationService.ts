import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import { hardwareBack } from '@velmora/platform/hardwareBack';
import { AppState } from 'react-native';
import type { Routes } from './routes';

type ScreenChangeHandler = (current: string | undefined, previous?: string) => void;

const ref = createNavigationContainerRef<ParamListBase>();

let ready = false;
let currentRoute: string | undefined;
let screenChangeHandler: ScreenChangeHandler | undefined;

// Calls made before the container is ready are replayed by kind, in this order.
const queues = { navigations: [], actions: [], resets: [] } as Record<
  'navigations' | 'actions' | 'resets',
  (() => void)[]
>;

function whenReady(queue: (() => void)[], perform: () => void) {
  if (!ready) queue.push(perform);
  else if (ref.current) perform();
}

type ParamsOf<Name extends keyof Routes> = undefined extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]];

export function navigate<Name extends keyof Routes>(name: Name, ...[params]: ParamsOf<Name>) {
  navigateByName(name, params as object | undefined);
}

/** For a name that the compiler cannot know, such as one from the remote configuration. */
export function navigateByName(name: string, params?: object) {
  whenReady(queues.navigations, () => ref.navigate(name, params));
}

export function dispatch(action: NavigationAction) {
  whenReady(queues.actions, () => ref.dispatch(action));
}

export function reset(state: NavigationState | PartialState<NavigationState>) {
  whenReady(queues.resets, () => ref.reset(state));
}

export const goBack = () => dispatch(CommonActions.goBack());

/** What people see now. Under the PIN prompt it is only that, and nothing while the phone is locked. */
const getShownRoute = () =>
  AppState.currentState === 'background' ? undefined : ref.current?.getCurrentRoute();

/** Whether people see this route's screen now. */
export const isOnShow = (name: string) => getShownRoute()?.name === name;

/**
 * Gives a function that tells whether people still see the screen of now, or one of another route that does as well.
 * A further screen of the same route does not count.
 */
export function rememberScreen(otherRoute?: string) {
  const screen = ref.current?.getCurrentRoute()?.key;
  return () => {
    const route = getShownRoute();
    return route?.key === screen || (otherRoute !== undefined && route?.name === otherRoute);
  };
}

export function setScreenChangeHandler(handler: ScreenChangeHandler) {
  screenChangeHandler = handler;
}

function onReady() {
  ready = true;
  currentRoute = ref.getCurrentRoute()?.name;
  screenChangeHandler?.(currentRoute);
  hardwareBack.setFallback(() => ref.canGoBack() && ref.goBack());
  for (const queue of Object.values(queues)) {
    setTimeout(() => {
      for (const perform of queue.splice(0)) whenReady(queue, perform);
    }, 0);
  }
}

function onStateChange() {
  const previous = currentRoute;
  currentRoute = ref.getCurrentRoute()?.name;
  screenChangeHandler?.(currentRoute, previous);
}

/** Spread onto the one navigation container. A route is found by its name in whichever navigator holds it. */
export const navContainerProps = { ref, onReady, onStateChange, navigationInChildEnabled: true };
