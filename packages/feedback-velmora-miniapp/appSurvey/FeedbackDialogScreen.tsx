/*
 * Connects the feedback dialog to navigation and to the store. The id of the offered survey is
 * read from the store, acknowledged on mounting and handed to `openAppSurvey` when the main button
 * is pressed.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useSelector } from '@velmora/global-store';
import { useEffect, useEffectEvent } from 'react';
import { useSetFeedbackMiniAppReferrerBreadCrumbs } from '../hooks/useSetFeedbackMiniAppReferrerBreadCrumbs';
import { openAppSurvey } from '../routes';
import { useGetFeedbackProps } from '../services/feedbackProps';
import { SurveySelectors } from '../state/pendingSurveys';
import { putAcknowledgeSurveys } from './appSurveyApi';
import { FeedbackDialog } from './FeedbackDialog';

/** Invites the user to the pending survey. It counts as seen at once, whatever they choose. */
export function FeedbackDialogScreen() {
  const navigation = useNavigation();
  // Drives `visible`, so the dialog hides as soon as another screen takes the focus.
  const isFocused = useIsFocused();
  const feedbackProps = useGetFeedbackProps();
  const surveyId = useSelector(SurveySelectors.getOfferedSurvey)?.id;
  useSetFeedbackMiniAppReferrerBreadCrumbs();

  // An effect event sees the props and the id of the latest render, so the effect below can keep
  // an empty dependency list. Without an offered survey nothing is sent.
  const acknowledge = useEffectEvent(() => {
    const version = `${feedbackProps.version}-app-initiated`;
    if (surveyId) putAcknowledgeSurveys({ ...feedbackProps, version }, surveyId);
  });
  useEffect(() => acknowledge(), []);

  return (
    <FeedbackDialog
      visible={isFocused}
      primaryButtonPress={() => openAppSurvey(surveyId)}
      onClose={() => navigation.goBack()}
    />
  );
}
