/*
 * Draws one line of the roster: an optional clock dot, the name and job, the working times and a
 * chevron. The dot and the times both ask `isAbsent` first, so an absence outranks any punch or
 * schedule in the same row and the two can't contradict each other.
 */
import { Body, Body2, ChevronRightIcon, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { buildTimeRanges, type RosterRow } from './rosterRows';

/**
 * The absence code is a number and the clock status a string. Both are compared with `===`, so
 * changing either type would make the test fail silently.
 */
const ABSENT = 1;
const CLOCKED_IN = '1';

const isAbsent = (row: RosterRow) => row.absentData?.absenceTypeCode === ABSENT;

function ClockDot({ row }: { readonly row: RosterRow }) {
  const t = useTexts();
  // This dot has no accessibility label, because `Times` writes the absence out as text in the
  // same row.
  if (isAbsent(row)) {
    return (
      <View style={[styles.dot, styles.absentDot]}>
        <View style={styles.bar} />
      </View>
    );
  }
  // A missing punch counts as not clocked in.
  const isIn = row.punch?.clockStatus === CLOCKED_IN;
  return (
    <View
      role="img"
      accessibilityLabel={t(isIn ? 'labels.clocked_in' : 'labels.not_clocked_in')}
      style={[styles.dot, isIn && styles.inDot]}
    />
  );
}

function Times({ row }: { readonly row: RosterRow }) {
  const t = useTexts();
  if (isAbsent(row)) return <Body style={styles.absent}>{t('roster.absent')}</Body>;
  // A schedule that is null, missing or empty reads as "not scheduled", so `buildTimeRanges` gets
  // at least one shift.
  if (!row.storeSchedule?.length) return <Body style={styles.quiet}>{t('roster.not_scheduled')}</Body>;
  return <Body style={styles.times}>{buildTimeRanges(row.storeSchedule)}</Body>;
}

interface Props {
  readonly row: RosterRow;
  readonly index: number;
  readonly showClockStatus: boolean;
  readonly onPress: (row: RosterRow) => void;
}

/**
 * `index` also sets the stripes: rows 1, 3 and 5 are gray, while row 0 keeps the card's
 * background.
 */
export function AssociateRow({ row, index, showClockStatus, onPress }: Props) {
  return (
    <Touchable
      testID={`associateCard_${index}`}
      style={[styles.row, index % 2 === 1 && styles.gray]}
      pressedStyle={styles.pressed}
      onPress={() => onPress(row)}
    >
      <View style={styles.person}>
        {showClockStatus && <ClockDot row={row} />}
        <View style={styles.lines}>
          <Body2>{row.nameToDisplay}</Body2>
          <Body style={styles.job}>{row.jobLine}</Body>
        </View>
      </View>
      <Times row={row} />
      <ChevronRightIcon size={16} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 12, paddingRight: 8 },
  gray: { backgroundColor: Colors.Gray },
  pressed: { backgroundColor: Colors.Gray10 },
  person: { flex: 1, flexDirection: 'row', gap: 8 },
  lines: { flex: 1 },
  job: { color: Colors.Gray120 },
  times: { maxWidth: '48%', textAlign: 'right' },
  quiet: { color: Colors.Gray100 },
  absent: { color: Colors.RollbackRed },
  dot: {
    width: 8,
    height: 8,
    marginTop: 6,
    justifyContent: 'center',
    borderRadius: 4,
    borderWidth: 1,
    borderColor: Colors.Gray120,
    backgroundColor: Colors.White,
  },
  inDot: { borderColor: Colors.Green100, backgroundColor: Colors.LimeGreen },
  absentDot: { borderColor: Colors.RollbackRed, backgroundColor: Colors.RollbackRed },
  bar: { height: 2, marginHorizontal: 1, backgroundColor: Colors.White },
});
