import { entriesOf } from '@velmora/platform/http';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AlternatingColorList } from '../../components/AlternatingColorList';
import { ChatCard } from '../../components/ChatCard';
import { ClockedInIndicator } from '../../components/ClockedInIndicator';
import { Empty } from '../../components/Empty';
import { Icon } from '../../components/Icon';
import { boldTitle, ListItem } from '../../components/ListItem';
import { Rows } from '../../components/Rows';
import { Text } from '../../components/Text';
import { getDateStr, getShiftRows, timeSpan } from '../../format/shifts';
import { joined, phrase } from '../../format/words';
import { PresenceTypes, type ScheduledAssociate, type ShiftLine } from '../../model/people';
import type { ScreenProps } from '../../routes';
import { Colors, layout, Metrics } from '../../theme';
import { ReasonBadge } from './CallInsList';

const ShiftList = ({ shifts }: { readonly shifts: readonly ShiftLine[] }) => (
  <AlternatingColorList
    alternate={false}
    data={getShiftRows(shifts)}
    renderRowContent={({ desc, time, isMeal }) => (
      <>
        <Icon icon={isMeal ? 'meal' : 'ClockIcon'} size={Metrics.icons.xxtiny} />
        <Text numberOfLines={1} style={layout.fill}>
          {desc}
        </Text>
        <Text>{time}</Text>
      </>
    )}
  />
);

function AssociateTalkList({ associates }: { readonly associates: readonly ScheduledAssociate[] }) {
  if (associates.length === 0) return <Empty emptyMsg="No matching associates." style={layout.boxed} />;
  return associates.map(({ userId, fullName, jobDesc, schedStartTime, schedEndTime, clockedIn }) => (
    <ListItem
      key={userId}
      title={fullName}
      titleStyle={boldTitle}
      itemLeft={
        <ClockedInIndicator presence={clockedIn ? PresenceTypes.ClockedIn : PresenceTypes.ClockedOut} />
      }
      bordered
    >
      <Text size="small">{jobDesc}</Text>
      <Text size="small">{timeSpan(schedStartTime, schedEndTime)}</Text>
    </ListItem>
  ));
}

export function CallInDetails({ route: { params: callIn } }: ScreenProps<'CallInDetails'>) {
  const replacements = entriesOf(callIn.associateInformation);
  return (
    <ScrollView tabIndex={0} showsVerticalScrollIndicator={false} style={styles.page}>
      <View style={[layout.block, layout.ruleBelow, layout.stack]}>
        <Text role="heading" bold size="input">
          {callIn.assocName}
        </Text>
        <View style={layout.spread}>
          <Text bold>{getDateStr(callIn.scheduleDate)}</Text>
          <ReasonBadge statusReason={callIn.statusReason} />
        </View>
        <ShiftList shifts={entriesOf(callIn.shifts)} />
        {callIn.statusReason ? (
          <View style={[layout.spread, layout.ruleAbove, styles.reason]}>
            <Text>Absence Reason</Text>
            <Text bold style={layout.shrink}>
              {callIn.statusReason}
            </Text>
          </View>
        ) : null}
      </View>
      {replacements.length === 0 && <Empty emptyMsg="No replacements found" />}
      <Rows of={replacements}>
        {({ jobReplacementRole: role, associates }) => (
          <>
            <Text role="heading" bold size="regular" style={styles.heading}>
              {joined(' ', 'Find additional', role, 'support')}
            </Text>
            <ChatCard>
              <ChatCard.Header
                title={joined(' ', 'Secondary', role, 'availability')}
                subTitle={phrase`From ${callIn.schedule}`}
              />
              <ChatCard.Body>
                <AssociateTalkList associates={entriesOf(associates)} />
              </ChatCard.Body>
            </ChatCard>
          </>
        )}
      </Rows>
    </ScrollView>
  );
}

const { medium, large } = Metrics.margins;

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.grayF8 },
  reason: { paddingTop: medium },
  heading: { marginTop: large, marginHorizontal: large },
});
