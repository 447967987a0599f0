/*
 * Tests the assistant's cards from the outside: a test gives the chat an answer, presses what a
 * user would press and checks the screen, the requests or the store. Server, scanner, media and
 * device are fakes, set up before the step that needs them. Many tests hold back a server answer
 * with a promise and release it later, to look at the state in between. Code that leads to a state
 * update outside the usual helpers is wrapped in act, and settle lets pending work finish before
 * the next check.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { moment } from '@velmora/dates';
import { addReducerIfAbsent } from '@velmora/global-store';
import { getSendings } from '@velmora/global-store/outbox';
import { fakeDevice, fakeMedia, fakeScanner, fakeServer } from '@velmora/platform/testing';
import { answerFlags, aScheduledUser, aShift, aWeek } from '@velmora/schedule-mini-app/testing';
import { navigate } from '@velmora/shared-navigation';
import { Platform } from 'react-native';
import { ChatSelectors } from '../state/chat';
import { anAnswer, openAssistant, settle, showAnswer } from '../testing';

/**
 * Waits for the text to appear, presses it and lets the results settle. Tests that must act while
 * a request is still under way call fireEvent.press directly instead.
 */
const press = async (text: string | RegExp) => {
  fireEvent.press(await screen.findByText(text));
  await settle();
};

/**
 * The given fields come last, so they can replace the defaults. All items share one upc unless a
 * test sets another.
 */
const anItem = (id: string, fields = {}) => ({ id, upc: '0007999092001', title: `Item ${id}`, ...fields });
/**
 * Ids are the kind followed by a position: items(3, 's') gives s0, s1 and s2.
 */
const items = (count: number, kind: string) =>
  Array.from({ length: count }, (_, index) => anItem(kind + index));

// Each row holds a message, the texts it must show and the texts it must not. Zero and missing are
// different things: sales of 0 can read "$0", while a missing figure reads "N/A". Waits of 9.2 and
// 10 give "0.8 mins", and the other comparison, with one side missing, must not become NaN. The
// shifts A, B and A give "A, + 1", as a role counts once. With 3 items in store and 9 online, "+7
// more" fits 12 in all less five shown, the last being o1.
test.each([
  [{ type: 'DEPT_SALES_CARD', sales: { salesTY: 0, compSalesPct: -0.04 } }, ['-0.0%'], ['$0']],
  [
    { type: 'STORE_SALES_CARD', timeRange: 'yst', data: { salesTY: 0, compSalesPct: 2.36 } },
    ['$0', '+2.4%'],
    ['LY to EoD'],
  ],
  [{ type: 'OUTS_CARD', data: { outsScanned: 0 } }, ['0', 'N/A'], []],
  [
    { type: 'JXT_METRICS', fiveStarScore: 4.5, activeNTC: 2, newCommentsCount: 0 },
    ['Total 5 Stars'],
    ['Customer Feedback'],
  ],
  [
    { type: 'TOP_CATEGORIES', categories: [{ rank: 7, salesAmount: 1234.567 }] },
    ['07', 'Sales: $1,234.57'],
    [],
  ],
  [
    { type: 'QGL_WAIT_TIME_CARD', qglWaitTime: 9.2, qglWaitTimeYesterday: 10, tbzWaitTimeYesterday: 3 },
    ['0.8 mins', 'N/A'],
    [/NaN/],
  ],
  [
    { type: 'VPI_RANK', points: 0, margin: 7, price: 0, retailPrice: 9.5 },
    ['Points:', '$9.50/ea'],
    [/Margin/, 'Store Rank'],
  ],
  [
    { type: 'VPI_RANK', points: 5, margin: 7, errorMessage: 'No.', isValid: true, infoMessage: 'Why' },
    ['Margin: 7%'],
    ['Points:', /Learn More/],
  ],
  [{ type: 'OCCURENCE_LIST', occurenceList: [{ assocName: 'Jo', totalPoints: 3.5 }] }, ['3.5'], []],
  [
    {
      type: 'CALL_INS_LIST',
      callInsList: [{ role: 'A', shifts: [{ role: 'A' }, { role: 'B' }, { role: 'A' }] }],
    },
    ['A, + 1'],
    [],
  ],
  [
    { type: 'ASSOC_WEEK_SCHEDULE', days: [{ date: '03/07/2022', presence: 'Absent' }], zoshQuery: 'fails' },
    ['Mon 7th', 'Off', 'N/A'],
    ['Absent', 'View full schedule'],
  ],
  [
    {
      type: 'ITEM_LOCATION',
      items: items(3, 's'),
      onlineGmItems: items(4, 'o'),
      totalInStore: 3,
      totalOnlineGm: 9,
    },
    ['Item o1', '+7 more', 'sold online'],
    ['Item o2'],
  ],
  [
    {
      type: 'ITEM_LOCATION',
      items: [anItem('1', { inventory: { onHandQuantity: null }, countMismatchWarningFlag: true })],
    },
    ['Qty unknown', 'Check nearby stores'],
    ['Sales floor'],
  ],
])('the gaps and zeros of %j', async (message, shown, notShown) => {
  await showAnswer([message]);

  // A text may occur more than once on a card, and getByText would throw then, so the first of all
  // matches is enough.
  for (const text of shown) expect(screen.getAllByText(text)[0]).toBeOnTheScreen();
  // The query gives null when nothing matches, where a get would throw.
  for (const text of notShown) expect(screen.queryByText(text)).toBeNull();
});

