export { CountryCode, MarketName, TimeRange, UserDomain } from '@velmora/env/enumerations';

export const REDUX_STORE_KEY = 'ask-dunmere';

/** The assistant's name in telemetry. */
export const ANALTYICS_LOG_KEY = 'ask_dunmere';

export const Status = { idle: 'idle', loading: 'loading', succeeded: 'succeeded', failed: 'failed' } as const;
/**
 * Built from the keys, this is also the union of the values, but only while each key equals its
 * value.
 */
export type Status = keyof typeof Status;

export const LanguageCode = { english: 'EN', spanish: 'ES' } as const;
