export { KVSSO_PACKAGE_NAME, XCOVER_PRO_DEVICE } from './companyDevices';
export { device } from './device';
export type * from './types';
