import type { GlobalState } from '@velmora/global-store';
import { createSystemTextMessage } from '../model/messages';
import { ChatActions, ChatReducer, ChatSelectors } from './chat';

const texts = (count: number, name: string) =>
  Array.from({ length: count }, (_, index) => createSystemTextMessage(`${name} ${index}`));

const after = (...actions: Parameters<typeof ChatReducer>[1][]) =>
  actions.reduce(ChatReducer, ChatReducer(undefined, ChatActions.clearChat()));

test.each([
  [75, 1, 75],
  [74, 3, 74],
  [72, 3, 75],
  [2, 80, 75],
])('%i messages that get %i more are %i, the newest first', (held, added, kept) => {
  const { messages } = after(
    ChatActions.addChatMessages(texts(held, 'old')),
    ChatActions.addChatMessages(texts(added, 'new')),
  );

  expect(messages).toHaveLength(kept);
  expect(messages[0]?.displayText).toBe(`new ${added - 1}`);
});

test.each([
  ['Why?', 'Why?'],
  ['', 'answer 0'],
])('after the question "%s" the list turns to "%s"', (question, focused) => {
  const chat = after(
    ChatActions.addChatMessages(texts(3, 'old')),
    ChatActions.chatRequest(question),
    ChatActions.chatSuccess({ rawResponse: { messages: texts(2, 'answer') } }),
  );

  const index = ChatSelectors.getFocusedMessageIndex({ 'ask-dunmere': { chat } } as GlobalState);

  expect(chat.messages[index]?.displayText).toBe(focused);
});
