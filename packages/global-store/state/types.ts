import type { SSOUser } from '@velmora/platform/signOn';
import type { LocalizedValue } from '@velmora/texts';

export type { SSOUser };

export const DeviceTypes = { BYOD: 'BYOD', PERSONAL: 'PERSONAL', COPE: 'COPE' } as const;
export type DeviceType = keyof typeof DeviceTypes;

export interface TokenRecord {
  readonly accessToken: string;
  readonly lastRefreshTime: number;
}

export interface ClockStatusRecord {
  /** "1" clocked in, "2" clocked out, "9" undetermined. */
  readonly clockStatus?: string;
}

/** The configuration of a store. The service may leave out any field. */
export interface StoreConfiguration {
  readonly siteId?: string;
  readonly country?: string;
  readonly division?: { readonly code?: string | number; readonly description?: string };
  readonly storeAlignment?: { readonly market?: string | number; readonly region?: string | number };
  readonly location?: {
    readonly latitude?: number;
    readonly longitude?: number;
    readonly address?: {
      readonly addressLine1?: string;
      readonly city?: string;
      readonly state?: string;
      readonly postalCode?: string;
      readonly countryCode?: string;
    };
  };
  readonly contacts?: readonly {
    readonly type?: string;
    readonly phones?: readonly { readonly number?: string }[];
  }[];
  readonly timeZone?: { readonly timeZoneId?: string };
}

export interface LanguageRecord {
  readonly language: string;
  readonly languageCode: number;
}

export interface VersionSection {
  readonly title: string;
  readonly version: string;
  readonly data: readonly {
    readonly packageName: string;
    readonly title: string;
    readonly version: string;
  }[];
}

export interface DeviceRecord {
  readonly brand: string;
  readonly deviceId: string;
  readonly os: string;
  readonly type: DeviceType;
  readonly appName: string;
  readonly appVersion: string;
  readonly buildNumber: string;
  readonly bundleId: string;
  readonly isEmulator: boolean;
  readonly isTablet: boolean;
}

/** The "core" section of the remote configuration. Whoever reads a further key declares it here by merging. */
export interface CoreAppConfig {
  readonly inactivityTimeMs?: number;
  readonly backgroundIdleTimeMs?: number;
  readonly pinFeatureEnabled?: boolean;
  readonly biometricsEnabled?: boolean;
  readonly logLevel?: string;
}

export interface SettingsAppConfig {
  readonly enableDataSaver?: boolean;
}

/** The remote configuration, one section a package. A package declares its own by merging. */
export interface AppConfigSections {
  readonly core?: CoreAppConfig;
  readonly settings?: SettingsAppConfig;
}

export interface Slice<Data> {
  readonly loaded: boolean;
  readonly error: boolean;
  readonly data: Data | null;
}

type Flags<Name extends string> = Readonly<Record<Name, boolean>>;

/** After a failure `data` holds the error, which has none of the record's fields. */
export type FetchedSlice<Data, Flag extends string> = Slice<Data> & Flags<Flag | `${Flag}Error`>;

export interface ImpersonationState {
  /** The support user who signed in. */
  readonly impersonator: SSOUser | null;
  readonly impersonatee: { readonly token: string } | null;
}

export interface ReleaseNotes {
  readonly title?: LocalizedValue;
  readonly description?: LocalizedValue;
  readonly button?: LocalizedValue;
  /** Under each language code, the bullet texts. */
  readonly [language: string]: LocalizedValue | readonly string[] | undefined;
}

export interface UpdateInfo {
  readonly releaseNotes?: ReleaseNotes;
  readonly versionNumber?: string;
  readonly forceUpdate?: boolean;
  readonly ipaURL?: string;
  readonly apkURL?: string;
}

export interface UpdateCheckState {
  readonly updateAvailable: boolean;
  readonly updateInfo: UpdateInfo | null;
  readonly prompt: boolean;
}

export interface CellularDataState {
  /** The user wants the app to use Wi-Fi only. */
  readonly dataSaverOptIn: boolean;
  /** The app may use the network now. */
  readonly connectivity: boolean;
}

/** The settings that the whole app follows. The settings package keeps them, and declares its others by merging. */
export interface SettingsState {
  readonly cellularData: CellularDataState;
}

export interface PushOptInState {
  /** The last choice that was saved. */
  readonly optIn: boolean;
  readonly optInProgress: boolean;
  readonly optInError: boolean;
}

/** What the push platform has been told. The shell keeps it, and declares the rest by merging. */
export interface PelkoState extends PushOptInState {}

export interface Unsent {
  /** The thing that it should have changed. */
  readonly about: string;
  /** That thing as people know it. */
  readonly name: string;
  /** For the notice above all screens. None while the failure is shown, and can be read, where it was sent from. */
  readonly message?: string;
}

/** Somebody who waits to leave their session until what they have sent has arrived. */
export interface Leaving {
  /** The names of what did not. */
  readonly lost: readonly string[];
  /** What they leave for: nothing means a sign-out. "otherView": to see the app as somebody else, or as themselves again. */
  readonly goal?: 'otherView';
  /** Whether they leave at once, whatever has not arrived. */
  readonly decision?: boolean;
}

export interface OutboxState {
  /** What is on its way, or waits for its turn. */
  readonly sendings: readonly Omit<Unsent, 'message'>[];
  /** What did not arrive, until its sender has read it or tries again. */
  readonly unsent: readonly Unsent[];
  readonly leaving?: Leaving;
}

/**
 * The whole state. A package declares its slice by merging, as optional: it is missing until the next action. What a
 * lower layer reads of a slice is declared here.
 */
export interface GlobalState {
  readonly auth: FetchedSlice<TokenRecord, 'fetchingToken'>;
  readonly user: FetchedSlice<SSOUser, 'fetchingUser'> &
    Flags<'signingOut' | 'signOutError' | 'impersonated'>;
  readonly site: Slice<StoreConfiguration> & Flags<'fetchingSite' | 'fetchSiteError'>;
  readonly clockStatus: Slice<ClockStatusRecord>;
  readonly locale: FetchedSlice<LanguageRecord, 'fetchingLocale'>;
  readonly versions: FetchedSlice<readonly VersionSection[], 'fetchingVersions'>;
  readonly appConfig: Slice<AppConfigSections> &
    Flags<'loading' | 'appConfigInitProgress' | 'appConfigInitSuccess'>;
  readonly deviceInfo: FetchedSlice<DeviceRecord, 'fetchingDeviceInfo'>;
  /** Rises at each real change of user, sign-out included; a repeated announcement leaves it. */
  readonly userSession?: number;
  readonly envConfig?: Readonly<
    Record<'env' | 'consumerId' | 'externalBffUrl' | 'internalBffUrl' | 'bffService' | 'rbacAppId', string>
  >;
  readonly settings?: SettingsState;
  readonly pelko?: PelkoState;
  readonly impersonation?: ImpersonationState;
  readonly updateChecks?: UpdateCheckState;
  readonly outbox?: OutboxState;
}

export interface PlainAction {
  readonly type: string;
}

export type FunctionAction<Result = void> = (dispatch: Dispatch, getState: () => GlobalState) => Result;

export interface Dispatch {
  <Result>(action: FunctionAction<Result>): Result;
  <Action extends PlainAction>(action: Action): Action;
}
