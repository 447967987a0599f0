import { useFocusEffect } from '@react-navigation/native';
import {
  getClockStatusData,
  getIsClockedOut,
  getStore,
  getUserSession,
  useSelector,
} from '@velmora/global-store';
import { useCallback, useState } from 'react';
import { AppConfigSelectors } from '../../state/appConfigSelectors';
import type { DismissedTo } from '../../state/config';
import { checkAvailableOpinaraSurvey, type SurveySaysCheckResult } from '../offer/availableSurvey';

interface CardStatus extends Partial<SurveySaysCheckResult> {
  /** Until the first check has ended. */
  readonly loading: boolean;
  /** The last check found no survey. */
  readonly error?: Error;
}

const NOT_CHECKED: CardStatus = { loading: true };

/** Nothing while the user is clocked out: then no survey is offered, and none is asked for. */
async function checkForCard(place: DismissedTo) {
  const state = getStore().getState();
  if (!getClockStatusData(state) || getIsClockedOut(state)) return undefined;
  const surveys = AppConfigSelectors.getOpinaraSurveysByDismissal(place)(state);
  const found = await checkAvailableOpinaraSurvey(
    surveys,
    AppConfigSelectors.getEnableJobCodeTargeting(state),
  );
  return found ?? { error: new Error('Error while fetching survey status') };
}

/** The survey of a tab's card. It asks whenever the tab comes into view, and keeps what it knew if it learns nothing. */
export function useGetSurveySaysStatus(place: DismissedTo): CardStatus {
  const session = useSelector(getUserSession);
  const [known, setKnown] = useState({ session, card: NOT_CHECKED });

  useFocusEffect(
    useCallback(() => {
      let isLatest = true;
      void checkForCard(place).then(answer => {
        if (!isLatest || !answer) return;
        setKnown(before => {
          const card = before.session === session ? before.card : NOT_CHECKED;
          return { session, card: { ...card, error: undefined, ...answer, loading: false } };
        });
      });
      return () => {
        isLatest = false;
      };
    }, [place, session]),
  );

  return known.session === session ? known.card : NOT_CHECKED;
}
