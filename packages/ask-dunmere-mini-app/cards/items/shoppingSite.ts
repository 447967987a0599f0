/*
 * Names the shopping site, from a setting with a built-in default.
 */
import { setting } from '@velmora/env';

export const SHOPPING_SITE = setting('shoppingSiteName', 'korvani.example');
