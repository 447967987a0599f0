/** The codes in which the company's services speak of people, places and periods. */
export const CountryCode = { US: 'US', UK: 'UK' } as const;
export const UserDomain = { homeoffice: 'HOMEOFFICE', store: 'STORE' } as const;
export const LanguageCode = { english: 'EN' } as const;
export const MarketName = { korvani: 'korvani' } as const;
/** The rows of most packages' address tables. */
export const Environment = { dev: 'dev', stage: 'stage', prod: 'prod' } as const;

/** The latest figures, those of a day, or of a period: week, month, quarter or year to date, or the last full one. */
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
