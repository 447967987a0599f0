/** The directory's record of a person. A field that the directory lacks holds "NOT_FOUND". */
export interface SSOUser {
  readonly userId?: string;
  readonly emailId?: string;
  /** The associate number. */
  readonly qin?: string;
  readonly siteId?: string;
  readonly workingSite?: string;
  readonly countryCode?: string;
  readonly domain?: string;
  readonly userType?: string;
  /** The pay type: "H" hourly, "S" salaried. */
  readonly employeeType?: string;
  readonly regionNumber?: string;
  readonly division?: string;
  readonly jobCode?: string;
  readonly title?: string;
  readonly memberOf?: readonly string[];
  readonly fullyQualifiedUserID?: string;
  readonly displayName?: string;
  readonly fullName?: string;
  readonly preferredFullName?: string;
  readonly preferredFirstName?: string;
  readonly preferredLastName?: string;
  /** "YYYYMMDD" */
  readonly hireDate?: string;
  readonly dateOfBirth?: string;
  /** The clock status at sign-on, or "NOT_REQUIRED" for someone who need not clock. */
  readonly clockStatus?: string;
  readonly geographicCategoryCode?: string;
  readonly mdseDivNumber?: string;
  readonly enabledFeatures?: readonly string[];
  readonly fullTimePartTime?: string;
  readonly employeeId?: string;
  readonly employeeID?: string;
}

export type SSOEnvironment = 'DEV' | 'CERT' | 'PROD';

export type SSOEvent =
  | (SSOUser & { readonly action: 'ssoAuthSuccess' | 'ssoUserChanged' })
  | { readonly action: 'ssoErrorMessage'; readonly error: unknown; readonly stacktrace?: unknown }
  | { readonly action: 'ssoUserSignedOut' }
  | { readonly action: 'ssoClockedStatusChange'; readonly clockStatus?: string };

/** Exported as `KVSingleSignOn`. */
export interface SingleSignOn {
  /** Fails with "No user signed in" when there is none. Answers offline while the session holds. */
  getUser(): Promise<SSOUser>;
  /** Starts the interactive sign-in; the user arrives as an "ssoAuthSuccess" event. */
  signIn(hostScreen: string): Promise<void>;
  preHireSignIn(hostScreen: string): Promise<void>;
  signOut(hostScreen: string, everywhere: boolean): Promise<void>;
  getFreshAccessToken(): Promise<string>;
  setEnv(environment: SSOEnvironment): Promise<void>;
  setRedirectUri(uri: string): Promise<void>;
  setShouldSupportPreHireAuthentication(supported: boolean): void;
  /** Asks the person for a store number. */
  promptUserForSite(): Promise<string | number>;
}

/** Exported as `ssoEventEmitter`. Listeners run in the order in which they were added. */
export interface SSOEventEmitter {
  addListener(stream: 'ssoUserAuthentication', listener: (event: SSOEvent) => void): { remove(): void };
}

/** Exported as `sitePrompt`: the shell renders the question of `promptUserForSite` in the app's look and language. */
export interface SitePrompt {
  isOpen(): boolean;
  /** Returns the way to stop. */
  subscribe(listener: () => void): () => void;
  answer(site: string): void;
}

/** The window in which a person sees the provider's page. The app's own page stays alive behind it. */
export interface SignInWindow {
  /** The address that leads from the provider back to the app. */
  readonly redirectUri: string;
  /** Gives the address that the provider sent the person back to, or nothing when they closed the window. */
  show(url: string): Promise<string | undefined>;
  close(): void;
}
