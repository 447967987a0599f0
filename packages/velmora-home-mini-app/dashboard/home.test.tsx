/*
 * Drives the home page through a fake server, a fake device and a signed-in user, and checks what
 * a person would see. Most cases go through openHome, which mounts only the widgets under test, so
 * that no other widget's requests or texts interfere. The case of the vanished widget uses the
 * hook alone, since it needs a start that is never followed by an end. Cases that depend on the
 * date set the clock before the page opens.
 */
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { storeConfigActions } from '@velmora/global-store';
import { aUser, fakeDevice, fakeServer } from '@velmora/platform/testing';
import { renderMiniApp, signInAs } from '@velmora/ui-components/testing';
import { CelebrationListScreen } from '../celebrations/list/CelebrationListScreen';
import { HomeScreen } from './HomeScreen';
import { usePullToRefresh } from './usePullToRefresh';

const birthdayOf = (fullName: string) => ({
  homeCardData: { birthday: { titleKey: 'today', data: [{ fullName, birthDate: 'Mar 2' }] } },
});

/**
 * Puts each name in a row of its own. The user is taken out of the options and the rest is merged
 * into the home configuration: openHome(['CovidBanner'], { covidBanner }) yields a layout of one
 * row beside the covidBanner entry.
 */
const openHome = (names: string[], { user = aUser(), ...home }: Record<string, unknown> = {}, routes = {}) =>
  renderMiniApp(HomeScreen, {
    routes,
    user: user as never,
    config: { home: { layout: names.map(component => [{ component }]), ...home } },
  });

/**
 * Calls the handler on the element given to the scroll view, so no gesture is needed. The async
 * act lets the effects that follow the pull run before the test goes on.
 */
const pull = () => act(async () => screen.getByTestId('homeScroll').props.refreshControl.props.onRefresh());

// The time clock polls for as long as somebody is signed in, and would keep the test run alive.
afterEach(async () => {
  // Comes before the return to real timers, so that a poll started on fake timers is also cleared
  // on them.
  await act(async () => signInAs(null));
  jest.useRealTimers();
});

test('a pull lasts until the slowest widget has reloaded, also when that fails', async () => {
  fakeServer.answer('homescreen', birthdayOf('Priya Raman'));
  await openHome(['CelebrationCard', 'NoSuchWidget']);
  await screen.findByText('Priya Raman');
  // Does nothing until the reload is requested; from then on it is the resolver of that pending
  // reply.
  let answer = (_: unknown) => {};
  fakeServer.answer('homescreen', () => new Promise(resolve => (answer = resolve)));

  await pull();
  expect(screen.getByTestId('homeRefreshing')).toBeOnTheScreen();
  expect(screen.getByText('Priya Raman')).toBeOnTheScreen();
  // Only now may the pull end. The failure has to count as an end too, or the mark would stay
  // until the time limit.
  await act(async () => answer(fakeServer.reply(500)));

  expect(await screen.findByText('Unable to load.')).toBeOnTheScreen();
  expect(screen.queryByTestId('homeRefreshing')).toBeNull();
});

test('a pull ends at once when no widget reloads', async () => {
  // The greeting gets no refresh props, so it never reports a start and the set of running reloads
  // stays empty.
  await openHome(['GreetingRow']);

  await pull();

  expect(screen.queryByTestId('homeRefreshing')).toBeNull();
});

test('a widget that vanishes without reporting its end does not keep the pull for ever', () => {
  jest.useFakeTimers();
  const { result } = renderHook(usePullToRefresh);
  act(() => {
    result.current.onRefresh();
    // Has to be in the same act as the pull. The start is then in the set before the hook's effect
    // looks at it; with an empty set the pull would end at once.
    result.current.widgetProps.onRefreshStart('gone');
  });
  expect(result.current.refreshing).toBe(true);

  act(() => jest.advanceTimersByTime(30_000));

  // No time is shown after a forced end, because nothing confirmed that it had reloaded.
  expect(result.current).toMatchObject({ refreshing: false, lastUpdated: undefined });
});

test('the next person gets the celebrations of their own store, asked for with escaped values', async () => {
  // The store number in each key ties a name to the request for that one store.
  fakeServer.answer('storeNbr=100', birthdayOf('Priya Raman'));
  fakeServer.answer('storeNbr=6094', birthdayOf('Tom Walsh'));
  await openHome(['CelebrationCard']);
  await screen.findByText('Priya Raman');

  const next = {
    userId: 'next',
    domain: 'Distribution Center',
    workingSite: '6094',
    fullyQualifiedUserID: 'a&b=c',
  };
  await act(async () => signInAs(aUser(next)));

  expect(await screen.findByText('Tom Walsh')).toBeOnTheScreen();
  expect(screen.queryByText('Priya Raman')).toBeNull();
  // Unescaped, the "&" would end the value at "a" and begin a second parameter named b.
  expect(fakeServer.requests('storeNbr=6094')[0]?.url).toContain('userId=a%26b%3Dc');
});

