/*
 * Draws the three views that the departments screen can show instead of its cards: a skeleton
 * while loading, praise when there are no exceptions, and the day's result after the cut-off. They
 * fetch nothing themselves; the figures for the cut-off come in as props. The screen puts the last
 * two in its own scroll view, whereas the skeleton fills the screen alone.
 */
import { ListSeperator } from '@velmora/ui-components';
import { normalizeWidth } from '@velmora/ui-components/sizes';
import { ColorScale, Skeleton } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Illustration } from '../components/pictures';
import { ScaledText, TitleText } from '../components/ScaledText';
import { Black } from '../constants';
import { ExceptionImages } from '../images';
import { useTexts } from '../texts';

// What stands in the place of the list.

const ROWS = [...Array(8).keys()];

/**
 * The eight rows may be taller than the window; the hidden overflow of the container cuts off the
 * rest, as nothing scrolls here.
 */
export const DepartmentsSkeleton = () => (
  <View testID="skeleton" style={styles.skeleton}>
    {ROWS.map(row => (
      <View key={row} style={styles.skeletonRow}>
        <Skeleton rounded height={24} width={normalizeWidth(180)} />
        <Skeleton rounded height={24} width={normalizeWidth(250)} />
        <ListSeperator />
      </View>
    ))}
  </View>
);

/**
 * Its testIDs are separate for picture, title and sentence, and the factor of 0.7 makes the
 * picture lower than its scaled height before the window's cap applies.
 */
export function NoExceptionsView() {
  const t = useTexts();
  return (
    <View style={styles.page}>
      <Illustration image={ExceptionImages.NoException} factor={0.7} testID="no-exception-image" />
      <TitleText testID="keep-good-work">{t('keepGoodWork')}</TitleText>
      <ScaledText centered testID="no-exception-today">
        {t('noExceptionToday')}
      </ScaledText>
    </View>
  );
}

/**
 * Either count may be missing and is then shown as 0. The solved count turns green only from 1
 * upwards; both 0 and a missing count stay black.
 */
export function CutOffSummary({
  problems,
  problemsSolved,
}: {
  readonly problems?: number;
  readonly problemsSolved?: number;
}) {
  const t = useTexts();
  return (
    <View style={styles.page}>
      <Illustration image={ExceptionImages.CutOffImage} factor={0.7} />
      <TitleText>{t('vantraCutOff')}</TitleText>
      <ScaledText centered>{t('vantraCutOffSentence')}</ScaledText>
      <View style={styles.summary}>
        <ScaledText size={16} bold>
          {t('todaySummary')}
        </ScaledText>
        <ScaledText size={24} bold>
          <ScaledText size={24} bold color={problemsSolved ? ColorScale.green[100] : Black}>
            {problemsSolved ?? 0}
          </ScaledText>
          <ScaledText> of </ScaledText>
          {problems ?? 0}
        </ScaledText>
        <ScaledText>{t('issuesComplete')}</ScaledText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  skeleton: { flex: 1, overflow: 'hidden' },
  skeletonRow: { gap: 8, paddingHorizontal: 16, paddingTop: 12 },
  page: { gap: 12 },
  summary: {
    alignItems: 'center',
    gap: 4,
    marginTop: 12,
    padding: 16,
    borderRadius: 8,
    backgroundColor: ColorScale.gray[10],
  },
});
