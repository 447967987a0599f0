/*
 * Defines the payload-free actions that start and end the news check.
 */
import { defineActions, noFields } from '@velmora/global-store';

export const { types: WhatsNewTypes, creators: WhastNewActionCreators } = defineActions('core/', {
  checkWhatsNew: noFields,
  checkWhatsNewComplete: noFields,
});
