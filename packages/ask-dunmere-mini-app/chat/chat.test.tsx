/*
 * Drives the whole assistant through its screen, with fakes for the server, scanner, speech and
 * device. Most tests open the assistant, ask something by text, chip, voice or scan, and then
 * check both what was sent and what is shown. The harder cases concern timing: late answers, a
 * change of user, and keys that arrive too fast for a person.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ssoActions } from '@velmora/global-store';
import { XCOVER_PRO_DEVICE } from '@velmora/platform/device';
import { KVScannerView } from '@velmora/platform/scannerView';
import { aUser, fakeDevice, fakeScanner, fakeServer, fakeSpeech } from '@velmora/platform/testing';
import { navigate } from '@velmora/shared-navigation';
import { playNetwork, signInAs } from '@velmora/ui-components/testing';
import { Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ReactTestInstance } from 'react-test-renderer';
import { AskDunmereMiniApp } from '..';
import { createSystemMessage, DEFAULT_FAILURE_TEXT } from '../model/messages';
import { ChatActions } from '../state/chat';
import { anAnswer, ask, aText, CONVERSE, openAssistant, settle, showAnswer } from '../testing';

/**
 * Switches the microphone on explicitly, since without this setting its presence depends on the
 * platform.
 */
const withMicrophone = { config: { askDunmere: { microphone: true } } };

/** Answers that wait until the test gives them. */
function heldAnswers(route: string) {
  // Holds one resolver for each request, in the order of asking, so a test can answer them in
  // another order. Index 0 is the first request. The act wrapper lets the resulting state changes
  // finish before the test goes on.
  const waiting: ((answer: object) => void)[] = [];
  fakeServer.answer(route, () => new Promise(resolve => waiting.push(resolve)));
  return (index: number, answer: object) => act(async () => waiting[index]?.(answer));
}

// The chip is labelled "More" but carries its own chatText, and that is what must be sent. The
// null among the suggestions must be dropped without harm to its neighbour.
test('a question goes out once, and a chip of its answer asks the next', async () => {
  AskDunmereMiniApp.init();
  const chips = { type: 'ACTION_LIST', suggestions: [null, { text: 'More', chatText: 'Tell me more' }] };
  await showAnswer([aText('In aisle 4.'), chips], { language: 'es-MX' });

  expect(screen.getByText('In aisle 4.')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('More'));
  await settle();

  // An array in toMatchObject must have the same length, so this also proves that no question went
  // out twice.
  expect(fakeServer.requests(CONVERSE).map(({ body }) => body)).toMatchObject([
    {
      message: { query: 'A question' },
      metadata: { source_language: 'ES', translation: 'true', user: { siteId: '100' } },
    },
    { message: { query: 'Tell me more' } },
  ]);
});

// Each row is an answer that could leave the user waiting. Words from the service are preferred
// where there are some, even in a refusal; the rest end in the general failure text.
test.each([
  ['no JSON', { rawResponse: '{"messages": [' }, DEFAULT_FAILURE_TEXT],
  ['messages that are no list', { rawResponse: { messages: 7 } }, DEFAULT_FAILURE_TEXT],
  ['nothing at all', null, DEFAULT_FAILURE_TEXT],
  ["a Wi-Fi's log-in page", '<html>Welcome</html>', DEFAULT_FAILURE_TEXT],
  ['a refusal in words', fakeServer.reply(400, { longText: 'Not for your role.' }), 'Not for your role.'],
  ['only a short text', { rawResponse: { messages: [] }, shortText: 'Yes.' }, 'Yes.'],
])('an answer of %s ends the typing bubble', async (_what, answer, shown) => {
  fakeServer.answer(CONVERSE, answer);
  await openAssistant();

  await ask('Anything?');

  // Both checks are needed: a text could appear while the typing bubble stayed on.
  expect(screen.getByText(shown)).toBeOnTheScreen();
  expect(screen.queryByTestId('LoadingMessage')).toBeNull();
});

// The name in the greeting comes from the signed-in user, which shows that the welcome did not
// need the service.
test.each([
  ['the service fails', true],
  ['the device is offline', false],
])('while %s, the welcome is the built-in one, and a question can be tried again', async (_, isConnected) => {
  await openAssistant({ user: aUser({ preferredFirstName: 'Ana' }) });
  act(() => playNetwork({ isConnected }));
  expect(screen.getByText('Hi Ana, welcome back!')).toBeOnTheScreen();

  fireEvent.press(screen.getByText('Where are batteries?'));
  const retry = await screen.findByText('Try again');
  // The answer is set only after the first try has failed, so the text at the end can only come
  // from the retry.
  fakeServer.answer(CONVERSE, anAnswer(aText('In aisle C6.')));
  fireEvent.press(retry);

  expect(await screen.findByText('In aisle C6.')).toBeOnTheScreen();
});

