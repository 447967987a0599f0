/*
 * Supplies the native modules of React Native itself and of a few libraries beside it. Most give
 * constants that describe a phone in use, online and in the foreground. Callbacks go through the
 * engine, while animations and key-value storage are handled by the objects made for them.
 */
import type { System } from '../offers';
import type { Animations } from './Animations';
import type { Callback, Engine } from './Engine';
import type { Fakes } from './Guard';
import { keyValueStorage } from './keyValueStorage';

type Tell = (answer: unknown) => void;

/**
 * Width and height match what `Screen` answers when a view is measured, so both places have to
 * change together.
 */
const SCREEN = { width: 390, height: 844, scale: 3, fontScale: 1 };
const REACT_NATIVE = { major: 0, minor: 0, patch: 0 };

/** The thread of other animations. What is made for it is never used, and nobody waits for it. */
function animationThread(engine: Engine) {
  // Any name read from it gives a function. One that starts with "create" returns a new empty
  // object, the others return undefined.
  const thread = new Proxy(
    {},
    { get: (_, name) => () => (String(name).startsWith('create') ? {} : undefined) },
  );
  // The proxy becomes a global only when the app calls `installTurboModule`, not when the modules
  // are built.
  return { installTurboModule: () => void Object.assign(engine.globals, { __workletsModuleProxy: thread }) };
}

export const reactNativeFakes = (engine: Engine, system: System, animations: Animations): Fakes => ({
  AppState: {
    getConstants: () => ({ initialAppState: 'active' }),
    getCurrentAppState: (tell: Tell) => tell({ app_state: 'active' }),
  },
  BlobModule: { getConstants: () => ({}) },
  DeviceInfo: { getConstants: () => ({ Dimensions: { window: SCREEN, screen: SCREEN } }) },
  I18nManager: { getConstants: () => ({ isRTL: false }) },
  [system === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: animations.module,
  NativeIdleCallbacksCxx: { requestIdleCallback: (callback: Callback) => engine.later(callback) },
  NativeMicrotasksCxx: {
    // The callback enters through the engine, as the events of `Screen` do, and isn't run bare
    // from Node's queue.
    queueMicrotask: (callback: Callback) => queueMicrotask(() => engine.enter(callback)),
  },
  NativePerformanceCxx: { now: () => performance.now() },
  PlatformConstants: {
    getConstants: () => ({
      // The stores' handhelds are no newer.
      Version: 29,
      osVersion: '18.5',
      interfaceIdiom: 'phone',
      reactNativeVersion: REACT_NATIVE,
    }),
  },
  RNCAsyncStorage: keyValueStorage(system),
  RNCNetInfo: {
    getCurrentState: () => ({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }),
  },
  SettingsManager: { getConstants: () => ({ settings: {} }) },
  SourceCode: { getConstants: () => ({ scriptURL: 'file:///app.bundle' }) },
  StatusBarManager: { getConstants: () => ({ HEIGHT: 24 }) },
  WorkletsModule: animationThread(engine),
});
