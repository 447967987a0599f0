/*
 * Drives the whole mini app against a fake server and a fake device, from the configuration
 * request to the text on the screen. Most tests serve a layout, open the screen, wait for a card
 * or headline and then look at the requests sent or the texts stored. They cover how answers are
 * displayed, the fallbacks when services fail, when figures reload, and that one user's data does
 * not reach the next.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getStore, ssoActions } from '@velmora/global-store';
import { aUser, fakeDevice, fakeServer } from '@velmora/platform/testing';
import { renderMiniApp, type Situation, signInAs } from '@velmora/ui-components/testing';
import { MetricsHomeScreen } from '..';
import './MetricsWidget';

/**
 * Salaried, so the widget shows whatever the clock status is.
 */
const manager = aUser({ employeeType: 'S' });
const CONFIG = '/config/employeeStatus/';

/**
 * Gives each card a row of its own under the headline. A title that is no text key appears
 * literally, which later tests use to recognize whose layout they see.
 */
const layoutOf = (title: string, ...cards: string[]) => [
  [{ component: 'headline', metaData: { title } }],
  ...cards.map(component => [{ component }]),
];

function serveLayout(...cards: string[]) {
  fakeServer.answer(CONFIG, {
    layoutObject: layoutOf('sectionTitle.store', ...cards),
    departmentNumbers: [3, 9],
  });
}

/**
 * The situation is spread last, so a test can put another user in the manager's place.
 */
const open = (situation: Situation = {}) => renderMiniApp(MetricsHomeScreen, { user: manager, ...situation });
const comeHome = () => act(async () => void getStore().dispatch({ type: 'core/NAVIGATE_HOME' }));
/**
 * Joins all stored values, so that tests can search them without knowing the storage keys.
 */
const storedTexts = () => [...fakeDevice.storage.values()].join();