// The answers are given in reverse order. The first one then arrives last, when it could wrongly
// be added below the newer answer.
test('of two quick questions only the second is answered', async () => {
  const answer = heldAnswers(CONVERSE);
  await openAssistant();
  await ask('First');
  await ask('Second');

  await answer(1, anAnswer(aText('To the second')));
  await answer(0, anAnswer(aText('To the first')));

  expect(screen.getByText('To the second')).toBeOnTheScreen();
  expect(screen.queryByText('To the first')).toBeNull();
});

// Covers three things that could leak from one user to the next: the messages, the fetched
// welcome, and an answer still on its way at the moment of the change.
test("the next person sees neither the former's chat, welcome nor late answer", async () => {
  const answer = heldAnswers(CONVERSE);
  fakeServer.answer('/welcome', anAnswer({ type: 'WELCOME', displayText: 'Hello Ana', suggestions: [] }));
  await openAssistant();
  await ask('My points?');

  // A sign-in that does not bring another person must leave everything in place. Without this
  // step, a chat that was cleared at every sign-in would pass as well.
  act(() => ssoActions.signInSuccess(aUser()));
  expect(screen.getByText('My points?')).toBeOnTheScreen();
  expect(screen.getByText('Hello Ana')).toBeOnTheScreen();

  // The welcome now fails, so a greeting for the new user cannot come from the server and hide a
  // stale one.
  fakeServer.fail('/welcome');
  act(() => signInAs(aUser({ userId: 'next', qin: '2' })));
  await answer(0, anAnswer(aText('You have 4 points')));

  // The word "points" occurs in the former user's question and in the late answer, so one pattern
  // catches both.
  expect(screen.getByTestId('WelcomeMessage')).toBeOnTheScreen();
  expect(screen.queryByText(/points|Hello Ana/)).toBeNull();
});

// The week schedule lacks its days and fails while rendering, which MessageRow catches for that
// row alone. The last message has a type unknown to the chat and must still show its displayText.
test('a broken card makes way for a notice, and its neighbours stay', async () => {
  // React reports a caught render error on the console too, which would clutter the test's output.
  const quiet = jest.spyOn(console, 'error').mockImplementation(() => {});
  await showAnswer([
    aText('Before'),
    { type: 'ASSOC_WEEK_SCHEDULE' },
    { type: 'NEW_KIND', displayText: 'After' },
  ]);
  quiet.mockRestore();

  for (const text of ['Before', 'Sorry...', 'After']) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(fakeDevice.logs).toContainEqual(expect.objectContaining({ message: 'Chat message render failure' }));
});

test('with 75 messages in the chat, typing renders none of them', async () => {
  let renders = 0;
  const counted = (index: number) =>
    Object.defineProperty(createSystemMessage({ type: 'TEXT' }), 'displayText', {
      // The count is at least 1 after the increment, so the && always goes on to the text.
      get: () => ++renders && `Message ${index}`,
    });
  const { store } = await openAssistant();
  act(
    () =>
      void store.dispatch(
        ChatActions.addChatMessages(Array.from({ length: 75 }, (_, index) => counted(index))),
      ),
  );
  // Taken after the messages have been drawn, so only reads caused by the typing can change the
  // count.
  const before = renders;

  for (const text of ['w', 'wh', 'who']) fireEvent.changeText(screen.getByTestId('ChatTextInput'), text);

  // Guards against an empty proof: if the getter were never read, the equality below would hold
  // for no reason.
  expect(before).toBeGreaterThan(0);
  expect(renders).toBe(before);
});

// The full stop that ends the sentence must not become part of the link.
test('a link in an answer opens in the browser where there is no managed one', async () => {
  await showAnswer([aText('See https://www.korvani.example/leave.')]);

  fireEvent.press(screen.getByText('https://www.korvani.example/leave'));
  await settle();

  expect(fakeDevice.openedUrls).toEqual(['https://www.korvani.example/leave']);
});

// Two equal sentences in a row must not be taken for one result reported twice. The first is
// started from the input's button and the second from the other one, as the loop shows.
test('the same sentence spoken twice is asked twice, and leaving the chat stops the microphone', async () => {
  await openAssistant(withMicrophone);
  for (const button of ['SpeakInputButton', 'SpeakButton']) {
    fireEvent.press(screen.getByTestId(button));
    act(() => fakeSpeech.say('who called in'));
    await settle();
  }
  expect(fakeServer.requests(CONVERSE)).toHaveLength(2);

  // The microphone is started twice more, to check the two ways out: going to another screen, and
  // the assistant being unmounted while it listens.
  fireEvent.press(screen.getByTestId('SpeakButton'));
  expect(fakeSpeech.listening).toBe(true);
  act(() => navigate('NearbyAvailability', { item: {} }));
  expect(fakeSpeech.listening).toBe(false);

  act(() => navigate('Chat'));
  fireEvent.press(screen.getByTestId('SpeakButton'));
  screen.unmount();
  expect(fakeSpeech.listening).toBe(false);
});

