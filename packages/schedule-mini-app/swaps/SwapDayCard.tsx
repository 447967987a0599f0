/*
 * Draws a card of swaps as rows to press, under an optional heading, with a line of text in place
 * of an empty list. It keeps no state: the swaps come in ready-made, and the pressed one goes back
 * through `onChoose`.
 */
import { DateUtils } from '@velmora/wfm-ui/dates';
import { Body, Body2, ChevronRightIcon, Subheader2, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { furtherJobs, getJobName } from '../library/parsing';
import { ApplicationStyles, Colors } from '../theme';
import { flipName } from './names';
import type { PossibleSwap } from './possibleSwaps';

interface Props {
  readonly title?: string;
  readonly swaps?: readonly PossibleSwap[];
  /** Shown when there are no swaps. */
  readonly emptyText: string;
  /**
   * Without it the rows can still be pressed, but nothing follows.
   */
  readonly onChoose?: (swap: PossibleSwap) => void;
}

/**
 * The default fills in only for undefined, so a missing list and an empty one both show
 * `emptyText`. `scheduleId` is the key of a row and has to differ within one card. The test ID
 * ends in the position, counted from 0, and the dividing line is left out above row 0.
 */
export function SwapDayCard({ title, swaps = [], emptyText, onChoose }: Props) {
  return (
    <View style={styles.card}>
      {title ? (
        <Subheader2 role="heading" style={styles.title}>
          {title}
        </Subheader2>
      ) : null}
      {swaps.length === 0 && <Body style={styles.empty}>{emptyText}</Body>}
      {swaps.map(({ shift, associateName }, index) => (
        <Touchable
          key={shift.scheduleId}
          testID={`SHIFT-${shift.date}-${index}`}
          style={[styles.row, index > 0 && styles.divided]}
          pressedStyle={styles.pressed}
          onPress={() => onChoose?.({ shift, associateName })}
        >
          <View style={styles.lines}>
            <Body2>{getJobName(shift.job) + furtherJobs(shift.transitions)}</Body2>
            <Body>{DateUtils.buildSpanString(shift.startTime, shift.endTime)}</Body>
            <Body style={styles.name}>{flipName(associateName)}</Body>
          </View>
          <ChevronRightIcon size={24} />
        </Touchable>
      ))}
    </View>
  );
}

/**
 * `lines` takes the width that the chevron leaves over.
 */
const styles = StyleSheet.create({
  card: {
    ...ApplicationStyles.card,
    marginHorizontal: 16,
    marginTop: 12,
    paddingHorizontal: 16,
    paddingVertical: 4,
  },
  title: { marginTop: 12 },
  empty: { marginVertical: 12, color: Colors.Gray100 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12 },
  divided: { borderTopWidth: 1, borderTopColor: Colors.SilverGray },
  pressed: { opacity: 0.6 },
  lines: { flex: 1 },
  name: { color: Colors.Gray100 },
});
