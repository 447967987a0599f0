/*
 * Shows a card of choices, each of which sends its own phrase to the chat, marked as a suggestion,
 * when pressed. `messageTypes` ties the card to the kinds of message it draws.
 */
import { StyleSheet } from 'react-native';
import { useSendChatRequest } from '../hooks/useSendChatRequest';
import type { CardProps } from '../model/messages';
import { ChatMessageTypes, ChatSourceTypes } from '../model/messageTypes';
import { ChatCard } from './ChatCard';
import { ListItem } from './ListItem';
import { Rows } from './Rows';

interface Match {
  readonly primaryText?: string;
  readonly secondaryText?: string;
  /** The question that a press asks. */
  readonly actionPhrase: string;
}

/** Choices between which the service could not decide, be they items or people. */
export function MatchingItemList({ message: { items } }: CardProps<{ readonly items?: readonly Match[] }>) {
  const send = useSendChatRequest();
  // Of three matches the first two get a rule below them and the last gets none, so no line runs
  // along the card's lower edge.
  return (
    <ChatCard testID="MatchingItemListCard" style={styles.card}>
      <Rows of={items}>
        {({ primaryText, secondaryText, actionPhrase }, { isLast }) => (
          <ListItem
            title={primaryText}
            subTitle={secondaryText}
            bordered={!isLast}
            onPress={() => send(actionPhrase, ChatSourceTypes.SUGGESTION)}
          />
        )}
      </Rows>
    </ChatCard>
  );
}
MatchingItemList.messageTypes = [
  ChatMessageTypes.MATCHING_ITEM_LIST,
  ChatMessageTypes.MATCHING_SINGLE_ROW_LIST,
];

/**
 * `paddingVertical` is more specific than the card's `padding` and wins over it. The rows bring
 * vertical padding of their own.
 */
const styles = StyleSheet.create({ card: { paddingVertical: 0 } });
