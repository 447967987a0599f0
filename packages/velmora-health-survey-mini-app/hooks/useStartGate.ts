/*
 * Returns a handler that decides at each press whether to open the questionnaire or to say why
 * not. The shifts are read from the store at that moment, so the latest count and a change in them
 * causes no render.
 */
import { getStore } from '@velmora/global-store';
import { alerts } from '@velmora/platform/alerts';
import { ConfigKey, getKnownDays, isScheduledAt, useFeatureFlags } from '@velmora/schedule-mini-app/data';
import { useTexts } from '../texts';

/**
 * At 09:00 this lets a shift at 09:14 through, but not one at 09:16.
 */
const MINUTES_BEFORE_SHIFT = 15;

/** Guards a way into the questionnaire: with the schedule check on, it opens only around a shift. */
export function useStartGate(openQuestionnaire: () => void) {
  const t = useTexts();
  const checksSchedule = useFeatureFlags()[ConfigKey.covidScheduleCheck];

  return () => {
    if (!checksSchedule) return openQuestionnaire();
    const days = getKnownDays(getStore().getState()) ?? {};
    if (!Object.keys(days).length) alerts.alert('', t('card.wait_for_your_schedule_before_survey'));
    else if (isScheduledAt(days, { beforePadding: MINUTES_BEFORE_SHIFT })) openQuestionnaire();
    else alerts.alert('', t('card.assessment_available_15min_before_shift'));
  };
}
