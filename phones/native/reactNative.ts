import type { System } from '../offers';
import type { Callback, Engine } from './Engine';
import type { Fakes } from './Guard';

type Tell = (answer: unknown) => void;

const SCREEN = { width: 390, height: 844, scale: 3, fontScale: 1 };
const REACT_NATIVE = { major: 0, minor: 0, patch: 0 };

/** Nothing moves, but animations end when they would: sheets and buttons wait for that. */
function animations(engine: Engine) {
  interface Animation {
    readonly frames?: readonly number[];
    readonly toValue?: number;
    readonly iterations?: number;
  }
  const values = new Map<number, number>();
  return {
    createAnimatedNode: (node: number, { value = 0 }: { value?: number }) => void values.set(node, value),
    setAnimatedNodeValue: (node: number, value: number) => void values.set(node, value),
    getValue: (node: number, tell: Tell) => tell(values.get(node)),
    startAnimatingNode(_id: number, node: number, animation: Animation, tellEnd: Tell) {
      const { frames = [], toValue = 0, iterations = 1 } = animation;
      if (iterations < 0) return;
      engine.later(() => {
        values.set(node, toValue);
        tellEnd({ finished: true, value: toValue });
      }, frames.length * 16);
    },
  };
}

/** The thread of other animations. What is made for it is never used, and nobody waits for it. */
function animationThread(engine: Engine) {
  const thread = new Proxy(
    {},
    { get: (_, name) => () => (String(name).startsWith('create') ? {} : undefined) },
  );
  return { installTurboModule: () => void Object.assign(engine.globals, { __workletsModuleProxy: thread }) };
}

function storage() {
  type Done = (errors: null, result?: unknown) => void;
  const kept = new Map<string, string>();
  return {
    multiGet: (keys: readonly string[], done: Done) =>
      done(
        null,
        keys.map(key => [key, kept.get(key) ?? null]),
      ),
    multiSet(entries: readonly (readonly [string, string])[], done: Done) {
      for (const [key, value] of entries) kept.set(key, value);
      done(null);
    },
    multiRemove(keys: readonly string[], done: Done) {
      for (const key of keys) kept.delete(key);
      done(null);
    },
    getAllKeys: (done: Done) => done(null, [...kept.keys()]),
  };
}

export const reactNativeFakes = (engine: Engine, system: System): Fakes => ({
  AppState: {
    getConstants: () => ({ initialAppState: 'active' }),
    getCurrentAppState: (tell: Tell) => tell({ app_state: 'active' }),
  },
  BlobModule: { getConstants: () => ({}) },
  DeviceInfo: { getConstants: () => ({ Dimensions: { window: SCREEN, screen: SCREEN } }) },
  I18nManager: { getConstants: () => ({ isRTL: false }) },
  [system === 'ios' ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: animations(engine),
  NativeIdleCallbacksCxx: { requestIdleCallback: (callback: Callback) => engine.later(callback) },
  NativeMicrotasksCxx: {
    queueMicrotask: (callback: Callback) => queueMicrotask(() => engine.enter(callback)),
  },
  NativePerformanceCxx: { now: () => performance.now() },
  PlatformConstants: {
    getConstants: () => ({
      Version: 34,
      osVersion: '18.5',
      interfaceIdiom: 'phone',
      reactNativeVersion: REACT_NATIVE,
    }),
  },
  RNCAsyncStorage: storage(),
  RNCNetInfo: {
    getCurrentState: () => ({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }),
  },
  SettingsManager: { getConstants: () => ({ settings: {} }) },
  SourceCode: { getConstants: () => ({ scriptURL: 'file:///app.bundle' }) },
  StatusBarManager: { getConstants: () => ({ HEIGHT: 24 }) },
  WorkletsModule: animationThread(engine),
});