test('celebrations of a kind that has no text show their people, and no text keys', async () => {
  const birthdayList = [{ fullName: 'Priya Raman', birthDate: 'Mar 2', chatStatus: null }];
  // Three ways to lack a usable duration: a unit of "decade", a null amount, and neither field.
  const anniversaryList = [
    { fullName: 'Tom Walsh', timeFrame: 1, timeUnit: 'decade' },
    { fullName: 'Ana Reyes', timeFrame: null, timeUnit: 'year' },
    { fullName: 'Mei Chen' },
  ];
  const homeCardData = {
    birthday: { titleKey: 'next week', data: birthdayList },
    anniversary: { data: anniversaryList },
    canDrillDown: true,
    additionalFooterKey: 'moreInStore',
  };
  // Catches what leaks out when a text is missing: dotted or underscored keys, printed null,
  // undefined or NaN, invalid dates, and the stray spaces or "+ " left around an empty part.
  const oddTexts = /\w\.\w|_|null|undefined|NaN|Invalid|^\s|\s$|\+ /;
  fakeServer.answer('homescreen', {
    homeCardData,
    birthday: { hasData: true, birthdayList },
    anniversary: { hasData: true, anniversaryList },
  });
  await openHome(['CelebrationCard'], {}, { AnniversaryListScreen: CelebrationListScreen });

  for (const text of ['Birthdays', 'Priya Raman', 'Anniversaries', 'Mei Chen', 'view more details'])
    expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(screen.queryAllByText(oddTexts)).toEqual([]);

  fireEvent.press(screen.getByText('view more details'));
  await screen.findByText('Celebrate your teammates!');
  // The tab that is not in front counts as hidden, and queries would skip it without this option.
  const inBothTabs = { includeHiddenElements: true };
  expect(screen.getAllByText('Tom Walsh', inBothTabs)).toHaveLength(2);
  expect(screen.queryAllByText(oddTexts, inBothTabs)).toEqual([]);
});

test('on a home tab left open overnight, the celebrations are those of the new day', async () => {
  jest.useFakeTimers({ now: Date.parse('2027-03-02T23:00-06:00'), advanceTimers: true });
  fakeServer.answer('homescreen', birthdayOf('Priya Raman'));
  const { store } = await openHome(['CelebrationCard']);
  await screen.findByText('Priya Raman');

  fakeServer.answer('homescreen', birthdayOf('Tom Walsh'));
  jest.setSystemTime(Date.parse('2027-03-03T07:00-06:00'));
  // The passing of time alone does not run the selectors again; an action does, and getToday then
  // gives March 3.
  await act(async () => void store.dispatch({ type: 'core/NAVIGATE_HOME' }));

  expect(await screen.findByText('Tom Walsh')).toBeOnTheScreen();
});

test.each([
  [true, 'Happy birthday, Ana!'],
  [false, 'Hey there, Ana!'],
])(
  'with greetings %s, a birthday that is also an anniversary reads "%s"',
  async (showHeaderGreetings, text) => {
    jest.useFakeTimers({ now: Date.parse('2027-03-02T12:00-06:00'), advanceTimers: true });
    // Born and hired on March 2, so both rules hold on the day set above. The hire date is in the
    // compact form, which the selector rewrites with dashes.
    const user = aUser({ dateOfBirth: '1990-03-02', hireDate: '20200302' });

    await openHome(['GreetingRow'], { user, showHeaderGreetings });

    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(screen.getByText('Today is Tuesday, March 2')).toBeOnTheScreen();
  },
);

// It is never the same day in both, so at least one of them is not on the device's.
test.each([
  ['Pacific/Kiritimati', 'Saturday, March 6', 'Week 6'],
  ['Pacific/Pago_Pago', 'Thursday, March 4', 'Week 5'],
])('on any device the greeting has the date of a store in %s', async (timeZoneId, date, week) => {
  // At this moment it is 00:30 on March 6 in Kiritimati (UTC+14) and 23:30 on March 4 in Pago Pago
  // (UTC-11). Retail weeks start on Saturday, so March 6 opens week 6 while March 4 is still in
  // week 5.
  jest.useFakeTimers({ now: Date.parse('2027-03-05T10:30Z'), advanceTimers: true });
  await openHome(['GreetingRow']);

  act(() => void storeConfigActions.storeConfigSuccess({ timeZone: { timeZoneId } }));

  expect(screen.getByText(`Today is ${date}`)).toBeOnTheScreen();
  expect(screen.getByText(week)).toBeOnTheScreen();
});

test('the banner opens the configured page', async () => {
  await openHome(['CovidBanner'], { covidBanner: { url: 'https://portal.example/vaccines' } });

  fireEvent.press(screen.getByText('COVID-19 updates and vaccine info'));

  // The press handler reaches openURL before its first pause, so there is nothing to wait for.
  expect(fakeDevice.openedUrls).toEqual(['https://portal.example/vaccines']);
});
