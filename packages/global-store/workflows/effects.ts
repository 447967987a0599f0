/**
 * Workflow effects that the compiler understands: `const shifts = yield* call(fetchDay, day)`.
 * Each is a plain effect as well, so it can go into `all`, `race` and `createRestartableSagas`.
 */
import type { TakeableChannel, Task } from 'redux-saga';
import * as plain from 'redux-saga/effects';
import type { FunctionAction, GlobalState, PlainAction } from '../state/types';

export { buffers, type Channel, channel, END, type EventChannel, eventChannel, type Task } from 'redux-saga';

/**
 * What a bare `yield` gives back is unknown; results get their types through `yield*` on an
 * `Effect`.
 */
export type Workflow<Result = void> = Generator<unknown, Result, unknown>;

/**
 * `yield*` runs the iterator, which yields the effect itself to the middleware and returns the
 * answer as `Result`.
 */
export interface Effect<Result> {
  /** Of a watcher: its loop as a call, which lasts until one of its workers throws. */
  readonly loop?: Effect<unknown>;
  [Symbol.iterator](): Workflow<Result>;
}

/**
 * A workflow counts by its return value and a promise by what it resolves to, since `call` waits
 * for both.
 */
type Outcome<Returned> =
  Returned extends Generator<unknown, infer Result, never> ? Result : Awaited<Returned>;
type ResultOf<Of> = Of extends Effect<infer Result> ? Result : never;

type OnePattern =
  string | (((...args: never[]) => PlainAction) & PlainAction) | ((action: PlainAction) => boolean);
export type Pattern = OnePattern | readonly OnePattern[];

/** A creator as pattern tells the action's fields; a text tells only its type. */
export type Matched<Given> = Given extends readonly (infer One)[]
  ? Matched<One>
  : Given extends PlainAction & ((...args: never[]) => infer Action)
    ? Action
    : PlainAction;

/**
 * `this` is the effect, as `yield*` calls the iterator as its method. Each use gets a new
 * generator, so a supervisor can run the same effect again.
 */
function* yieldSelf(this: object): Workflow<unknown> {
  return yield this;
}

/**
 * The effect object itself is extended and not wrapped, so redux-saga still recognises it.
 */
const typed = <Result>(effect: object, loop?: Effect<unknown>) =>
  Object.assign(effect, { loop, [Symbol.iterator]: yieldSelf }) as Effect<Result>;

type Loose = (...args: unknown[]) => object;
const loose = plain as unknown as Record<keyof typeof plain, Loose>;

/** A method loses its `this` here: write `call(() => client.get(url))`. */
export const call = <Args extends unknown[], Returned>(fn: (...args: Args) => Returned, ...args: Args) =>
  typed<Outcome<Returned>>(loose.call(fn, ...args));

/**
 * The task stays attached: the parent does not end before it, and an error in it aborts the
 * parent.
 */
export const fork = <Args extends unknown[]>(fn: (...args: Args) => unknown, ...args: Args) =>
  typed<Task>(loose.fork(fn, ...args));

/**
 * The task is detached: neither its errors nor the cancelling of its parent pass between the two.
 */
export const spawn = <Args extends unknown[]>(fn: (...args: Args) => unknown, ...args: Args) =>
  typed<Task>(loose.spawn(fn, ...args));

/**
 * A workflow does not wait for a promise that a function action returns.
 */
export const put = (action: PlainAction | FunctionAction<unknown>) => typed<void>(loose.put(action));

export const select = <Args extends unknown[], Value>(
  selector: (state: GlobalState, ...args: Args) => Value,
  ...args: Args
) => typed<Value>(loose.select(selector, ...args));

export function take<const Given extends Pattern>(pattern: Given): Effect<Matched<Given>>;
export function take<Item>(channel: TakeableChannel<Item>): Effect<Item>;
export function take(source: unknown) {
  return typed(loose.take(source));
}

const watcher =
  (watch: Loose) =>
  <const Given extends Pattern>(pattern: Given, worker: (action: Matched<Given>) => unknown) => {
    // The library's watcher is a fork that carries its loop function and arguments. A `try` around
    // a fork cannot catch what a worker throws later, so the same loop is also offered as a call,
    // which blocks and throws to whoever runs it.
    const effect = watch(pattern, worker) as plain.ForkEffect;
    return typed<Task>(effect, call(effect.payload.fn, ...effect.payload.args));
  };

export const takeEvery = watcher(loose.takeEvery);
export const takeLatest = watcher(loose.takeLatest);
export const takeLeading = watcher(loose.takeLeading);

/**
 * `const` keeps a list as a tuple, so each result has the type of the effect at its own place or
 * key.
 */
export const all = <const Effects extends readonly Effect<unknown>[] | Record<string, Effect<unknown>>>(
  effects: Effects,
) => typed<{ -readonly [Key in keyof Effects]: ResultOf<Effects[Key]> }>(loose.all(effects));

/**
 * Only the winner's key is filled and the losers are cancelled, hence the optional results.
 */
export const race = <Effects extends Record<string, Effect<unknown>>>(effects: Effects) =>
  typed<{ [Key in keyof Effects]?: ResultOf<Effects[Key]> }>(loose.race(effects));

export const delay = (milliseconds: number) => typed<true>(plain.delay(milliseconds));
export const join = (task: Task) => typed<unknown>(plain.join(task));
export const cancel = (task: Task | readonly Task[]) => typed<void>(loose.cancel(task));
/**
 * Meant for a `finally` block, where it tells being cancelled from ending normally.
 */
export const cancelled = () => typed<boolean>(plain.cancelled());
