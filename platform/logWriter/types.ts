export const ELevel = { DEBUG: 'debug', INFO: 'info', WARN: 'warn', ERROR: 'error' } as const;
export type ELevel = (typeof ELevel)[keyof typeof ELevel];

export const EFormat = { JSON: 'json' } as const;
export type EFormat = (typeof EFormat)[keyof typeof EFormat];

export interface CollectorConfig {
  readonly url: string;
  readonly index: string;
  readonly format: EFormat;
}

export interface LevelPolicy {
  readonly defaultLevel: ELevel;
  /** Each applies while the user-information field `key` holds `value`; of several, the last one wins. */
  readonly overrides?: readonly { readonly key: string; readonly value: string; readonly level: ELevel }[];
}

/** A few flat facts, or one text. PINs and tokens never go in. */
export type LogFields = object | string;

export type UserInfo = Readonly<Record<string, string | undefined>>;
