/*
 * Holds the settings, defaults and guards with which the configuration services reject bad input.
 * A guard returns silently for a good value and throws for a bad one; the guards of settings log
 * the complaint first if they get a logger. They take `unknown`, so values that slipped past the
 * type checker are caught too.
 */
import type { Logger } from '@velmora/logger';

/** Where and how a configuration service asks. */
export interface ServiceSettings {
  readonly baseURL: string;
  readonly timeout: number;
  readonly headers: Readonly<Record<string, string>>;
}

export interface RefreshingServiceSettings extends ServiceSettings {
  /** The age at which a cached answer is fetched again. */
  readonly forceRefreshInterval: number;
}

export const DEFAULT_TIMEOUT = 15_000;
export const DEFAULT_FORCE_REFRESH_INTERVAL = 7_200_000;
export const APPLICATION_JSON = 'application/json';

export const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';
/**
 * NaN is refused along with zero and negatives, because `NaN > 0` is false.
 */
const isAmount = (value: unknown): value is number => typeof value === 'number' && value > 0;

export function checkBaseUrl(baseURL: unknown, logger?: Logger, service?: string) {
  if (isText(baseURL)) return;
  logger?.error(`Base url for ${service} config cannot be empty`, { message: 'invalid base url' });
  throw new Error('A valid base url is not provided.');
}

export function checkTimeout(timeout: unknown, logger?: Logger) {
  if (isAmount(timeout)) return;
  logger?.error('Timeout value should be a valid number.', { message: 'timeout value is not valid' });
  throw new Error('A valid timeout value in milliseconds is not provided.');
}

export function checkRefreshInterval(interval: unknown, minimum: number, logger?: Logger) {
  // The minimum itself is allowed: with a minimum of 300,000, an interval of 300,000 passes and
  // 299,999 throws.
  if (isAmount(interval) && interval >= minimum) return;
  logger?.error('Force refresh interval should be a valid number.', {
    message: 'force refresh interval is not a valid number',
  });
  throw new Error('A valid force refresh interval in milliseconds is not provided.');
}

export type TextRule = readonly [value: unknown, complaint: string, form?: RegExp];

/** Throws the complaint of the first value that is no text, or not of its form. */
export function checkTexts(rules: readonly TextRule[]) {
  for (const [value, complaint, form] of rules) {
    // Without a form, `form?.test(value)` is undefined, so only an explicit false counts as a
    // mismatch. Forms must not carry the `g` flag, since `test` would then remember its position
    // between calls.
    if (!isText(value) || form?.test(value) === false) throw new Error(complaint);
  }
}
