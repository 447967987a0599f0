import { address } from '@velmora/env';

export const BYOD_ENROLL_URL = address('byodEnrollment', '/pages/byod');
export const IOS_STORE_URL = address('iosAppStore', '/pages/apps');
export const ANDROID_STORE_URL = address('androidAppStore', '/pages/apps');
