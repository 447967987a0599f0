import type { StackScreenProps } from '@react-navigation/stack';
import { getUserSession, useSelector } from '@velmora/global-store';
import { ConfigKey, useFeatureFlags } from '@velmora/schedule-mini-app/data';
import { useLanguage } from '@velmora/texts';
import { useOnceFocused } from '@velmora/ui-components/hooks';
import { useState } from 'react';
import { Loading } from './components/Loading';
import { QuestionnaireV1 } from './questionnaire/QuestionnaireV1';
import { type HealthRoutes, summaryRoute } from './routes';
import { SurveyV2 } from './workflow/SurveyV2';

export function CovidQuestionnaire({ navigation, route }: StackScreenProps<HealthRoutes>) {
  const isV2 = useFeatureFlags()[ConfigKey.covidV2];
  const session = useSelector(getUserSession);
  const language = useLanguage().split('-')[0] ?? 'en';
  // Answers that arrive after a change of hands are not the next person's to be thanked for.
  const [submittedIn, setSubmittedIn] = useState<number>();
  const isSubmitted = submittedIn === session;

  // In place of the form, so that "back" cannot lead to answers that were sent already.
  useOnceFocused(isSubmitted, () =>
    navigation.replace(summaryRoute(isV2), { ...route.params, thankYou: true }),
  );

  if (isSubmitted) return <Loading />;
  const Form = isV2 ? SurveyV2 : QuestionnaireV1;
  return <Form key={session} language={language} goToSummary={() => setSubmittedIn(session)} />;
}
