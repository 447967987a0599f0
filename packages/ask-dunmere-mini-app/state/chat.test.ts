/*
 * Replays actions through the chat reducer from an empty chat, to check how many messages the list
 * keeps and at which message the last exchange begins.
 */
import type { GlobalState } from '@velmora/global-store';
import { createSystemTextMessage, createUserTextMessage } from '../model/messages';
import { ChatActions, ChatReducer, ChatSelectors } from './chat';

const texts = (count: number, name: string) =>
  Array.from({ length: count }, (_, index) => createSystemTextMessage(`${name} ${index}`));

/**
 * `clearChat` on an undefined state gives the initial one, so no case sees the messages of
 * another.
 */
const after = (...actions: Parameters<typeof ChatReducer>[1][]) =>
  actions.reduce(ChatReducer, ChatReducer(undefined, ChatActions.clearChat()));

// The last row adds 80 messages to 2: of these 82, 75 stay, with `new 79` at index 0.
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

const answered = ChatActions.chatSuccess({ rawResponse: { messages: texts(2, 'answer') } });
const thanked = ChatActions.addChatMessages([createUserTextMessage('Helpful'), ...texts(1, 'thanks')]);

// In the third case the empty question adds no user message. The two new answers stand at 0 and 1,
// ahead of the first exchange, so the focus is index 1, `answer 0`.
test.each([
  ['a question', ['first', 'second'], [answered], 'second'],
  ['the first question', ['first'], [answered], 'first'],
  ["a card's own question", ['first', ''], [answered], 'answer 0'],
  ['feedback', ['first'], [answered, thanked], 'Helpful'],
])('after %s the list turns to its exchange', (_, questions, further, focused) => {
  const chat = after(...questions.flatMap(question => [ChatActions.chatRequest(question), ...further]));

  const index = ChatSelectors.getFocusedMessageIndex({ 'ask-dunmere': { chat } } as GlobalState);

  expect(chat.messages[index]?.displayText).toBe(focused);
});
