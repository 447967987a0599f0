/*
 * Two notices that offer to send the user's last message again. Both hand their texts to
 * RetryCard, which builds the card and dispatches the retry to the chat state.
 */
import { useDispatch } from '@velmora/global-store';
import { ChatCard } from '../../components/ChatCard';
import { ChatMessageTypes } from '../../model/messageTypes';
import { ChatActions } from '../../state/chat';
import { useTexts } from '../../texts';

/**
 * What remains after the test ID and the action is the title and subtitle, and these go to the
 * header as they are.
 */
function RetryCard({
  testID,
  action,
  ...header
}: Readonly<Record<'testID' | 'title' | 'subTitle' | 'action', string>>) {
  const dispatch = useDispatch();
  // The action carries no message: the chat state has to know which one was last, so a card needs
  // nothing but its texts.
  const retry = { title: action, link: true, onPress: () => dispatch(ChatActions.retryLastUserMessage()) };
  return (
    <ChatCard testID={testID}>
      <ChatCard.Header {...header} />
      <ChatCard.Footer>
        <ChatCard.FooterActions actions={[retry]} />
      </ChatCard.Footer>
    </ChatCard>
  );
}

export function NotConnectedCard() {
  return (
    <RetryCard
      testID="NotConnectedCard"
      title="Connection lost"
      subTitle="Try moving to a different location, check your connection status, or try again."
      action="Try again"
    />
  );
}
NotConnectedCard.messageType = ChatMessageTypes.NOT_CONNECTED_CARD;

/** Stands in for a card that failed to render. */
export function FallbackMessageCard() {
  // These texts are looked up by key through a hook, so they must be read while rendering and
  // cannot be constants of the module.
  const t = useTexts();
  return (
    <RetryCard
      testID="FallbackMessageCard"
      title={t('fallbackMessageCard.title')}
      subTitle={t('fallbackMessageCard.subTitle')}
      action={t('fallbackMessageCard.action')}
    />
  );
}
