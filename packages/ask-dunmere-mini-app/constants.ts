export const REDUX_STORE_KEY = 'ask-dunmere';

/** The assistant's name in telemetry. */
export const ANALTYICS_LOG_KEY = 'ask_dunmere';

export const Status = { idle: 'idle', loading: 'loading', succeeded: 'succeeded', failed: 'failed' } as const;
export type Status = keyof typeof Status;

export const CountryCode = { US: 'US', UK: 'UK' } as const;
export const UserDomain = { homeoffice: 'HOMEOFFICE', store: 'STORE' } as const;
export const LanguageCode = { english: 'EN', spanish: 'ES' } as const;
export const MarketName = { korvani: 'korvani' } as const;

/** The periods that figures cover: today, yesterday, week to date, last fiscal week, and so on. */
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