// Two settings have to agree before the card becomes a link: the navigation entry for item
// information and the flag in the assistant's own config.
test('with the switch on, an item card opens item information, which leads back to the chat', async () => {
  const globalNavs = [{ enabled: true, action: { value: 'itemInfo' } }];
  // The reducer ignores its arguments and returns the same data each time, so the entry stays
  // enabled for the whole test.
  addReducerIfAbsent('navConfig', () => ({ data: { globalNavs } }) as never);
  const config = { askDunmere: { itemInfoCardLinkEnabled: true } };
  const { openedElsewhere } = await showAnswer([{ type: 'ITEM_LOCATION', items: [anItem('1')] }], { config });

  await press('Item 1');

  // The inner params carry the upc from anItem and the place to return to. They are nested because
  // the outer ones first name the screen inside the other app.
  const params = { upc: '0007999092001', returnTo: 'ask-dunmere' };
  expect(openedElsewhere).toMatchObject([
    { name: 'itemInfo', params: { screen: 'item_info_information', params } },
  ]);
});

// One case is an error status. The other is a web page in place of data, as a public network sends
// before login, so an answer that arrives still has to be checked.
test.each([
  ['failed', fakeServer.reply(500)],
  ['made no sense', '<h1>Log in to this Wi-Fi</h1>'],
])('a page of the listing that %s is asked for again', async (_, firstAnswer) => {
  fakeServer.answer('/v1/item-lookup?page=1', firstAnswer);
  const nextPageStore = '/item-lookup?page=1';
  // Six of seven items come with the answer, which leaves exactly one for the next page.
  await showAnswer([{ type: 'ITEM_LOCATION', items: items(6, 's'), totalInStore: 7, nextPageStore }]);
  await press('View all');

  // Nothing really scrolls in a test, so the event is fired by hand. It starts at a text and goes
  // up to the nearest parent that handles it.
  fireEvent(await screen.findByText('7 items'), 'endReached');
  await screen.findByText('Unable to get more items');
  // From here on the same address gives a good page. Its null entry has to be skipped without
  // losing the item after it.
  fakeServer.answer('/v1/item-lookup?page=1', { items: [null, anItem('last')] });
  await press('Try again');

  expect(await screen.findByText('Item last')).toBeOnTheScreen();
});

// Four stores come back and three rows are expected, because 100 is the user's own store.
test("nearby stores leave out the user's own, and each tells its own stock", async () => {
  const nearbyStoresList = [100, 1, 2, 3].map(storeNbr => ({ storeNbr, storeType: 'Store' }));
  fakeServer.answer('/stores/nearby', { nearbyStoresList });
  // The ampersand ends the number, so this pattern does not also match store 100. Stock of 0 is a
  // known amount and must read as such.
  fakeServer.answer('storeNbr=1&', { inventory: { onHandQuantity: 0 }, retailPrice: 2 });
  // An empty answer means the item is not sold there. Store 3 gets no answer of its own here, and
  // its row is the one that reads "Stock unknown".
  fakeServer.answer('storeNbr=2&', {});
  await openAssistant({ site: { location: { latitude: 40, longitude: -89 } } });

  act(() => navigate('NearbyAvailability', { item: anItem('1') }));
  await screen.findByText('Stock unknown');

  const rows = screen.getAllByTestId(/^NearbyStoreInventory/);
  expect(rows).toHaveLength(3);
  // The text content of a row joins its texts without a space, hence the amount directly followed
  // by the price.
  expect(rows[0]).toHaveTextContent('0 in stock$2.00');
  expect(rows[1]).toHaveTextContent('Not sold here');
  expect(screen.queryByText(/undefined/)).toBeNull();
});

