import type { Param } from './kinds';

export type System = 'android' | 'ios';

export interface Method {
  readonly params: readonly Param[];
  readonly isAsync: boolean;
}

/** What a native module offers to JavaScript, by its own sources. */
export interface NativeModule {
  readonly methods: Readonly<Record<string, Method>>;
  /** Its constants and properties. */
  readonly values: Pick<ReadonlySet<string>, 'has'>;
  readonly classes?: Readonly<Record<string, NativeClass>>;
  /** Nothing is known of it, so it takes every call. */
  readonly isUnchecked?: boolean;
}

/** Objects of which JavaScript can make its own, such as a sound's player. */
export interface NativeClass extends NativeModule {
  /** Of its constructor. */
  readonly params: readonly Param[];
}

export interface Library {
  readonly name: string;
  readonly path: string;
}
