/*
 * Shows who works in a department on one day, with each person's hours or absence. Entries without
 * a name are filtered out, and the others go through renderRow. If the message allows it, a footer
 * asks for the next day by sending a chat request, so the answer comes through the chat and this
 * card stays as it is.
 */
import { View } from 'react-native';
import { AlternatingColorList } from '../../components/AlternatingColorList';
import { ChatCard } from '../../components/ChatCard';
import { ClockedInIndicator } from '../../components/ClockedInIndicator';
import { Text } from '../../components/Text';
import { getDateStr, isAbsent, timeSpan } from '../../format/shifts';
import { phrase } from '../../format/words';
import { useSendChatRequest } from '../../hooks/useSendChatRequest';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes, ChatSourceTypes } from '../../model/messageTypes';
import { logTelemtetryEvent } from '../../services/reporting';
import { Colors, layout } from '../../theme';

interface AssociateShift {
  readonly assocName?: string;
  readonly presence?: string;
  readonly startTime?: string;
  readonly endTime?: string;
}

interface DepartmentDay {
  readonly deptName: string;
  readonly scheduleDate: string;
  readonly assocShifts: readonly AssociateShift[];
  readonly showNextDayDeptSchedule?: boolean;
  /**
   * Made ready by the sender of the message and passed on unread; nothing here works out the next
   * day's date.
   */
  readonly nextDayDeptInfoQueryString?: string;
}

const withAssociateName = ({ assocName }: AssociateShift) => !!assocName;

/**
 * Absence takes the place of the hours, even when both times are known. The indicator appears only
 * with a presence, and the name fills whatever width is left.
 */
const renderRow = ({ assocName, presence, startTime, endTime }: AssociateShift) => (
  <>
    <View style={[layout.row, layout.fill]}>
      {presence ? <ClockedInIndicator presence={presence} /> : null}
      <Text style={layout.fill}>{assocName}</Text>
    </View>
    {isAbsent(presence) ? (
      <Text color={Colors.redDE}>Absent</Text>
    ) : (
      <Text>{timeSpan(startTime, endTime)}</Text>
    )}
  </>
);

export function DeptSingleDaySchedule({ message: day }: CardProps<DepartmentDay>) {
  const send = useSendChatRequest();

  function showTomorrow() {
    logTelemtetryEvent('dept_tmrw_schedule_pressed');
    // The request names its route and brings its own query, so it does not depend on any typed
    // text. Its source marks it as a suggestion.
    send('', ChatSourceTypes.SUGGESTION, { route: 'getSchedule', query: day.nextDayDeptInfoQueryString });
  }

  // For "Produce" the title is "Produce schedule"; the plain word is used when the phrase comes
  // back as null or undefined. The footer depends on the flag alone, not on whether there is a
  // query.
  return (
    <ChatCard testID="DepartmentSingleDayScheduleCard">
      <ChatCard.Header title={phrase`${day.deptName} schedule` ?? 'Schedule'} />
      <ChatCard.Body style={layout.stack}>
        <Text bold>{getDateStr(day.scheduleDate)}</Text>
        <AlternatingColorList data={day.assocShifts.filter(withAssociateName)} renderRowContent={renderRow} />
      </ChatCard.Body>
      {day.showNextDayDeptSchedule ? (
        <ChatCard.Footer bordered>
          <ChatCard.FooterActions
            actions={[{ title: "View tomorrow's schedule", link: true, onPress: showTomorrow }]}
          />
        </ChatCard.Footer>
      ) : null}
    </ChatCard>
  );
}
DeptSingleDaySchedule.messageType = ChatMessageTypes.DEPT_SINGLE_DAY_SCHED;
