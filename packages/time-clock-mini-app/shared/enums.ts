type MemberOf<Enumeration> = Enumeration[keyof Enumeration];

/** Where a request stands. */
export const Status = { idle: 'idle', loading: 'loading', succeeded: 'succeeded', failed: 'failed' } as const;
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

export const NetworkType = { internal: 'Internal', external: 'External' } as const;
export const CountryCode = { US: 'US', UK: 'UK' } as const;
export const UserDomain = { homeoffice: 'HOMEOFFICE', store: 'STORE' } as const;
export const LanguageCode = { english: 'EN' } as const;
export const MarketName = { korvani: 'korvani' } as const;

/** Today, yesterday, the week, month, quarter and year so far, and the last fiscal week to year. */
export const TimeRange = {
  LATEST: 'latest',
  TDY: 'tdy',
  YST: 'yst',
  WTD: 'wtd',
  LFW: 'lfw',
  MTD: 'mtd',
  LFM: 'lfm',
  QTD: 'qtd',
  LFQ: 'lfq',
  YTD: 'ytd',
  LFY: 'lfy',
  LPP: 'lpp',
} as const;
