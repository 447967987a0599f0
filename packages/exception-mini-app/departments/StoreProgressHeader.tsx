/*
 * Shows how many of the store's issues are solved, as a sentence and as a bar. Both come from the
 * two counts passed in, which the caller sums over the departments.
 */
import { ColorScale, LinearProgressIndicator } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { ScaledText } from '../components/ScaledText';
import { useTexts } from '../texts';

const GREEN = ColorScale.green[100];

/**
 * The bar takes a percentage: 1 solved of 12 gives about 8.3. With no problems it is set to 0,
 * because 0 / 0 would yield NaN. The sentence nests its parts in one text, so that they flow as a
 * single line.
 */
export function StoreProgressHeader({
  numberProblems,
  numberSolved,
}: {
  readonly numberProblems: number;
  readonly numberSolved: number;
}) {
  const t = useTexts();
  return (
    <View style={styles.header}>
      <ScaledText>{t('vantraProgressHeader')}</ScaledText>
      <ScaledText size={24}>
        <ScaledText size={24} bold color={GREEN}>
          {numberSolved}
        </ScaledText>
        <ScaledText>{` ${t('of')} `}</ScaledText>
        <ScaledText size={24} bold>
          {numberProblems}
        </ScaledText>
        <ScaledText>{` ${t('issues').toLowerCase()}`}</ScaledText>
      </ScaledText>
      <LinearProgressIndicator
        accessibilityLabel={t('vantraProgressHeader')}
        value={numberProblems > 0 ? (numberSolved / numberProblems) * 100 : 0}
        color={GREEN}
      />
    </View>
  );
}

const styles = StyleSheet.create({ header: { gap: 4, padding: 16, backgroundColor: ColorScale.gray[5] } });
