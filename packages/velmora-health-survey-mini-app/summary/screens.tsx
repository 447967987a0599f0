/*
 * Connects the two summary routes to the store, the loader and navigation. Both routes share one
 * screen, and `isV2` picks the stored field, the request and the body to draw. A stored result is
 * drawn at once; otherwise the screen shows a spinner, then either the summary or an error with a
 * retry button.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { getUserSession, useDispatch, useSelector } from '@velmora/global-store';
import { useAsync } from '@velmora/ui-components/useAsync';
import { ArticleIcon, Headline, PrimaryButton } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Loading } from '../components/Loading';
import { useOutcome } from '../hooks/useOutcome';
import { useStartGate } from '../hooks/useStartGate';
import { type HealthRoutes, leaveHealth } from '../routes';
import { loadLastAssessment } from '../services/lastAssessment';
import { getRiskAssessment } from '../state/assessment';
import { useTexts } from '../texts';
import { colors } from '../theme';
import { Summary } from './Summary';
import { SummaryV2 } from './SummaryV2';

type ScreenProps = StackScreenProps<HealthRoutes>;

/** Shows what a card or the questionnaire has stored, and loads only when there is nothing. */
function SummaryScreen({ isV2, navigation, route: { params } }: ScreenProps & { readonly isV2: boolean }) {
  const t = useTexts();
  const dispatch = useDispatch();
  const session = useSelector(getUserSession);
  // The loader's return value is not used below: a loaded result reaches the screen through this
  // selector.
  const results = useSelector(getRiskAssessment);
  const outcome = useOutcome(isV2);
  // Not `push`: a double tap would open two questionnaires, one behind the other.
  const navigateToAssessment = useStartGate(() =>
    navigation.navigate('healthNav.Questionnaire', { originalScreen: params?.originalScreen }),
  );

  // The two versions test differently. V2 asks only whether the key exists, so an outcome stored
  // as undefined still counts as stored, while the first version needs a truthy `lastAssessment`.
  const isStored = isV2 ? 'assessmentOutcome' in results : !!results.lastAssessment;
  // Returning undefined skips the request when a result is already there. The session is the one
  // listed dependency, so a change of `isStored` alone is no reason to load again.
  const { fetching, error, reload } = useAsync(
    () => (isStored ? undefined : dispatch(loadLastAssessment(isV2))),
    [session],
  );

  // `isStored` is tested first here and below, so a result in the store is shown whatever the
  // state of the request.
  if (!isStored && fetching) return <Loading />;
  if (!isStored && error)
    return (
      <View style={styles.failure}>
        <ArticleIcon size={96} color={colors.label} />
        <Headline testID="Covid Error" style={styles.centered}>
          {t('covidSummary.error_retrieving_results')}
        </Headline>
        <PrimaryButton onPress={reload}>{t('covidSummary.retry')}</PrimaryButton>
      </View>
    );

  // Both bodies take the same props, so the choice is made once here.
  const Body = isV2 ? SummaryV2 : Summary;
  return (
    <Body
      // A new result is read from its top.
      key={outcome.takenAt?.valueOf()}
      results={results}
      outcome={outcome}
      thankYou={params?.thankYou}
      navigateToAssessment={navigateToAssessment}
      goHome={() => leaveHealth(params)}
    />
  );
}

/**
 * Defined at module level so that each route keeps one component identity; an inline arrow in a
 * navigator would remount the screen on each render.
 */
export const CovidSummary = (props: ScreenProps) => <SummaryScreen {...props} isV2={false} />;
export const CovidSummaryV2 = (props: ScreenProps) => <SummaryScreen {...props} isV2 />;

const styles = StyleSheet.create({
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  centered: { textAlign: 'center' },
});
