export { COMPANY_HANDSET_NAME, SIGN_ON_APP_ID } from './companyDevices';
export { device } from './device';
export type * from './types';
