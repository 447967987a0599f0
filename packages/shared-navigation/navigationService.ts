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

/** Whoever presses a button and goes on at once has left within this time, and has not read what came up meanwhile. */
const GOING_ON_MS = 1500;

interface Telling {
  /** A route that shows the failure too. */
  readonly shownToo?: string;
  /** Shows the failure on the screen. For what it shows only for a moment, or people would be told twice. */
  readonly tellHere?: (text: string) => void;
}

/**
 * The `tell` of a sending whose sender waits on the screen of now, which shows a failure by itself: gives the text for
 * the notice above all screens when people no longer see that one, or go on before they can have read it there. Another
 * of the same name does not count.
 */
export function tellElsewhere(text: string, { shownToo, tellHere }: Telling = {}) {
  const screen = getShownRoute()?.key;
  function textIfUnseen() {
    const route = getShownRoute();
    return route?.key === screen || (shownToo && route?.name === shownToo) ? undefined : text;
  }
  return () => {
    if (textIfUnseen()) return text;
    tellHere?.(text);
    return new Promise<string | undefined>(resolve => setTimeout(() => resolve(textIfUnseen()), GOING_ON_MS));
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
