/*
 * Shows associates with their attendance points, each total in a red circle at the right of its
 * row. Title, description and rows all come from the message and are shown in the order received,
 * with no sorting or adding up here.
 */
import { Badge } from '../../components/Badge';
import { ChatCard } from '../../components/ChatCard';
import { Icon } from '../../components/Icon';
import { ListItem } from '../../components/ListItem';
import { Rows } from '../../components/Rows';
import { Text } from '../../components/Text';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes } from '../../model/messageTypes';
import { Colors } from '../../theme';

/** Attendance points. The spelling is the service's. */
interface Occurrences {
  /**
   * The title and the description may be missing, but the list is required. These names must match
   * the message letter for letter, or the fields would be read as undefined.
   */
  readonly occurenceTitle?: string;
  readonly occurenceDesc?: string;
  readonly occurenceList: readonly { assocName: string; jobTitle?: string; totalPoints?: number }[];
}

export function OccurrenceList({ message }: CardProps<Occurrences>) {
  // The rows learn from their place in the list whether they are last, so lines run between them
  // and none is left under the final one.
  return (
    <ChatCard testID="OccurrenceListCard">
      <ChatCard.Header headerLeft={<Icon icon="occurencePoint" />} title={message.occurenceTitle} />
      <ChatCard.Body>
        <Text color={Colors.black}>{message.occurenceDesc}</Text>
        <Rows of={message.occurenceList}>
          {({ assocName, jobTitle, totalPoints }, { isLast }) => (
            <ListItem
              title={assocName}
              subTitle={jobTitle}
              itemRight={
                <Badge circle value={totalPoints} containerStyle={{ backgroundColor: Colors.redDE }} />
              }
              bordered={!isLast}
            />
          )}
        </Rows>
      </ChatCard.Body>
    </ChatCard>
  );
}
OccurrenceList.messageType = ChatMessageTypes.OCCURENCE_LIST;
