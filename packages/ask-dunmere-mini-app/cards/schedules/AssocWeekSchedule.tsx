/*
 * Shows an associate's week, one row for each day, with the total hours in the header. The days
 * come with the message and toRow turns each into a label and a value. Overtime is not part of the
 * message: it may bring a query instead, and OvertimeSection sends that when it is shown. The link
 * to the full schedule appears only on the user's own week.
 */
import { useAsync } from '@velmora/ui-components/useAsync';
import { Spinner } from '@velmora/xnr-shared-components/indicators';
import { StyleSheet, View } from 'react-native';
import { AlternatingColorList, type DataPoint } from '../../components/AlternatingColorList';
import { ChatCard } from '../../components/ChatCard';
import { Text } from '../../components/Text';
import { NOT_AVAILABLE } from '../../format/numbers';
import {
  formatDate,
  getDateRangeString,
  getOtherDayMultiShiftText,
  isAbsent,
  isOffDuty,
  isToday,
} from '../../format/shifts';
import { phrase } from '../../format/words';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import type { ShiftLine } from '../../model/people';
import { dataOf } from '../../services/client';
import { VelmoraApi } from '../../services/VelmoraApi';
import { Colors, Fonts, layout, Metrics } from '../../theme';
import { FullScheduleFooter } from './FullScheduleFooter';

interface Day {
  readonly date: string;
  readonly shifts?: readonly ShiftLine[];
  readonly presence?: string;
}

interface Week {
  readonly days: readonly Day[];
  readonly totalScheduledHours?: number | string;
  readonly kvWeekNbr?: number;
  readonly kvWeekStartDate: string;
  readonly kvWeekEndDate: string;
  readonly isSelf?: boolean;
  /** Asks the schedule service for the hours worked over the schedule. */
  readonly zoshQuery?: string;
}

interface Overtime {
  readonly workedOverScheduleHours?: number;
  readonly overtimeHours?: number;
}

/**
 * The query is passed on exactly as the message gave it.
 */
const fetchOvertime = (query: string) => dataOf(VelmoraApi.getSchedule<Overtime>({ metadata: { query } }));

/**
 * A component of its own, so that its request starts only when the card has a query and shows this
 * section.
 */
function OvertimeSection({ query }: { readonly query: string }) {
  const { fetching, result } = useAsync(() => fetchOvertime(query));
  // Both rows wait for the same request. An answer with 1.5 hours over the schedule and no
  // overtime field gives "1.5 h" and "0 h", because a missing number counts as 0. With no answer
  // at all both rows say that the value is not available, which must not be confused with 0.
  const row = (label: string, hours?: number) => (
    <View style={[layout.spread, styles.overtime]}>
      <Text>{label}</Text>
      {fetching ? <Spinner small /> : <Text bold>{result ? `${Number(hours) || 0} h` : NOT_AVAILABLE}</Text>}
    </View>
  );
  return (
    <>
      {row('ZOSH', result?.workedOverScheduleHours)}
      {row('Overtime Hours', result?.overtimeHours)}
    </>
  );
}

function toRow({ date, shifts, presence }: Day): DataPoint {
  // Label and value share one look, so today stands out across the whole row.
  const look = isToday(date) ? styles.today : styles.otherDay;
  const row = {
    label: `${formatDate(date)} ${isToday(date) ? '(Today)' : ''}`,
    labelStyle: look,
    valueStyle: look,
  };
  // Comes before the test for absence, so a day off reads "Off" whatever the presence says.
  if (isOffDuty(shifts)) return { ...row, value: 'Off' };
  // The later valueStyle replaces the one in the row. Only the value turns red, and the label
  // keeps the look of its day.
  if (isAbsent(presence)) return { ...row, value: 'Absent', valueStyle: styles.absent };
  return { ...row, value: getOtherDayMultiShiftText(shifts) };
}

export function AssocWeekSchedule({ message: week }: CardProps<Week>) {
  // The overtime footer and the schedule link are decided separately, so a card can have both, one
  // or neither.
  return (
    <ChatCard testID="AssociateWeekScheduleCard">
      <ChatCard.Header
        title={getDateRangeString(week.kvWeekStartDate, week.kvWeekEndDate)}
        subTitle={phrase`Korvani Week ${week.kvWeekNbr}`}
        headerCallout={week.totalScheduledHours}
        calloutUnits=" h"
      />
      <ChatCard.Body>
        <AlternatingColorList data={week.days.map(toRow)} />
      </ChatCard.Body>
      {week.zoshQuery ? (
        <ChatCard.Footer bordered>
          <OvertimeSection query={week.zoshQuery} />
        </ChatCard.Footer>
      ) : null}
      {week.isSelf ? <FullScheduleFooter /> : null}
    </ChatCard>
  );
}
AssocWeekSchedule.messageType = ChatMessageTypes.ASSOC_WEEK_SCHEDULE;

const styles = StyleSheet.create({
  today: { fontFamily: Fonts.type.bold, color: Colors.gray2e2 },
  otherDay: { fontFamily: Fonts.type.base, color: Colors.chat.messageText },
  absent: { color: Colors.redDE },
  overtime: { minHeight: 24, paddingHorizontal: Metrics.margins.base },
});
