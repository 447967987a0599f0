import { readFileSync } from 'node:fs';
import { type Context, createContext, runInContext, Script } from 'node:vm';
import { Faults } from './Faults';

export type Callback = (...args: never[]) => unknown;

/** Runs the app's code, in place of Hermes. The native side and the app meet here only. */
export class Engine {
  readonly globals: Context = createContext({});
  readonly faults = new Faults();
  private readonly own: typeof globalThis = runInContext('globalThis', this.globals);
  private readonly timers: number[] = [];
  private readonly callable = new Map<string, () => Readonly<Record<string, Callback>>>();
  private isClosed = false;

  constructor(now: () => number) {
    const stop = (timer?: number) => clearTimeout(timer);
    Object.assign(this.globals, {
      setTimeout: (callback: Callback, ms?: number, ...args: never[]) => this.later(callback, ms, ...args),
      setInterval: (callback: Callback, ms?: number, ...args: never[]) =>
        this.keep(setInterval(() => this.enter(callback, ...args), ms)),
      clearTimeout: stop,
      clearInterval: stop,
      requestAnimationFrame: (callback: Callback) =>
        this.later(() => callback(performance.now() as never), 16),
      cancelAnimationFrame: stop,
      Date: new Proxy(this.own.Date, {
        construct: (target, args, made) => Reflect.construct(target, args.length > 0 ? args : [now()], made),
        get: (target, name) => (name === 'now' ? now : Reflect.get(target, name)),
      }),
      TextEncoder,
      atob,
      btoa,
      nativeLoggingHook() {},
      // Without it React Native brings a promise of its own, which never ends here.
      HermesInternal: { hasPromise: () => true },
      RN$Bridgeless: true,
      RN$registerCallableModule: (name: string, load: () => Readonly<Record<string, Callback>>) =>
        this.callable.set(name, load),
      // It hears of each `console.error`, too.
      RN$handleException: (error: unknown) => {
        this.faults.report(error);
        return true;
      },
      // Phones have these for libraries that were written for React Native's old architecture.
      RN$LegacyInterop_UIManager_getConstants: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    });
  }

  run(file: string, code = readFileSync(file, 'utf8')) {
    this.faults.knowSource(file, code);
    this.enter(() => new Script(code, { filename: file }).runInContext(this.globals));
  }

  /** Calls into the app, as the native side's threads do. */
  enter(callback: Callback, ...args: never[]) {
    if (this.isClosed) return;
    try {
      callback(...args);
    } catch (error) {
      this.faults.report(error);
    }
  }

  /** Calls what the app has registered for the native side. */
  call(module: string, method: string, ...args: unknown[]) {
    this.enter(() => {
      const registered = this.callable.get(module)?.();
      registered?.[method]?.(...(args as never[]));
    });
  }

  emit(event: string, body?: unknown) {
    this.call('RCTDeviceEventEmitter', 'emit', event, this.adopt(body));
  }

  moveTo(state: 'active' | 'background') {
    this.emit('appStateDidChange', { app_state: state });
  }

  later(callback: Callback, ms = 0, ...args: never[]) {
    return this.keep(setTimeout(() => this.enter(callback, ...args), ms));
  }

  private keep(timer: NodeJS.Timeout) {
    const id = Number(timer);
    this.timers.push(id);
    return id;
  }

  /** Makes data into objects of the app's own world: its libraries refuse others as something foreign. */
  adopt(data: unknown): unknown {
    if (Array.isArray(data)) return this.own.Array.from(data, item => this.adopt(item));
    if (typeof data !== 'object' || !data || Object.getPrototypeOf(data) !== Object.prototype) return data;
    return this.own.Object.fromEntries(
      Object.entries(data).map(([name, value]) => [name, this.adopt(value)]),
    );
  }

  close() {
    this.isClosed = true;
    for (const timer of this.timers) clearTimeout(timer);
  }
}
