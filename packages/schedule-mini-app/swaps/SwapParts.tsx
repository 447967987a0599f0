/*
 * Draws two parts of a swap's details: a coloured band that tells how the swap stands and since
 * when, and a card with the date, hours and events of one side. Both get their data through props
 * and write dates with `useFormat`.
 */
import type { MomentInput } from '@velmora/dates';
import { Headline, Subheader, Subheader2 } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View } from 'react-native';
import { ShiftEvents } from '../components/ShiftEvents';
import { useFormat } from '../components/useFormat';
import { SwapResponseType, type SwapShift } from '../routes';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors } from '../theme';
import { tints } from '../theme/colors';

/**
 * This and the two looks below need the same three keys, because `StatusHeader` takes them apart
 * by name.
 */
const APPROVED = { color: Colors.Green100, backgroundColor: tints.greenFill, borderColor: tints.greenBorder };
const REFUSED = {
  color: Colors.RollbackRed,
  backgroundColor: tints.redFill,
  borderColor: Colors.RollbackRed,
};
const PENDING = { color: Colors.CharcoalGray, backgroundColor: Colors.Gray10, borderColor: tints.grayBorder };

export function StatusHeader({
  status,
  time,
}: {
  readonly status?: SwapResponseType;
  readonly time: MomentInput;
}) {
  const t = useTexts();
  const format = useFormat();
  // Built on each render, since the labels come from the hook. Refused and cancelled swaps share
  // one look and differ only in the label.
  const answers = {
    [SwapResponseType.Accept]: { label: 'Approved:', ...APPROVED },
    [SwapResponseType.Deny]: { label: t('shiftSwapDetails.rejected'), ...REFUSED },
    [SwapResponseType.Cancel]: { label: t('shiftSwapDetails.cancelled'), ...REFUSED },
  };
  // No status, or one without an entry above, leaves no answer, and the band then shows the swap
  // as pending.
  const answer = status && answers[status];
  // The label and the text colour are taken out, so `band` keeps just the two colours that a View
  // understands.
  const { label, color, ...band } = answer ?? { label: t('shiftSwapDetails.pending'), ...PENDING };
  // An answered swap shows this time right after its label; a pending one puts the word for
  // submitted before it.
  const when = format(time, 'MM/DD/YY h:mma');

  return (
    <View style={[styles.band, band]}>
      <Subheader style={{ color }}>
        <Subheader2 style={{ color }}>{`${label} `}</Subheader2>
        {answer ? when : `${t('shiftSwapDetails.submitted')} ${when}`}
      </Subheader>
    </View>
  );
}

interface SwapSideProps {
  readonly title: string;
  readonly shift: SwapShift;
  readonly hideMeals: boolean;
}

/**
 * The hours get two decimals, whether they come as a number or as text: 7.5 reads "7.50".
 */
export function SwapSide({ title, shift, hideMeals }: SwapSideProps) {
  const format = useFormat();
  return (
    <View>
      <Headline role="heading">{title}</Headline>
      <View style={styles.card}>
        <View style={styles.topRow}>
          <Subheader2 style={styles.date}>{format(shift.date, 'dddd, MMM D')}</Subheader2>
          <Subheader2>{`${Number(shift.duration).toFixed(2)}  h`}</Subheader2>
        </View>
        <ShiftEvents jobs={shift.transitions} meals={shift.meals} hideMeals={hideMeals} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingHorizontal: 16, paddingVertical: 12, borderBottomWidth: 1 },
  card: { ...ApplicationStyles.card, marginTop: 8, padding: 16, paddingBottom: 8 },
  topRow: { flexDirection: 'row', gap: 8, marginBottom: 4 },
  date: { flex: 1 },
});
