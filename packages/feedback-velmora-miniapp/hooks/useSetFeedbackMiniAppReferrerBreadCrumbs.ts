import { useRoute } from '@react-navigation/native';
import { useDispatch } from '@velmora/global-store';
import { useEffect, useState } from 'react';
import type { ReferrerParams } from '../routes';
import { DataActions } from '../state/breadCrumbs';

/** Keeps the breadcrumbs that the screen was opened with in the store, for as long as it is open. */
export function useSetFeedbackMiniAppReferrerBreadCrumbs() {
  const dispatch = useDispatch();
  const params: ReferrerParams | undefined = useRoute().params;
  const [breadCrumbs] = useState(params?.feedbackMiniAppReferrerBreadCrumbs);

  useEffect(() => {
    if (breadCrumbs) dispatch(DataActions.setFeedbackMiniAppReferrerBreadCrumbs(breadCrumbs));
    return () => void dispatch(DataActions.clearFeedbackMiniAppReferrerBreadCrumbs());
  }, [dispatch, breadCrumbs]);
}
