/*
 * Invites the user to leave more general feedback: a chat card with a fixed text and one link,
 * which opens the Feedback screen without parameters.
 */
import { navigate } from '@velmora/shared-navigation';
import { ChatCard } from '../../components/ChatCard';
import { ChatMessageTypes } from '../../model/messageTypes';

export function FeedbackPromptCard() {
  return (
    <ChatCard testID="FeedbackPromptCard">
      <ChatCard.Header
        title="Have more feedback?"
        subTitle="We're always looking for ways to improve. If you have more feedback, an idea or suggestion, you can always share your thoughts."
      />
      <ChatCard.Footer>
        <ChatCard.FooterActions
          actions={[{ title: 'Share your thoughts', link: true, onPress: () => navigate('Feedback') }]}
        />
      </ChatCard.Footer>
    </ChatCard>
  );
}
// Ties the card to its one message type.
FeedbackPromptCard.messageType = ChatMessageTypes.FEEDBACK_PROMPT_CARD;
