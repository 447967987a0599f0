/*
 * Lists today's call-ins, one row for each, with the person, the role, the schedule and a badge
 * for the reason. A press hands the whole call-in to the details screen as its parameters, so that
 * screen depends on the fields that arrive here.
 */
import { entriesOf } from '@velmora/platform/http';
import { navigate } from '@velmora/shared-navigation';
import { StyleSheet } from 'react-native';
import { Badge } from '../../components/Badge';
import { ChatCard } from '../../components/ChatCard';
import { boldTitle, ListItem } from '../../components/ListItem';
import { Rows } from '../../components/Rows';
import { Text } from '../../components/Text';
import { phrase } from '../../format/words';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import type { CallIn } from '../../model/people';
import { Colors, Fonts } from '../../theme';

/**
 * Shared with the details screen, so that a reason looks the same in both. It may use the styles
 * declared further down because it reads them only when it renders.
 */
export const ReasonBadge = ({ statusReason }: Pick<CallIn, 'statusReason'>) => (
  <Badge value={statusReason} containerStyle={styles.reason} textStyle={styles.reasonText} />
);

function describeRoles({ role, shifts }: CallIn) {
  // Counts distinct roles, less one for the role already named. Shifts as Cashier, Cashier and
  // Stocker make a set of 2, so 1 is further and the text is "Cashier, + 1". Without shifts the
  // result is -1, and the role stands alone.
  const further = new Set(entriesOf(shifts).map(shift => shift.role)).size - 1;
  return further > 0 ? phrase`${role}, + ${further}` : role;
}

export function CallInsList({ message }: CardProps<{ readonly callInsList?: readonly CallIn[] }>) {
  return (
    <ChatCard testID="CallInsCard">
      <ChatCard.Header title="Call ins" headerCallout="Today" />
      <Rows of={message.callInsList}>
        {(callIn, { index, isLast }) => (
          <ListItem
            testID={`CallInItem${index}`}
            title={callIn.assocName}
            titleStyle={boldTitle}
            itemRight={<ReasonBadge statusReason={callIn.statusReason} />}
            detail
            bordered={!isLast}
            onPress={() => navigate('CallInDetails', callIn)}
          >
            <Text size="small">{describeRoles(callIn)}</Text>
            <Text size="small">{callIn.schedule}</Text>
          </ListItem>
        )}
      </Rows>
    </ChatCard>
  );
}
CallInsList.messageType = ChatMessageTypes.CALL_INS_LIST;

const styles = StyleSheet.create({
  reason: { backgroundColor: Colors.redFC },
  reasonText: { fontFamily: Fonts.type.base, color: Colors.redC8 },
});
