/*
 * Looks up the enrolment and store addresses once, when the module loads, so that importers share
 * the same values.
 */
import { setting } from '@velmora/env';

export const BYOD_ENROLL_URL = setting('byodEnrollUrl', 'https://www.korvani.example/byod');
export const IOS_STORE_URL = setting('iosStoreUrl', 'https://apps.korvani.example/ios');
export const ANDROID_STORE_URL = setting('androidStoreUrl', 'https://apps.korvani.example/android');