// The same code is scanned twice on purpose, because a repeated scan is a new question and not a
// duplicate to be dropped.
test('each hardware scan is asked, and a handheld offers no camera', async () => {
  fakeDevice.deviceName = XCOVER_PRO_DEVICE;
  await openAssistant();

  act(() => fakeScanner.pullTrigger('036000291452'));
  act(() => fakeScanner.pullTrigger('036000291452'));
  await settle();

  const body = { entities: { number: ['036000291452'] }, metaData: { scan: { type: 'UPC A' } } };
  expect(fakeServer.requests('/zelq-scan/v1/scan')).toMatchObject([{ body }, { body }]);
  expect(screen.queryByTestId('ScanInputButton')).toBeNull();
});

// The gap between keys is what tells a scanner from a person: the same twelve digits are a scan at
// 5 ms and a typed question at 200 ms. The padded code has thirteen digits and loses its leading
// zero. A completion arrives as one change with many characters and no time passing, and must
// still count as typed.
test.each([
  ['a scanner', [...'036000291452'], 5, '/scan', 'Scanned 036000291452'],
  ['a scanner that pads its codes', [...'0036000291452'], 5, '/scan', 'Scanned 036000291452'],
  ['a person', [...'036000291452'], 200, CONVERSE, '036000291452'],
  ["a keyboard's completion", ['batteries'], 0, CONVERSE, 'batteries'],
])(
  'keys from %s in the open text field, which then makes way for the answer',
  async (_source, keys, gapMs, route, shown) => {
    await openAssistant();
    const field = screen.getByTestId('ChatTextInput');
    // The clock is moved by hand, so the gaps are exact and do not depend on how fast the test
    // runs.
    let now = Date.now();
    const clock = jest.spyOn(Date, 'now').mockImplementation(() => now);

    // Each step passes the whole text so far, as a text field does. The clock moves after the key,
    // so the submit also comes one gap after the last one: twelve keys at 5 ms end at 60 ms.
    for (let count = 1; count <= keys.length; count++, now += gapMs)
      fireEvent.changeText(field, keys.slice(0, count).join(''));
    fireEvent(field, 'submitEditing');
    clock.mockRestore();
    await settle();

    expect(screen.getByTestId('UserTextMessage')).toHaveTextContent(shown);
    expect(fakeServer.requests(route)).toHaveLength(1);
    expect(screen.queryByTestId('ChatTextInput')).toBeNull();
  },
);

// The inset is 48 only while the assistant opens, and is put back before the expectation so that a
// failure here cannot carry it into the next tests.
test('the text field stays above the bar of Android, whose keyboard can be closed under it', async () => {
  const none = { top: 0, right: 0, bottom: 0, left: 0 };
  jest.mocked(useSafeAreaInsets).mockReturnValue({ ...none, bottom: 48 });
  await openAssistant();
  jest.mocked(useSafeAreaInsets).mockReturnValue(none);

  const row = screen.getByTestId('ChatInputContainer').children[0] as ReactTestInstance;
  expect(StyleSheet.flatten(row.props.style)?.paddingBottom).toBe(Platform.OS === 'ios' ? undefined : 48);
});

// The section exists but is silent on the microphone, which differs from switching it off. The
// button is then expected on every platform but Android.
test('a remote section that says nothing of the microphone leaves it to the platform', async () => {
  await openAssistant({ config: { askDunmere: {} } });

  expect(!!screen.queryByTestId('SpeakInputButton')).toBe(Platform.OS !== 'android');
});

// The error handler is taken once and called twice, so the second failure arrives after the first
// has already begun to close the scanner. Going back twice would leave the chat as well, which the
// route and the empty list of openings elsewhere rule out.
test('a camera that fails twice closes the scanner and nothing else', async () => {
  const { currentRoute, openedElsewhere } = await openAssistant();
  fireEvent.press(screen.getByTestId('ScanInputButton'));
  await screen.findByTestId('KVScannerView');
  const { onScanError } = screen.UNSAFE_getByType(KVScannerView).props;

  act(() => onScanError());
  act(() => onScanError());

  expect(currentRoute()?.name).toBe('Chat');
  expect(openedElsewhere).toEqual([]);
});
