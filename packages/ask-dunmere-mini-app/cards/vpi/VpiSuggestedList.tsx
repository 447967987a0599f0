/*
 * Offers items to push as a strip of cards. Pressing a card does not change anything by itself: it
 * sends a sentence with the item's number to the chat, as if the user had picked a suggestion, and
 * whatever follows comes as the answer to that question.
 */
import { View } from 'react-native';
import { ChatCard } from '../../components/ChatCard';
import { Rows, Strip } from '../../components/Rows';
import { useSendChatRequest } from '../../hooks/useSendChatRequest';
import type { CardProps } from '../../model/messages';
import { ChatMessageTypes, ChatSourceTypes } from '../../model/messageTypes';
import { layout } from '../../theme';
import { Fact, Points, VpiImage } from './vpiParts';

interface SuggestedItem {
  /**
   * May come as a number or as text; it is only put into the sentence and shown.
   */
  readonly itemNbr: number | string;
  readonly itemDescription?: string;
  readonly upcNbr?: string;
  readonly price?: string | number;
  readonly uom?: string;
  readonly imageUrl?: string;
  readonly vpiPoints?: number;
}

/**
 * The send function is taken once for the whole strip and shared by the cards. Item 1234 sends
 * "Set VPI to 1234". An item whose number is empty or 0 is still shown but gets no press handler,
 * since the sentence would name no item.
 */
export function VpiSuggestedList({ message }: CardProps<{ readonly items?: readonly SuggestedItem[] }>) {
  const send = useSendChatRequest();
  return (
    <Strip>
      <Rows of={message.items}>
        {item => (
          <ChatCard
            testID="VpiSuggestedListCard"
            noMargin
            style={{ width: 310 }}
            onPress={
              item.itemNbr ? () => send(`Set VPI to ${item.itemNbr}`, ChatSourceTypes.SUGGESTION) : undefined
            }
          >
            <ChatCard.Header
              title={item.itemDescription}
              headerCallout={item.price}
              calloutUnits={`/${item.uom || 'ea'}`}
              style={{ flexGrow: 1 }}
            />
            <ChatCard.Body style={layout.row}>
              <VpiImage url={item.imageUrl} size={64} />
              <View style={layout.fill}>
                <Points label="Estimated Points:" points={item.vpiPoints} />
                <Fact label="Item Nbr">{item.itemNbr}</Fact>
                <Fact label="Upc Nbr">{item.upcNbr}</Fact>
              </View>
            </ChatCard.Body>
          </ChatCard>
        )}
      </Rows>
    </Strip>
  );
}
VpiSuggestedList.messageType = ChatMessageTypes.VPI_SUGGESTED_LIST;
