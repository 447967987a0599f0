/*
 * Fetches one survey by the id in the route and shows one of three views: a loading view, a
 * failure view, or the form. The id also picks the encoded hidden answers out of the app
 * configuration, and loadSurvey merges these with the service's record before SurveySaysForm gets
 * the result. The order of the two early returns matters, because a survey that is still on its
 * way would otherwise show as a failure.
 */
import { useRoute } from '@react-navigation/native';
import { useSelector } from '@velmora/global-store';
import { useAsync } from '@velmora/ui-components/useAsync';
import { LinkButton, PrimaryButton, Subheader } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Centered, Loading } from '../../components/Centered';
import { CloseButton } from '../../components/CloseButton';
import { useCloseFeedback } from '../../hooks/useCloseFeedback';
import type { SurveySaysRoutes } from '../../routes';
import { SURVEYSAYS_SCREEN_OPENED } from '../../services/events';
import { track } from '../../services/reporting';
import { AppConfigSelectors } from '../../state/appConfigSelectors';
import { formTexts } from './formTexts';
import { loadSurvey } from './loadSurvey';
import { SurveySaysForm } from './SurveySaysForm';

export function SurveySaysSurvey() {
  const params: SurveySaysRoutes['feedbackNav.surveySaysScreen'] = useRoute().params;
  // A route without an id still renders; loadSurvey then refuses the id before it makes a request,
  // and nothing is reported.
  const surveyId = params?.surveyId ?? '';
  const close = useCloseFeedback();
  const hiddenAnswers = useSelector(AppConfigSelectors.getOpinaraSurveyHiddenAnswersById(surveyId));
  const { fetching, result: survey, reload } = useAsync(() => loadSurvey(surveyId, hiddenAnswers));

  // The id is the only dependency, so a retry through reload does not track the screen as opened
  // again.
  useEffect(() => track(SURVEYSAYS_SCREEN_OPENED, { surveyId }), [surveyId]);

  if (fetching)
    return (
      <SafeAreaView style={styles.screen}>
        {/* This screen has no header, and nobody should have to wait for a slow service. */}
        <View style={styles.close}>
          <CloseButton onPress={close} />
        </View>
        <Loading />
      </SafeAreaView>
    );
  if (!survey)
    return (
      <Centered>
        <Subheader style={styles.failure}>{formTexts.failed}</Subheader>
        <PrimaryButton onPress={close}>{formTexts.close}</PrimaryButton>
        <LinkButton onPress={reload}>{formTexts.tryAgain}</LinkButton>
      </Centered>
    );
  return (
    <SafeAreaView style={styles.screen}>
      <SurveySaysForm survey={survey} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  close: { alignSelf: 'flex-end', padding: 8 },
  failure: { textAlign: 'center' },
});
