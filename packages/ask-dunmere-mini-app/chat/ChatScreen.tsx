/*
 * Joins the chat store to the message list and puts the welcome above the oldest message. A
 * suggestion can come from a chip of the welcome or from the route's parameters, and both take the
 * same path: it is sent as a question and the keyboard is closed.
 */
import { useSelector } from '@velmora/global-store';
import { useEffect, useEffectEvent } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSendChatRequest } from '../hooks/useSendChatRequest';
import type { Suggestion } from '../model/messages';
import { ChatSourceTypes } from '../model/messageTypes';
import type { ScreenProps } from '../routes';
import { ChatSelectors } from '../state/chat';
import { Colors, gradient } from '../theme';
import { ChatMessages } from './ChatMessages';
import { WelcomeMessage } from './WelcomeMessage';

export function ChatScreen({ route }: ScreenProps<'Chat'>) {
  const status = useSelector(ChatSelectors.getChatStatus);
  const messages = useSelector(ChatSelectors.getChatMessages);
  const send = useSendChatRequest();

  function onSuggestion({ text }: Suggestion) {
    send(text, ChatSourceTypes.SUGGESTION);
    Keyboard.dismiss();
  }

  // Sending opens the chat anew without the parameter, so the same question can be chosen again later.
  const suggestion = route.params?.suggestion;
  // Lets the effect call the latest handler without depending on it. If the handler, which is new
  // at each render, were a dependency, the same suggestion would be sent again on every render.
  const onHandedOver = useEffectEvent(onSuggestion);
  useEffect(() => {
    if (suggestion) onHandedOver({ text: suggestion });
  }, [suggestion]);

  return (
    <View testID="ChatMessagesContainer" style={styles.background}>
      <ChatMessages
        messages={messages}
        status={status}
        ListHeaderComponent={<WelcomeMessage onActionPressed={onSuggestion} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  background: {
    flex: 1,
    backgroundColor: Colors.grayF8,
    ...gradient(`${Colors.white}, ${Colors.grayF8} 50%`),
  },
});
