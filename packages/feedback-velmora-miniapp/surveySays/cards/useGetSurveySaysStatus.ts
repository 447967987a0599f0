import { useFocusEffect } from '@react-navigation/native';
import {
  getClockStatusData,
  getIsClockedOut,
  getStore,
  getUserSession,
  useSelector,
} from '@velmora/global-store';
import { useCallback, useState } from 'react';
import { type DismissedTo, getFeedbackConfig } from '../../state/config';
import { checkAvailableOpinaraSurvey, type SurveySaysCheckResult } from '../offer/availableSurvey';
import { getOpinaraSurveysByDismissal } from '../offer/selectors';

async function checkForCard(place: DismissedTo) {
  const state = getStore().getState();
  if (!getClockStatusData(state) || getIsClockedOut(state)) return undefined;
  const { enableJobCodeTargeting } = getFeedbackConfig(state);
  const surveys = getOpinaraSurveysByDismissal(state, place);
  return checkAvailableOpinaraSurvey(surveys, enableJobCodeTargeting);
}

/** The survey of a tab's card. It asks whenever the tab comes into view, and keeps what it knew if it learns nothing. */
export function useGetSurveySaysStatus(place: DismissedTo): Partial<SurveySaysCheckResult> {
  const session = useSelector(getUserSession);
  const [known, setKnown] = useState<SurveySaysCheckResult & { readonly session: number }>();

  useFocusEffect(
    useCallback(() => {
      let isLatest = true;
      void checkForCard(place).then(found => isLatest && found && setKnown({ ...found, session }));
      return () => {
        isLatest = false;
      };
    }, [place, session]),
  );

  return known?.session === session ? known : {};
}
