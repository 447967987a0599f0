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
import * as Events from '../../services/events';
import { reported, track } from '../../services/reporting';
import { getOpinaraSurveyHiddenAnswersById } from '../offer/selectors';
import { getSurveySaysSurvey } from '../surveySaysApi';
import { formTexts } from './formTexts';
import { SurveySaysForm } from './SurveySaysForm';
import { surveySaysMapper } from './survey';

function loadSurvey(surveyId: string, hiddenAnswers?: string) {
  if (!surveyId) throw new Error('Survey id cannot be empty');
  return reported(
    getSurveySaysSurvey(surveyId).then(record => surveySaysMapper(record, hiddenAnswers)),
    {
      success: Events.GET_SURVEY_SAYS_SURVEY_SUCCESS,
      failure: Events.GET_SURVEY_SAYS_SURVEY_FAILURE,
      fields: { surveyId },
    },
  );
}

export function SurveySaysSurvey() {
  const params: SurveySaysRoutes['feedbackNav.surveySaysScreen'] = useRoute().params;
  const surveyId = params?.surveyId ?? '';
  const close = useCloseFeedback();
  const hiddenAnswers = useSelector(state => getOpinaraSurveyHiddenAnswersById(state, surveyId));
  const { fetching, result: survey, reload } = useAsync(() => loadSurvey(surveyId, hiddenAnswers));

  useEffect(() => track(Events.SURVEYSAYS_SCREEN_OPENED, { surveyId }), [surveyId]);

  return (
    <SafeAreaView style={styles.screen}>
      {fetching && (
        <>
          <View style={styles.close}>
            <CloseButton onPress={close} />
          </View>
          <Loading />
        </>
      )}
      {!fetching && !survey && (
        <Centered>
          <Subheader style={styles.failure}>{formTexts.failed}</Subheader>
          <PrimaryButton onPress={close}>{formTexts.close}</PrimaryButton>
          <LinkButton onPress={reload}>{formTexts.tryAgain}</LinkButton>
        </Centered>
      )}
      {survey && <SurveySaysForm survey={survey} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  close: { alignSelf: 'flex-end', padding: 8 },
  failure: { textAlign: 'center' },
});
