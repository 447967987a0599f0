export { CountryCode, LanguageCode, MarketName, TimeRange, UserDomain } from '@velmora/env/enumerations';
export { NetworkType } from '@velmora/network';

/**
 * The union of an object's values, so a new member of the constant widens its type by itself.
 */
type MemberOf<Enumeration> = Enumeration[keyof Enumeration];

/** Where a request stands. */
export const Status = { idle: 'idle', loading: 'loading', succeeded: 'succeeded', failed: 'failed' } as const;
/**
 * Shares its name with the constant, so one import serves both as value and as type.
 */
export type Status = MemberOf<typeof Status>;

/** The rows of the endpoint table. */
export const Environment = {
  dev: 'dev',
  test: 'test',
  teflon: 'teflon',
  stage: 'stage',
  prod: 'prod',
} as const;
export type Environment = MemberOf<typeof Environment>;
