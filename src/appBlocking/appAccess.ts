/*
 * Reads the remote switch for the whole app and the content of the blocking page from the core
 * configuration, for screens through selectors and for sagas through a wait.
 */
import { type GlobalState, getAppConfigError, getCoreAppConfig } from '@velmora/global-store';
import { select, take } from '@velmora/global-store/effects';
import type { LocalizedValue } from '@velmora/texts';

interface AccessConfigContent {
  readonly title?: LocalizedValue;
  readonly body?: LocalizedValue;
  readonly button?: LocalizedValue;
  /** The download address, by platform: "ios", "android" or "web". */
  readonly urls?: Readonly<Record<string, string | undefined>>;
}

declare module '@velmora/global-store' {
  interface CoreAppConfig {
    /** The remote switch: false turns the whole app off. */
    readonly isAccessible?: boolean;
    readonly accessConfigContent?: AccessConfigContent;
  }
}

/**
 * One shared object, so that useSelector gets the same reference each time and sees no change.
 */
const NO_CONTENT: AccessConfigContent = {};

/**
 * Only an explicit false blocks: a configuration error, a missing configuration or a missing field
 * leaves the app open.
 */
export const getIsAppAccessible = (state: GlobalState) =>
  getAppConfigError(state) || getCoreAppConfig(state)?.isAccessible !== false;

export const getAppAccessibleConfig = (state: GlobalState) =>
  getCoreAppConfig(state)?.accessConfigContent ?? NO_CONTENT;

/**
 * Looks before it waits, so a state that already fits needs no further action.
 */
export function* waitForAccessible(accessible: boolean) {
  while ((yield* select(getIsAppAccessible)) !== accessible) yield* take('*');
}
