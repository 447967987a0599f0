/*
 * Shows one call-in in full: who is absent, when and why, and then who could step in, grouped by
 * role. Everything comes from the route's parameters, so the screen fetches nothing and shows the
 * call-in as it was when the screen was opened. Each group of replacements becomes a heading and a
 * card with its associates.
 */
import { entriesOf } from '@velmora/platform/http';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AssociateTalkList } from '../../components/AssociateTalkList';
import { ChatCard } from '../../components/ChatCard';
import { Empty } from '../../components/Empty';
import { Rows } from '../../components/Rows';
import { ShiftList } from '../../components/ShiftList';
import { Text } from '../../components/Text';
import { getDateStr } from '../../format/shifts';
import { joined, phrase } from '../../format/words';
import type { ScreenProps } from '../../routes';
import { Colors, layout, Metrics } from '../../theme';
import { ReasonBadge } from './CallInsList';

export function CallInDetails({ route: { params: callIn } }: ScreenProps<'CallInDetails'>) {
  // One list decides both what follows the summary and whether the notice about missing
  // replacements appears, so the two cannot contradict each other.
  const replacements = entriesOf(callIn.associateInformation);
  // The reason goes to the badge beside the date and, if there is one, is also written out below
  // the shifts, where a long text can shrink to fit. For the role "Cashier" a group is headed
  // "Find additional Cashier support", and its card "Secondary Cashier availability".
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

/**
 * Has to stand above the styles, which read both values as soon as the module loads.
 */
const { medium, large } = Metrics.margins;

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.grayF8 },
  reason: { paddingTop: medium },
  heading: { marginTop: large, marginHorizontal: large },
});
