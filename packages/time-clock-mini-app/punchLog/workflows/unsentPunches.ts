import type { Moment } from '@velmora/dates';
import { dayKey } from '../../shared/dates';
import { dayText } from '../../shared/dayText';
import { isTextKey, t } from '../../texts';

/** A day's punches, as the outbox knows them. */
export const punchesOf = (day: Moment) => ({
  about: `punches ${dayKey(day)}`,
  name: t('clocking.punchEdit.yourPunches', { day: dayText(day) }),
});

/** For whoever has left the sheet. The reason consists of text keys and finished texts, joined by "-". */
export const notSaved = (reason: string) =>
  t('clocking.punchEdit.notSaved', {
    reason: reason
      .split('-')
      .map(part => (isTextKey(part) ? t(part) : part))
      .join(' '),
  });
