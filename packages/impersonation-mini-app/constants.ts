/** The name in telemetry, and the storage key of the viewed associate's record. */
export const APP_NAME = 'impersonation';
export const IMPERSONATION_REDUCER = 'impersonation-reducer';
export const REDUX_STORE_KEY = 'impersonation';

/** The chosen text becomes the `domain` of the user record, so it is the same in every language. */
export const DOMAINS = { homeOffice: 'Homeoffice', store: 'store' } as const;
