/*
 * Renders the survey card of the home tab once the status hook reports "NEW", and nothing
 * otherwise. The survey id from that hook selects the texts and goes to openSurveySays when the
 * button is pressed.
 */
import { PrimaryButton } from '@velmora/xnr-shared-components/buttons';
import { SolidCard } from '@velmora/xnr-shared-components/SolidCard';
import { Price, Subheader } from '@velmora/xnr-shared-components/typography';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import takeSurvey from '../../images/take-survey.png';
import { openSurveySays } from '../../routes';
import { useSurveyTexts } from '../offer/useSurveyTexts';
import { SurveyFooter } from '../SurveyFooter';
import { useGetSurveySaysStatus } from './useGetSurveySaysStatus';

/** The home tab's offer of an open survey. Without one it takes no room. */
export function SurveySaysCard({ style }: { readonly style?: StyleProp<ViewStyle> }) {
  // The default keeps surveyId a string while no survey is known, since the texts hook below runs
  // on every render.
  const { status, surveyId = '' } = useGetSurveySaysStatus('home');
  const { card } = useSurveyTexts(surveyId);
  // Has to stay below the hooks, or their number would change between renders and React would
  // throw. A later check that finds nothing does not hide the card: the hook merges the error into
  // what it knew, and "NEW" remains.
  if (status !== 'NEW') return null;

  return (
    <SolidCard contentInset="none" style={[styles.card, style]}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Price size="medium">{card.title}</Price>
          <Subheader>{card.description}</Subheader>
          <PrimaryButton
            testID="SurveySaysDialogPrimaryButton"
            small
            style={styles.button}
            onPress={() => openSurveySays(surveyId)}
          >
            {card.button}
          </PrimaryButton>
        </View>
        <Image source={takeSurvey} style={styles.picture} />
      </View>
      <SurveyFooter text={card.footer} />
    </SolidCard>
  );
}

/**
 * The padding of 16 has to match the negative margin of SurveyFooter, whose divider then reaches
 * the card's edges.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  button: { alignSelf: 'flex-start', marginTop: 8 },
  picture: { width: 88, height: 88 },
});
