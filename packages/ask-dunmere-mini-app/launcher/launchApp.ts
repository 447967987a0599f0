import { setting } from '@velmora/env';
import { links } from '@velmora/platform/links';
import { logTelemtetryEvent } from '../services/reporting';
import { isIos } from '../theme';

/** The scheme of the managed browser, in which work pages open on a personal phone. */
export const MANAGED_BROWSER = 'awbs://';
export const MANAGED_BROWSER_NAME = 'Airwatch Browser (Web)';

const onLaunchFailure = () => false;

/** Opens an address, and tells whether that worked. `onNoApp` runs when the device has nothing to open it with. */
export async function launchApp(url: string, onNoApp?: () => unknown) {
  if (await links.canOpenURL(url).catch(onLaunchFailure))
    return links.openURL(url).then(() => true, onLaunchFailure);
  void onNoApp?.();
  return false;
}

export const getAirwatchUrl = (url: string) => MANAGED_BROWSER + url.replace(/^.*?\/\//, '');

export const isEnrolledInByod = () =>
  links.canOpenURL(MANAGED_BROWSER + setting('companyWebDomain', 'korvani.example')).catch(onLaunchFailure);

/** A link in an answer: in the managed browser where there is one, else in the device's own. */
export function openLink(url: string) {
  logTelemtetryEvent('text_link_pressed', { url });
  void launchApp(getAirwatchUrl(url), () => launchApp(url));
}

export const dial = (number: string) =>
  void links.openURL(`${isIos ? 'telprompt' : 'tel'}:${number}`).catch(onLaunchFailure);

export function openPhoneNumber(number: string) {
  logTelemtetryEvent('phone_number_opened', { number });
  dial(number);
}
