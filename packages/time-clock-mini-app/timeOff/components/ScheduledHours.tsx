/*
 * Draws a card with the shifts of one day under the total hours it is handed. Shifts of the day
 * before come first, filtered to those that end on a later date, then the shifts of the day
 * itself. A shift over midnight becomes two rows with a flag between them, any other a single row
 * with its ready-made span.
 */
import { moment } from '@velmora/dates';
import type { ScheduleShift } from '@velmora/schedule-mini-app/data';
import { Body } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Card, Rule } from '../../components/Card';
import { Flag } from '../../components/Flag';
import { dayKey } from '../../shared/dates';
import { SHIFT_TIME_FORMAT, TIME_FORMAT_AM_PM } from '../../shared/timeFormats';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';
import { HeadlineRow } from './HeadlineRow';

/** The store's wall clock, without the offset that would move it to the device's. */
const wallClock = (text: string) => moment.utc(text, SHIFT_TIME_FORMAT);

/**
 * Compares the calendar days and not the times: 10pm to 6am on the next date crosses, 9am to 5pm
 * on one date does not.
 */
const crossesMidnight = (shift: ScheduleShift) =>
  dayKey(wallClock(shift.endTime)) > dayKey(wallClock(shift.startTime));

const ShiftRow = ({
  job,
  span,
  isDimmed,
}: {
  readonly job: string;
  readonly span: string;
  readonly isDimmed?: boolean;
}) => (
  <View style={styles.row}>
    <Body style={[styles.job, isDimmed && styles.dimmed]}>{job}</Body>
    <Body>{span}</Body>
  </View>
);

function OvernightShift({
  shift,
  isPrevious,
}: {
  readonly shift: ScheduleShift;
  readonly isPrevious?: boolean;
}) {
  const t = useTexts();
  const job = shift.job ?? '';
  const [start, end] = [shift.startTime, shift.endTime].map(time =>
    wallClock(time).format(TIME_FORMAT_AM_PM),
  );
  // A shift from 10pm to 6am becomes one row up to 11:59pm and one from 12:00am. The half outside
  // the day at hand is dimmed and labelled: the first for a shift of the previous day, the second
  // for one that runs into the next.
  return (
    <>
      <ShiftRow
        job={isPrevious ? job + t('tor.torSubmissionScreen.previousDay') : job}
        span={`${start} - 11:59pm`}
        isDimmed={isPrevious}
      />
      <Flag label={t('clocking.unknown.overnight')} />
      <ShiftRow
        job={isPrevious ? job : job + t('tor.torSubmissionScreen.nextDay')}
        span={`12:00am - ${end}`}
        isDimmed={!isPrevious}
      />
    </>
  );
}

interface ScheduledHoursProps {
  /**
   * Leave it undefined on a day without shifts: an empty list draws no rows, but does not bring up
   * the "not scheduled" text either. Start times serve as keys, so they must differ within a list.
   */
  readonly selectedItems?: readonly ScheduleShift[];
  /** The shifts of the day before, of which those that reach into the day are shown. */
  readonly previousItems?: readonly ScheduleShift[];
  readonly displayHours: string;
}

export function ScheduledHours({ selectedItems, previousItems, displayHours }: ScheduledHoursProps) {
  const t = useTexts();
  return (
    <Card>
      <HeadlineRow
        title={t('tor.torSubmissionScreen.scheduledHours')}
        remark={`${displayHours} ${t('dateAndTimes.hourSmall')}`}
      />
      <Rule />
      {previousItems?.filter(crossesMidnight).map(shift => (
        <OvernightShift key={shift.startTime} shift={shift} isPrevious />
      ))}
      {selectedItems?.map(shift =>
        crossesMidnight(shift) ? (
          <OvernightShift key={shift.startTime} shift={shift} />
        ) : (
          <ShiftRow key={shift.startTime} job={shift.job ?? ''} span={shift.span} />
        ),
      )}
      {!selectedItems && <Body>{t('tor.torSubmissionScreen.notScheduled')}</Body>}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: metrics.margins.base },
  job: { flex: 1 },
  dimmed: { color: colors.lightText },
});