// Rows come in steps of five while the content is shorter than the list. Twelve stores are on
// offer, so stopping at ten shows that the filling ends because the screen is full and not because
// the stores ran out.
test('nearby stores go on as long as they leave room on the screen, which then has nothing to scroll', async () => {
  const nearbyStoresList = Array.from({ length: 12 }, (_, index) => ({ storeNbr: index + 1 }));
  fakeServer.answer('/stores/nearby', { nearbyStoresList });
  await openAssistant({ site: { location: { latitude: 40, longitude: -89 } } });
  act(() => navigate('NearbyAvailability', { item: anItem('1') }));
  await screen.findByText('#1');
  const list = screen.getByTestId('NearbyStoresList');
  const countRows = () => screen.getAllByText(/^#/).length;

  // Sets the visible height to 700, which the test renderer would not measure by itself.
  fireEvent(list, 'layout', { nativeEvent: { layout: { width: 390, height: 700 } } });
  // At 120 a row, 5 rows take 600 of the 700, so more are added. Then 10 rows take 1200, so the
  // third pass still finds 10.
  for (const rows of [5, 10, 10]) {
    expect(countRows()).toBe(rows);
    fireEvent(list, 'contentSizeChange', 390, 120 * rows);
    await settle();
  }
});

/**
 * The id comes from the loaded week, since the shift in the chat has none. Finding it here proves
 * that the two were matched.
 */
const swapsOfRealShift = {
  name: 'scheduleScreen',
  params: { screen: 'scheduleNav.availableSwaps', params: { shift: { scheduleId: 'real' } } },
};

// The week holds one shift at 9:00, so 9:00AM finds it and 11:00AM finds nothing. In the third
// case the user has left the chat before the week arrives, and nothing may open.
test.each([
  ['hands over the real shift', '9:00AM', 'Chat', [swapsOfRealShift]],
  ['opens the schedule for a shift that is not there', '11:00AM', 'Chat', [{ name: 'scheduleScreen' }]],
  ['does not call back whoever has gone on', '9:00AM', 'DiscoverScreen', []],
] as const)('"Swap Shift" %s', async (_, startTime, screenMeanwhile, opened) => {
  const day = moment().add(3, 'days');
  // Goes back to the Saturday on or before the day, where the week starts. A Sunday (0) goes back
  // (0 + 1) % 7 = 1 day, a Wednesday (3) goes back 4, and a Saturday (6) stays.
  const saturday = day.clone().subtract((day.day() + 1) % 7, 'days');
  const week = aWeek(
    saturday.format('YYYY-MM-DD'),
    aShift(day.format('YYYY-MM-DD'), '09:00', '17:00', { id: 'real' }),
  );
  // Does nothing until the week is requested; the handler below then puts in the function that
  // delivers it.
  let endLoading = () => {};
  answerFlags('schedule');
  fakeServer.answer('/assigned', () => new Promise(resolve => (endLoading = () => resolve(week))));
  const shifts = [{ role: 'Stocker', startTime, endTime: '5:00PM' }];
  const { openedElsewhere } = await showAnswer(
    [{ type: 'SINGLE_DAY_SCHEDULE', scheduleDate: day.format('MM/DD/YYYY'), shifts, isSelf: true }],
    { user: aScheduledUser() },
  );

  fireEvent.press(await screen.findByLabelText(/options|actions|more/i));
  await press('Swap Shift');
  // Runs while the week is still loading. Going to "Chat" leaves the user where they are.
  act(() => navigate(screenMeanwhile));
  // An array has to match in length too, so the empty one means that nothing has been opened yet.
  expect(openedElsewhere).toEqual([]);
  await act(async () => endLoading());

  expect(openedElsewhere).toMatchObject(opened);
});

// Closing is done by unmounting, so the result can only be read from the store, which outlives the
// screen.
test('a talk that was left open is over when the assistant closes, and does not open again', async () => {
  const talk = { type: 'PUSH_TO_TALK', associate: { userId: 'gnowak', fullName: 'Grace Nowak' } };
  const { store } = await showAnswer([talk], { config: { ptt: { enablePushToTalk: true } } });
  expect(screen.getByText('Okay. Connecting you to Grace Nowak')).toBeOnTheScreen();

  screen.unmount();

  expect(ChatSelectors.getChatMessages(store.getState())[0]).toMatchObject({ conversationOver: true });
});

/**
 * A query, so the tests can ask for the notice whether it is there or not.
 */
const getNotice = () => screen.queryByTestId('unsentNotice');

// Both cases look the same until the printer has answered, and only then part ways.
test.each([
  ['arrives', 200],
  ['fails', 502],
])('a sign-out waits for a print, and one that %s is told only then', async (_, status) => {
  const printerInfo = { hostName: 'Office', ipAddress: '10.0.0.1' };
  fakeServer.answer('/tavfold/printers', { printerInfoList: [printerInfo] });
  let endPrint = () => {};
  // The executor runs at once, so endPrint is ready before the print is requested. Each print
  // request gets this same promise.
  const printed = new Promise(resolve => (endPrint = () => resolve(fakeServer.reply(status, {}))));
  fakeServer.answer(/tavfold\/print$/, () => printed);
  // The ampersand in the id tests escaping: the address of the document must hold 7%26x, while the
  // body of the print request carries the id unchanged.
  const { store } = await showAnswer([
    { type: 'CATEGORY_MOD_SUMMARY', statusList: [{ status: 'Current', planogramId: '7&x' }] },
  ]);

  await press('Current');
  expect(screen.getByTestId('ModPdf').props.source.uri).toMatch(
    /stream\?planogramId=7%26x&type=modPdf&modType=ImageMod$/,
  );
  fireEvent.press(screen.getByTestId('PrintModPdfBtn'));
  await settle();
  for (const step of ['No Printers Selected', 'Office', 'Select Printer', 'Print']) await press(step);

  expect(fakeServer.requests(/print$/)).toMatchObject([
    { body: { printerInfo, planId: '7&x', storeNbr: '100' } },
  ]);
  // While the print is under way it is listed as a sending, yet the chat already says that the
  // documents were sent.
  expect(getSendings(store.getState())).toMatchObject([{ name: 'your documents' }]);
  expect(screen.getByText('Documents sent to printer')).toBeOnTheScreen();

  await act(async () => endPrint());

  // The list is empty after either ending, so a failed print does not hold up a sign-out for good.
  // With 502 the early message is gone and the notice stands in its place.
  expect(getSendings(store.getState())).toEqual([]);
  expect(!!getNotice()).toBe(status !== 200);
  expect(!!screen.queryByText('Documents sent to printer')).toBe(status === 200);
});

// Visits the print screen twice, so two requests are open at once, and answers them in reverse
// order.
test('printers that were asked for first and fail last leave the chosen one as it is', async () => {
  // Keeps the function that answers each request, in the order of asking: 0 for the first visit, 1
  // for the second.
  const waiting: ((answer: unknown) => void)[] = [];
  fakeServer.answer('/tavfold/printers', () => new Promise(resolve => waiting.push(resolve)));
  await openAssistant();
  for (const name of ['ModPdfPrintScreen', 'Chat', 'ModPdfPrintScreen'] as const) {
    act(() => navigate(name, { planogramId: 7 }));
    await settle();
  }

  await act(async () => waiting[1]?.({ printerInfoList: [{ hostName: 'Office' }] }));
  for (const step of ['No Printers Selected', 'Office', 'Select Printer']) await press(step);
  // The older request fails after a printer was chosen. If its failure still counted, it would
  // undo that choice and the button could not be pressed.
  await act(async () => waiting[0]?.(fakeServer.reply(500)));

  expect(screen.getByTestId('printButton')).toBeEnabled();
});

describe('feedback on an answer', () => {
  const params = { intent: 'sales', requestId: 'r1', options: ['Wrong', 'Slow'] };
  // The chip that leads to the feedback screen; most of the tests below start by pressing it.
  const chips = {
    type: 'ACTION_LIST',
    suggestions: [{ type: 'NAVIGATE_CHIP', text: 'No', route: 'responseFeedback', params }],
  };

  test('keeps its reasons through the editor, and its pictures until the upload has ended', async () => {
    // Replaced once the upload begins, so the test decides when it ends.
    let endUpload = () => {};
    fakeServer.answer('/feedbackWithImage', () => new Promise(resolve => (endUpload = () => resolve({}))));
    const { currentRoute } = await showAnswer([chips]);

    for (const step of ['No', 'Slow', 'Edit or Draw']) await press(step);
    // Tells the editor that there is one stroke, in place of real drawing.
    fireEvent(await screen.findByTestId('drawingCanvas'), 'strokesChange', 1);
    fireEvent.press(screen.getByTestId('saveButton'));
    await settle();
    await press('Submit feedback');

    const form = fakeServer.requests('/feedbackWithImage')[0]?.body as Map<string, string>;
    // The edited picture is the second one saved, and it is the one to send.
    expect(form.get('file')).toBe('file:///pictures/2.jpg');
    expect(JSON.parse(form.get('feedback') ?? '')).toMatchObject({
      subject: 'sales: Not Helpful',
      body: 'Complaint: Slow | Feedback: N/A',
      requestId: 'r1',
    });
    // The user is back in the chat although the upload has not ended.
    expect(currentRoute()?.name).toBe('Chat');
    // Hidden elements are included so that a form merely covered by the chat would still be found;
    // it has to be gone.
    await waitFor(() =>
      expect(screen.queryByTestId('submitButton', { includeHiddenElements: true })).toBeNull(),
    );
    // The first picture was dropped once the edited one replaced it. The second must stay until
    // the upload has read it, and goes when that ends.
    expect([...fakeMedia.pictures]).toEqual(['file:///pictures/2.jpg']);
    await act(async () => endUpload());
    expect(fakeMedia.pictures.size).toBe(0);
    expect(await screen.findByText('Thanks for the feedback.')).toBeOnTheScreen();
  });

  // A failure is told where the user is: in the chat itself, or through the notice when another
  // screen is open.
  test.each([
    ['in the chat', undefined, false],
    ['wherever its sender is', 'DiscoverScreen', true],
  ] as const)(
    'that does not get through is told %s, and can be sent again',
    async (_, elsewhere, noticed) => {
      fakeServer.fail('/feedbackWithImage', 'unreachable');
      const { store } = await showAnswer([chips]);
      for (const step of ['No', 'Wrong']) await press(step);
      // Pressed without settling, so that the move to another screen happens before the failure
      // comes in.
      fireEvent.press(screen.getByText('Submit feedback'));
      if (elsewhere) act(() => navigate(elsewhere));
      expect(getSendings(store.getState())).toMatchObject([{ name: 'your feedback' }]);
      await settle();

      expect(!!getNotice()).toBe(noticed);
      act(() => navigate('Chat'));
      fakeServer.answer('/feedbackWithImage', {});
      await press('Try again');

      const files = fakeServer
        .requests('/feedbackWithImage')
        .map(({ body }) => (body as FormData).get('file'));
      // The same picture is sent both times, so a failure must not delete it. Only the successful
      // second try does.
      expect(files).toEqual(['file:///pictures/1.jpg', 'file:///pictures/1.jpg']);
      expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
      expect(fakeMedia.pictures.size).toBe(0);
    },
  );

  // A scan normally leads to the chat, but here it must not take the user away from an unfinished
  // form. It is still sent to the server once.
  test('is still being written after a scan, whose answer waits in the chat', async () => {
    const { currentRoute } = await showAnswer([chips]);
    await press('No');

    act(() => fakeScanner.pullTrigger('036000291452'));
    await settle();

    expect(currentRoute()?.name).toBe('responseFeedback');
    expect(fakeServer.requests('/zelq-scan/v1/scan')).toHaveLength(1);
  });

  // The scan is made first and answered last, with the feedback finished in between. The thanks in
  // the chat must not take away the chips that come with the late answer.
  test('leaves its chips to an item that was scanned meanwhile and is answered after it', async () => {
    let answerScan = (_: object) => {};
    fakeServer.answer('/zelq-scan/v1/scan', () => new Promise(resolve => (answerScan = resolve)));
    fakeServer.answer('/feedbackWithImage', {});
    await showAnswer([chips]);
    await press('No');
    act(() => fakeScanner.pullTrigger('036000291452'));
    for (const step of ['Wrong', 'Submit feedback']) await press(step);

    const onHand = { type: 'ACTION_LIST', suggestions: [{ text: 'On hand' }] };
    await act(async () => answerScan(anAnswer(onHand)));
    expect(await screen.findByText('Thanks for the feedback.')).toBeOnTheScreen();
    expect(screen.getByText('On hand')).toBeOnTheScreen();
  });

  // Without a picture the feedback goes to another address. The pattern ends with a dollar sign,
  // so the address for feedback with an image does not match.
  test('can be given when the screen cannot be captured', async () => {
    fakeMedia.capturesFail = true;
    await showAnswer([chips]);

    for (const step of ['No', 'Wrong', 'Submit feedback']) await press(step);

    expect(fakeServer.requests(/v1\/feedback$/)).toMatchObject([
      { body: { like: false, appName: 'askdunmere' } },
    ]);
  });
});

// The track is 300 wide for 60 seconds, so 5 are one second. Dragging from 70 to 170 moves 100, or
// 20 seconds, and from 10 that leads to 30.
test('a video is sought by its handle, and one that fails says so', async () => {
  await showAnswer([
    { type: 'TRAINING_CARD', videos: [{ title: 'Lifting', url: 'https://videos.example/1', type: 'file' }] },
  ]);
  fireEvent.press(screen.getByLabelText('Play Lifting'));
  const video = await screen.findByTestId('video');
  fireEvent(video, 'load', { duration: 60 });
  fireEvent(video, 'progress', { currentTime: 10 });
  fireEvent(screen.getByTestId('trackView'), 'layout', { nativeEvent: { layout: { width: 300 } } });

  // Reads the props anew for each step, since a render may have replaced the handlers in between.
  const handle = () => screen.getByTestId('handleView').props;
  act(() => handle().onResponderGrant({ nativeEvent: { pageX: 70 } }));
  act(() => handle().onResponderMove({ nativeEvent: { pageX: 170 } }));
  expect(screen.getByText('00:30 / 01:00')).toBeOnTheScreen();
  act(() => handle().onResponderRelease());
  // The time shown follows the finger, but there is a single seek for the whole drag.
  expect(fakeMedia.seeks).toEqual([30]);

  fireEvent(video, 'error');
  expect(screen.getByText('Video Unavailable')).toBeOnTheScreen();
});

// The address comes without a scheme and has to be opened with http in front.
test("the back key walks through the browser's pages, but not from a screen above it", async () => {
  await showAnswer([
    { type: 'TRAINING_CARD', articles: [{ title: 'Zoning', url: 'pages.example/1', openInApp: true }] },
  ]);
  await press('Zoning');
  const page = screen.getByTestId('browserPage');
  expect(page.props.source).toEqual({ uri: 'http://pages.example/1' });
  // The page reports that it has somewhere to go back to; the back key depends on this.
  fireEvent(page, 'navigationStateChange', { canGoBack: true, canGoForward: false });
  // There is no back key on iOS, so no step is expected there.
  const steps = Platform.OS === 'ios' ? [] : ['back'];

  act(() => void fakeDevice.pressBack());
  expect(fakeMedia.historySteps).toEqual(steps);

  act(() => navigate('DiscoverScreen'));
  act(() => void fakeDevice.pressBack());
  // With another screen on top, a second press must leave the history of the page as it was.
  expect(fakeMedia.historySteps).toEqual(steps);
});

// The config calls the topic "Team", while the screen offers it under a longer name, and the
// questions must be found all the same.
test('a topic finds its questions under either name, and the same one can be asked twice', async () => {
  const discoverPeople = [{ title: 'Team', data: [{ text: 'Who called in?' }] }];
  await openAssistant({ config: { askDunmere: { discoverPeople, discoverQuestionsTappable: true } } });

  for (let round = 0; round < 2; round++) {
    act(() => navigate('DiscoverScreen'));
    await press('Associate info and metrics');
    fireEvent.press(screen.getByRole('button', { name: 'Who called in?' }));
    await settle();
  }

  // One request per round: asking the same question again is not taken for a duplicate.
  expect(fakeServer.requests('/converse')).toHaveLength(2);
});
