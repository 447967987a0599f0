import { errorMessage, logger } from '@velmora/logger';
import { alerts } from '@velmora/platform/alerts';
import { links } from '@velmora/platform/links';

/** Opens a download address from the remote configuration, which may be missing or wrong. Never fails. */
export async function onDownloadPress(url: string | null | undefined) {
  try {
    if (url && (await links.canOpenURL(url))) return await links.openURL(url);
  } catch (error) {
    logger.error('The download address could not be opened', { message: errorMessage(error) });
  }
  alerts.alert('Unable to download the app.');
}
