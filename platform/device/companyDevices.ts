/*
 * Passes a package id and a device name through `setting`.
 */
import { setting } from '../settings';

export const KVSSO_PACKAGE_NAME = setting('signOnAppId', 'com.korvani.signon');
export const XCOVER_PRO_DEVICE = setting('companyHandsetName', 'korvani-handheld');
