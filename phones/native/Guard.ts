import { judge, type Method, type NativeClass, type NativeModule } from '../offers';
import type { Engine } from './Engine';
import { SharedObject } from './expoObjects';

/** What modules answer here, by their names. A method that is left out answers nothing. */
export type Fakes = Readonly<Record<string, Readonly<Record<string, unknown>>>>;

type Constructor = new (...args: unknown[]) => object;

/** With `then`, a module would pass for a promise. */
const NEVER_A_METHOD = /^(then|toJSON)$/;

/** A module of which nothing is known: what the fake lacks is a method that answers nothing. */
const takingAll = <Module extends object>(module: Module, fake: Readonly<Record<string, unknown>>) =>
  new Proxy(Object.assign(module, fake), {
    get(target, name) {
      if (typeof name === 'symbol' || name in target) return Reflect.get(target, name);
      return NEVER_A_METHOD.test(name) ? undefined : async () => null;
    },
  });

/** Holds all that the app asks of native modules against what the modules offer. */
export class Guard {
  /** Ends the prototype chain of each module: here arrive only the names that it does not offer. */
  readonly unknownNames: object;

  constructor(
    private readonly engine: Engine,
    private readonly fakes: Fakes,
  ) {
    this.unknownNames = new Proxy(Object.prototype, {
      get(target, name, module) {
        if (typeof name === 'symbol' || name in target) return Reflect.get(target, name, module);
        engine.faults.reportIfCalled(name, module[Symbol.toStringTag]);
        return undefined;
      },
    });
  }

  /** Gives an empty module all that it offers. */
  equip<Module extends object>(module: Module, name: string, offer: NativeModule): Module {
    const fake = this.fakes[name] ?? {};
    if (offer.isUnchecked) return takingAll(module, fake);
    const values = Object.entries(fake).filter(([key]) => offer.values.has(key));
    const classes = Object.entries(offer.classes ?? {}).map(([key, nativeClass]) => [
      key,
      this.class(key, nativeClass, (fake[key] ?? SharedObject) as Constructor),
    ]);
    return Object.assign(
      module,
      Object.fromEntries([...values, ...classes]),
      this.methods(name, offer, fake),
    );
  }

  private methods(owner: string, { methods }: NativeModule, fake: Readonly<Record<string, unknown>>) {
    const guarded = Object.entries(methods).map(([name, method]) => [
      name,
      this.method(`${owner}.${name}`, method, fake[name]),
    ]);
    return { ...Object.fromEntries(guarded), [Symbol.toStringTag]: owner };
  }

  private method(name: string, { params, isAsync }: Method, fake: unknown) {
    const { engine } = this;
    const check = (args: readonly unknown[]) => this.check(name, params, args);
    return function (this: object, ...args: unknown[]) {
      check(args);
      const answer = typeof fake === 'function' ? fake.apply(this, args) : undefined;
      return isAsync
        ? Promise.resolve(answer ?? null).then(data => engine.adopt(data))
        : engine.adopt(answer);
    };
  }

  private class(name: string, offer: NativeClass, Fake: Constructor) {
    const check = (args: readonly unknown[]) => this.check(`new ${name}`, offer.params, args);
    class Guarded extends Fake {
      constructor(...args: unknown[]) {
        check(args);
        super(...args);
      }
    }
    Object.assign(Guarded.prototype, this.methods(name, offer, Fake.prototype));
    return Guarded;
  }

  /** Refuses a call as a phone does. The app may catch that, but the fault stays. */
  private check(name: string, params: Method['params'], args: readonly unknown[]) {
    const problem = judge(params, args);
    if (!problem) return;
    const error = new TypeError(`${name} ${problem}`);
    this.engine.faults.report(error);
    throw error;
  }
}
