/*
 * Looks up an app's value in the held remote configuration, then in its defaults, and offers it as
 * text, number or boolean. An unknown key reads as empty text, 0 and false.
 */
import { getHeldSections } from './lastAnswer';
import type { RemoteValue } from './types';

type Values = Readonly<Record<string, unknown>>;

const defaults = new Map<string, Values>();

export async function setDefaults(appName: string, values: Values) {
  defaults.set(appName, values);
}

/** From the section "remoteValues" of the remote configuration, else from the app's defaults. */
export function getValue(appName: string, key: string): RemoteValue {
  const remote = getHeldSections()?.remoteValues as Readonly<Record<string, Values | undefined>> | undefined;
  // Only null and undefined fall through, so a remote `false` still beats a default of `true`.
  const value = remote?.[appName]?.[key] ?? defaults.get(appName)?.[key] ?? '';
  const text = typeof value === 'string' ? value : JSON.stringify(value);
  return {
    asString: () => text,
    asNumber: () => Number(text) || 0,
    asBoolean: () => /^(true|1)$/i.test(text),
  };
}
