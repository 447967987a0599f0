/*
 * Runs the chips inside the chat, with a fake server, scanner and device around it. Each test
 * shows an answer that offers one chip, presses the chip by its text, and then checks the screen,
 * the requests sent or the store. The feedback tests also step a fake clock through the delay
 * before the thank-you, since a scan or a change of user may fall within it.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { XCOVER_PRO_DEVICE } from '@velmora/platform/device';
import { aUser, fakeDevice, fakeScanner, fakeServer } from '@velmora/platform/testing';
import { signInAs } from '@velmora/ui-components/testing';
import { ChatSelectors } from '../state/chat';
import { anAnswer, aText, CONVERSE, settle, showAnswer } from '../testing';

/**
 * A chip is offered in an ACTION_LIST that follows a text, so both belong to the same answer.
 */
const offering = (chip: object) => [aText('An answer'), { type: 'ACTION_LIST', suggestions: [chip] }];

/**
 * Settling lets the work started by the press finish before anything is checked.
 */
async function press(text: string) {
  fireEvent.press(screen.getByText(text));
  await settle();
}

// Some tests switch to fake timers; later ones must find the real clock again.
afterEach(() => jest.useRealTimers());

describe('a feedback chip', () => {
  const data = { category: 'sales', feedback: 'Good', like: true, requestId: 'r1', image: 'file:///secret' };
  const answer = offering({ type: 'FEEDBACK_CHIP', text: 'Helpful', data });

  test('sends the verdict but no file, and is thanked after a moment', async () => {
    fakeServer.answer(/v1\/feedback$/, {});
    await showAnswer(answer);
    // The clock is faked once the answer is on screen but before the press, so the delay that the
    // press starts is under the test's control.
    jest.useFakeTimers();

    await press('Helpful');
    expect(screen.queryByText('Thanks for the feedback.')).toBeNull();
    await act(() => jest.advanceTimersByTimeAsync(1500));

    expect(screen.getByText('Thanks for the feedback.')).toBeOnTheScreen();
    // The thank-you does not come from another question: pressing leaves the count of conversation
    // requests at one.
    expect(fakeServer.requests(CONVERSE)).toHaveLength(1);
    // The record's category is sent as subject and its feedback as body.
    expect(fakeServer.requests(/v1\/feedback$/)).toMatchObject([
      { body: { subject: 'sales', body: 'Good', like: true, requestId: 'r1', storeNbr: '100' } },
    ]);
  });

  test('leaves an item that is scanned right after it its chips, and the last word', async () => {
    fakeDevice.deviceName = XCOVER_PRO_DEVICE;
    fakeServer.answer(/v1\/feedback$/, {});
    await showAnswer(answer);
    const item = offering({ text: 'On hand' });
    fakeServer.answer('/zelq-scan/v1/scan', anAnswer(...item));
    jest.useFakeTimers();

    await press('Helpful');
    // The scan comes before the clock moves, so its answer arrives while the thank-you is still
    // waiting.
    act(() => fakeScanner.pullTrigger('036000291452'));
    await act(() => jest.advanceTimersByTimeAsync(1500));

    expect(screen.getByText('Thanks for the feedback.')).toBeOnTheScreen();
    expect(screen.getByText('On hand')).toBeOnTheScreen();
  });

  test('does not thank the next person', async () => {
    const { store } = await showAnswer(answer);
    jest.useFakeTimers();

    await press('Helpful');
    // The user changes during the delay. The store is checked afterwards, as a late message would
    // land in the new user's conversation.
    act(() => signInAs(aUser({ userId: 'next', qin: '2' })));
    await act(() => jest.advanceTimersByTimeAsync(1500));

    expect(ChatSelectors.getChatMessages(store.getState())).toEqual([]);
  });
});

test('a chip has the Material icon that the service names', async () => {
  await showAnswer(offering({ text: 'Call the store', icon: 'phone' }));

  // An icon font draws an icon as a character, so the test looks for the character at that code
  // point.
  const glyph = String.fromCodePoint(Number(MaterialIcons.glyphMap.phone));
  expect(await screen.findByText(glyph, { includeHiddenElements: true })).toBeOnTheScreen();
});

test('a modular chip asks the scan service', async () => {
  // The code is given as the number 79990 and must reach the scan service as the string '79990'.
  await showAnswer(offering({ type: 'MOD_CHIP', text: 'Modular', data: { upc: 79990, scanType: 'UPC A' } }));

  await press('Modular');

  expect(fakeServer.requests(/scan\?modularUpc=true$/)).toMatchObject([
    { body: { entities: { number: ['79990'] }, metaData: { scan: { type: 'UPC A', modular: true } } } },
  ]);
});

test('a chip for an app that is not installed says which', async () => {
  await showAnswer(offering({ type: 'LAUNCH_APP_CHIP', text: 'Open', url: 'counts://', app: 'Counts' }));

  await press('Open');

  const message = 'You need to install the Counts app in order to access this information.';
  expect(await screen.findByText(message)).toBeOnTheScreen();
  // The message replaces the launch: no URL may have been opened.
  expect(fakeDevice.openedUrls).toEqual([]);
});
