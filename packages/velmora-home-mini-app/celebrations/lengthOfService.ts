import { isKey, type useTexts } from '../texts';
import type { CelebrationPerson } from './types';

/** "5 years", in the words of the card or of the list. Nothing for a length that is missing or has no text. */
export const lengthOfService = (
  t: ReturnType<typeof useTexts>,
  group: 'anniversaryHomeOverview.displayTimeText' | 'anniversaryListScreen',
  { timeFrame, timeUnit }: Pick<CelebrationPerson, 'timeFrame' | 'timeUnit'>,
) =>
  timeFrame && isKey(`${group}.anniversary_${timeUnit}`)
    ? t(`${group}.anniversary`, { context: timeUnit, count: timeFrame })
    : '';
