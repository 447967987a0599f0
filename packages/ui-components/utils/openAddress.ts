/*
 * Opens a link without making the caller wait; a rejection ends as a logged warning.
 */
import { errorMessage, logger } from '@velmora/logger';
import { links } from '@velmora/platform/links';

export function openAddress(address: string) {
  links
    .openURL(address)
    .catch(error => logger.warn('A link could not be opened', { message: errorMessage(error) }));
}
