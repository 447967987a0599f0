import { setting } from '../settings';

export const SIGN_ON_APP_ID = setting('signOnAppId', 'com.korvani.signon');
export const COMPANY_HANDSET_NAME = setting('companyHandsetName', 'korvani-handheld');
