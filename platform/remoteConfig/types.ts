/** One section a package. */
export type ConfigSections = Readonly<Record<string, unknown>>;

export interface ConfigRequest {
  readonly appId: string;
  /** Environment, country and division, joined by "/". */
  readonly scope: string;
  readonly params: object;
}

export interface ConfigChange<Sections = ConfigSections> {
  readonly configs: Sections;
  /** Milliseconds since the epoch. */
  readonly changeUpdateTime: number;
  /** The scopes that the change was made in; absent when it holds everywhere. */
  readonly scopeChanges?: readonly string[];
}

export interface ManagerOptions {
  readonly baseURL: string;
  readonly headers: Readonly<Record<string, string>>;
  /** For this many milliseconds the same request gets the same answer, with the changes pushed since. */
  readonly forceRefreshInterval: number;
}

/** Exported as `AppConfig`. `Sections` is the caller's word for what the service sends. */
export interface AppConfigManager {
  /** Sends nothing. Fails without a base address. */
  initialize(options: ManagerOptions): Promise<void>;
  /** When the service fails, gives the last answer to the same request, also from an earlier launch. */
  fetchAppConfig<Sections = ConfigSections>(request: ConfigRequest): Promise<Sections>;
  /** The last answer without asking, if it was for these parameters. The scope may not be known yet, and is not compared. */
  recallAppConfig<Sections = ConfigSections>(params: object): Promise<Sections | undefined>;
  /** Takes the place of a listener under the same key. Changes missed offline arrive with the network. */
  addAppConfigListener<Sections = ConfigSections>(
    key: string,
    request: ConfigRequest,
    listener: (change: ConfigChange<Sections>) => void,
  ): void;
  removeAppConfigListener(key: string): void;
}

export interface RemoteValue {
  asString(): string;
  asNumber(): number;
  asBoolean(): boolean;
}
