/*
 * Joins the session, the flags, the stored outcome and the load of the last assessment into one
 * `view`, beside the actions of a card. The load is dispatched to the store, and the outcome is
 * read from there through `useOutcome`.
 */
import { getUserSession, useDispatch, useSelector } from '@velmora/global-store';
import { ConfigKey, useFeatureFlags } from '@velmora/schedule-mini-app/data';
import { useAsync } from '@velmora/ui-components/useAsync';
import { useOutcome } from '../hooks/useOutcome';
import { useStartGate } from '../hooks/useStartGate';
import { type HealthParams, openHealth, summaryRoute } from '../routes';
import { loadLastAssessment } from '../services/lastAssessment';

/** What both cards show and do. `params` tell the health screens where they were opened. */
export function useHealthCard(params?: HealthParams) {
  const dispatch = useDispatch();
  const session = useSelector(getUserSession);
  const flags = useFeatureFlags();
  const isOn = flags[ConfigKey.covidQuestions];
  const isV2 = flags[ConfigKey.covidV2];
  const outcome = useOutcome(isV2);
  const start = useStartGate(() => openHealth('healthNav.Questionnaire', params));

  // `session` is listed although the load does not name it: a new sign-in has to load again.
  const { fetching, error, reload } = useAsync(
    () => (isOn ? dispatch(loadLastAssessment(isV2)) : undefined),
    [session, isOn, isV2],
  );

  // A failed load hides even a known outcome, a running load hides both, and a switched-off
  // feature overrides them all.
  const settled = error ? 'failed' : outcome.status;
  const shown = fetching ? 'loading' : settled;
  return {
    ...outcome,
    view: isOn ? shown : 'off',
    reload,
    start,
    openSummary: () => openHealth(summaryRoute(isV2), params),
  } as const;
}
