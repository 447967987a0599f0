/*
 * Carries out a press on a settings menu entry: it logs the click with the current language and
 * push setting, then either navigates to a screen or opens a link outside the app.
 */
import { type FunctionAction, getSettingsAppConfig } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { links } from '@velmora/platform/links';
import { navigateByName } from '@velmora/shared-navigation';
import { getLanguage } from '@velmora/texts';
import { COMPOSITE_APP } from '../constants';
import { logEvent, logger } from '../services/reporting';
import { LANGUAGE_MAP } from '../state/languages';
import { type LinkKey, MENU_TYPE_NAVIGATION, type MenuItem } from '../state/menu';
import { getPushOptIn } from '../state/pushOptIn';

async function openLink(key: LinkKey, url = '') {
  try {
    // Throwing here sends a refused address down the same path as a failed opening. Both end in
    // the log, so the promise does not reject and the caller can leave it unawaited.
    if (!(await links.canOpenURL(url))) throw new Error('invalid url');
    await links.openURL(url);
    logger.debug(`${key} page loaded`, { url });
  } catch (error) {
    logger.error(`error while loading ${key} url`, { message: errorMessage(error), url });
  }
}

export const openMenuItem =
  (item: MenuItem): FunctionAction =>
  (_, getState) => {
    logEvent(`${item.id}_menu_clicked`, {
      current_language: LANGUAGE_MAP[getLanguage()],
      current_global_notification_setting: getPushOptIn(getState()).optIn,
      composite_app: COMPOSITE_APP,
    });
    // For a link entry, item.url is not the address but the key under which the remote settings
    // hold it.
    if (item.type === MENU_TYPE_NAVIGATION) navigateByName(item.screenName, item.navParams);
    else void openLink(item.url, getSettingsAppConfig(getState())?.[item.url]);
  };