// Each row has a card, the body served for it and the text expected. Among them are missing
// figures shown as N/A, rounding such as 84321 to $84.3k and 41.6 to 42s, and bodies of the wrong
// shape, which must end in the card's error text.
test.each([
  ['salesCard', { totalSales: 0 }, /Today's sales\$0\.0.*N\/A TY vs\. LY/],
  ['posSalesCard', { totalSales: 84_321, TYvsLY: 3.46 }, /POS sales\$84\.3k.*3\.5% TY/],
  ['preSubCard', { totalPreSub: 97.36, TWvsLW: -1 }, /WTD pre-sub97\.4%.*1\.0% TW vs\. LW/],
  ['bqmCard', { totalBQM: 1500, numItems: 0.4 }, /Today's BQM\$1\.5k$/],
  ['averageResponseTimeCard', { responseTime: 41.6, isLookingGood: false }, /42sNeeds work/],
  ['zoshAndOvertimeCard', { zosh: 0, overtime: 12.5 }, /0\.00ZOSH12\.50OT hours/],
  ['fppDeliCard', { completedProduceItems: 2.5, totalProduceItems: 10, shift: 'AM' }, /AM Deli3\/10Produce/],
  [
    'customerExperienceCard',
    { customerExperienceMetrics: { fiveStarScore: 4.5, combinedJXTPercentage: 92.46 } },
    /4\.50.*92\.5%To goal/,
  ],
  ['truckFreightCard', [], /No freight scheduled today/],
  ['truckFreightCard', [{}], /N\/AN\/AN\/ATotal casesArriving: N\/A/],
  ['truckFreightCard', { not: 'a list' }, /Unable to load\./],
  ['zraCard', { totalValueOfItems: 'plenty' }, /ZRA top items on watchUnable to load\./],
  ['vantraCard', { total: 40 }, /VantraUnable to load\./],
])('%s shows the answer %j', async (card, answer, expected) => {
  serveLayout(card);
  fakeServer.answer('/summary/', answer);

  await open();

  await waitFor(() => expect(screen.getByTestId('layoutConfig')).toHaveTextContent(expected));
});

// With almost no storage the configuration can hardly be kept, yet the served layout must appear.
test.each([1, 0])('a device with room for %i characters shows the served cards, too', async space => {
  fakeDevice.storageSpace = space;
  serveLayout('bqmCard');
  fakeServer.answer('/summary/', { totalBQM: 1500 });

  await open();

  const cards = await screen.findByTestId('layoutConfig');
  // The anchored pattern allows no other dollar amount before the BQM figure and nothing after it,
  // so a hardcoded layout with its sales card would not pass.
  await waitFor(() => expect(cards).toHaveTextContent(/^[^$]*Today's BQM\$1\.5k$/));
});

// Neither status is '1', the only one that counts as clocked in for an hourly user.
test.each(['2', '9'])(
  'an hourly associate with the clock status %s sees and asks for no figures',
  async clockStatus => {
    serveLayout('salesCard');

    await open({ user: aUser(), clockStatus });

    // Waiting for the stored layout shows that the configuration did arrive. Only then does the
    // absence of the grid and of requests mean anything.
    await waitFor(() => expect(storedTexts()).toContain('salesCard'));
    expect(screen.queryByTestId('layoutConfig')).toBeNull();
    expect(fakeServer.requests('/summary/')).toEqual([]);
  },
);

// The second name has characters outside Latin-1, so its header has to be read as UTF-8.
test.each([
  ['José', 'latin1'],
  ['Łucja 陈', 'utf8'],
] as const)(
  'the requests of %s carry the user in %s, the range and the departments',
  async (displayName, encoding) => {
    serveLayout('salesCard');
    fakeServer.answer('/summary/', { totalSales: 1500 });

    await open({ user: aUser({ employeeType: 'S', displayName, memberOf: ['secret'] }) });
    await screen.findByText('$1.5k');

    const [request] = fakeServer.requests('/summary/');
    const sent = JSON.parse(Buffer.from(request?.headers['x-user-info'] ?? '', 'base64').toString(encoding));
    // 'tdy' is the built-in range for sales, and %2C is the encoded comma between departments 3
    // and 9.
    expect(request?.url).toMatch(
      /sales\/summary\/countries\/US\/stores\/100\?timeRange=tdy&departmentNumbers=3%2C9$/,
    );
    // The group memberships of the user must not be in the header.
    expect([sent.displayName, sent.memberOf]).toEqual([displayName, undefined]);
  },
);

// The first four cases end in the hardcoded salaried layout, whose title reads "Store metrics".
// The last has its layout as JSON text and must be parsed, with the team name put into the title.
test.each([
  ['the service fails', fakeServer.reply(500), 'Store metrics'],
  ['it answers with nothing', {}, 'Store metrics'],
  ['its layout is no list', { layoutObject: { rows: 3 } }, 'Store metrics'],
  ['its layout is broken', { layoutObject: '[[{' }, 'Store metrics'],
  [
    'it names a team, in JSON text',
    { layoutObject: JSON.stringify(layoutOf('sectionTitle.gmTeamMetrics')), departmentTeam: 'home' },
    'Home metrics',
  ],
])('a manager has a headline when %s', async (_, answer, headline) => {
  fakeServer.answer(CONFIG, answer);

  await open();

  expect(await screen.findByText(headline)).toBeOnTheScreen();
});

test('a stored layout and a stale figure stand in for services that fail', async () => {
  serveLayout('ntcCard');
  fakeServer.answer('/summary/', { numOpenLetters: 7 });
  await open();
  await screen.findByText('7');

  fakeServer.fail(CONFIG, 'unreachable');
  fakeServer.fail('/summary/', 503);
  await comeHome();

  // The 7 is on the screen since the first load, so the test waits for the second request before
  // it looks again.
  await waitFor(() => expect(fakeServer.requests('/summary/')).toHaveLength(2));
  expect(await screen.findByText('7')).toBeOnTheScreen();
  // The hardcoded salaried layout has a sales card. No sales request means that the stored layout
  // was used.
  expect(fakeServer.requests('/sales/')).toEqual([]);
});

test('figures load again after a stay in the background, but not after a system dialog', async () => {
  serveLayout('ntcCard');
  fakeServer.answer('/summary/', { numOpenLetters: 7 });
  await open();
  await screen.findByText('7');
  const returnFrom = async (state: 'inactive' | 'background') => {
    await act(async () => fakeDevice.moveTo(state));
    await act(async () => fakeDevice.moveTo('active'));
  };
  // The changed answer tells a reload from the figure that is already shown.
  fakeServer.answer('/summary/', { numOpenLetters: 8 });

  await returnFrom('inactive');
  // The widget fetches the configuration on its return, so a count of one shows that the inactive
  // state set nothing off.
  expect(fakeServer.requests(CONFIG)).toHaveLength(1);
  await returnFrom('background');

  expect(await screen.findByText('8')).toBeOnTheScreen();
});

// No figures are served at first, so both cards fail and the common message appears.
test('when every card fails, one message takes their place until it is tried again', async () => {
  serveLayout('ntcCard', 'salesCard');
  await open();
  await screen.findByText('Unable to load Store metrics data.');

  // Now one of the two cards can succeed. After the retry that one shows its figure and the other
  // its own error, since no longer all are failing.
  fakeServer.answer('notes-to-the-chair', { numOpenLetters: 7 });
  fireEvent.press(screen.getByText('Retry'));

  fireEvent.press(await screen.findByText('7'));
  expect(await screen.findByTestId('salesErrorCard')).toBeOnTheScreen();
  expect(fakeDevice.telemetry).toContainEqual(expect.objectContaining({ name: 'ntc_touched' }));
});

test('a configuration that comes after its owner has left is not kept, and the next person’s is fetched', async () => {
  // Keeps the resolve function of the pending answer, so that the test decides when the first
  // user's configuration arrives.
  let answerLate = (_: unknown) => {};
  fakeServer.answer(CONFIG, () => new Promise(resolve => (answerLate = resolve)));
  await open();
  await waitFor(() => expect(fakeServer.requests(CONFIG)).toHaveLength(1));

  // Replaces the pending answer for later requests. With no cards named, the next person's layout
  // is the headline alone.
  serveLayout();
  await act(async () => signInAs(aUser({ userId: 'next', employeeType: 'S' })));
  await screen.findByText('Store metrics');
  // The first user's request ends only after the second user's page is complete.
  await act(async () => answerLate({ layoutObject: layoutOf('Of the first') }));

  expect(storedTexts()).not.toContain('Of the first');
});

test('a sign-out by itself leaves no store figures on the device', async () => {
  serveLayout('ntcCard');
  fakeServer.answer('/summary/', { numOpenLetters: 7 });
  await open();
  await screen.findByText('7');
  // The figure has to be in storage first, or the check after the sign-out would pass without
  // anything being removed.
  await waitFor(() => expect(storedTexts()).toContain('numOpenLetters'));

  // Nobody signs in afterwards, so the sign-out alone must cause the clearing.
  await act(async () => void ssoActions.signOutSuccess());

  await waitFor(() => expect(storedTexts()).not.toMatch(/numOpenLetters|ntcCard/));
});

test('what someone left whose sign-out was never heard is not shown', async () => {
  fakeServer.answer(CONFIG, { layoutObject: layoutOf('Theirs') });
  await open({ user: aUser({ userId: 'former', employeeType: 'S' }) });
  await waitFor(() => expect(storedTexts()).toContain('Theirs'));
  // Leaves without any sign-out action, so the former user's layout is still stored when the
  // manager opens the app.
  screen.unmount();
  fakeServer.fail(CONFIG);

  await open();

  expect(await screen.findByText('Store metrics')).toBeOnTheScreen();
  // Besides not being shown, the former user's record has to be gone from the storage.
  expect(storedTexts()).not.toContain('Theirs');
});
