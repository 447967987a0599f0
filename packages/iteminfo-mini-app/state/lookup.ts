import type { SSOUser } from '@velmora/global-store';
import type { SeError } from '@velmora/platform/http';

/** The flags that a lookup keeps beside its own fields. */
export interface Lookup {
  readonly success: boolean;
  readonly isLoading: boolean;
  readonly error: false | SeError;
}

export const LOADING: Lookup = { success: false, isLoading: true, error: false };
export const LOADED: Lookup = { success: true, isLoading: false, error: false };

export const failed = <State>(state: State, error: SeError): State => ({ ...state, isLoading: false, error });

export type User = Partial<Pick<SSOUser, 'userId' | 'siteId' | 'countryCode' | 'domain'>>;

// The fields of the actions that several lookups share.
export const withError = (error: SeError) => ({ error });
export const withSearch = (itemId: string, barcodeType: string | undefined, user: User) => ({
  itemId,
  barcodeType,
  user,
});
