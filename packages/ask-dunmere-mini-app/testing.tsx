import { act, configure, fireEvent, screen } from '@testing-library/react-native';
import { fakeServer } from '@velmora/platform/testing';
import { renderMiniApp, signInAs } from '@velmora/ui-components/testing';
import { AskDunmereMiniApp } from '.';
import type { MessageFields } from './model/messages';

// Lazy screens are compiled when a test first opens them, which takes long on a busy machine.
configure({ asyncUtilTimeout: 60_000 });

// The talk card brings the walkie-talkie, whose timers for a signed-in user would keep the test run alive.
afterEach(async () => {
  await act(async () => signInAs(null));
});

export const CONVERSE = '/assistant/converse';

export const anAnswer = (...messages: MessageFields[]) => ({ rawResponse: JSON.stringify({ messages }) });
export const aText = (displayText: string) => ({ type: 'TEXT', displayText });

export function openAssistant(surroundings?: Parameters<typeof renderMiniApp>[1]) {
  AskDunmereMiniApp.init();
  return renderMiniApp(AskDunmereMiniApp, { name: 'askDunmere', ...surroundings });
}

/** Lets answers arrive and lazy code load. */
export const settle = () => act(async () => {});

export async function ask(question: string) {
  if (!screen.queryByTestId('ChatTextInput')) fireEvent.press(screen.getByText('Search'));
  fireEvent.changeText(screen.getByTestId('ChatTextInput'), question);
  fireEvent.press(screen.getByTestId('SendButton'));
  await settle();
}

/** Opens the assistant, and has it answer a question with these messages. */
export async function showAnswer(
  messages: MessageFields[],
  surroundings?: Parameters<typeof openAssistant>[0],
) {
  fakeServer.answer(CONVERSE, anAnswer(...messages));
  const opened = await openAssistant(surroundings);
  await ask('A question');
  return opened;
}
