export {
  CountryCode,
  Environment,
  LanguageCode,
  MarketName,
  TimeRange,
  UserDomain,
} from '@velmora/env/enumerations';
export { NetworkType } from '@velmora/network';

/**
 * `as const` keeps the literal type, where a plain object would widen to `string`.
 */
export const Activity = { MAIN_ACTIVITY: 'MAIN_ACTIVITY' } as const;
