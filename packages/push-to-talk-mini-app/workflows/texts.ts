import { textsOf } from '@velmora/texts';
import type { enUS } from '../texts/en-US';

/** As the screens have loaded them: these workflows run from the start on, and only screens start those that speak. */
export const { t } = textsOf<typeof enUS>('pushToTalk');
