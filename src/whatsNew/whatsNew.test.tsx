/*
 * Runs the news check from sign-in to completion against the global store, with the modal, the
 * page and the restrictions screen mounted in a test navigator. The sagas are registered once,
 * while each test starts with fake timers, a cleared completion mock and freshly published news.
 * That mock stands for whatever waits on the check, so a count of zero means the sign-in is still
 * held up.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import {
  addSagas,
  appConfigActions,
  getStore,
  StartupActionCreators,
  StoreProvider,
  ssoActions,
} from '@velmora/global-store';
import { takeEvery } from '@velmora/global-store/effects';
import { aUser, fakeDevice } from '@velmora/platform/testing';
import { createStack, navContainerProps, navigate } from '@velmora/shared-navigation';
import { initWhatsNew, WhastNewActionCreators, type WhatsNewRoutes } from '.';
import * as lazyScreens from './lazyScreens';
import { FeatureRestrictionsScreen, WhatsNewModal, WhatsNewScreen } from './screens';
import type { WhatsNewContent } from './whatsNewContent';

const Stack = createStack<WhatsNewRoutes & { home: undefined }>();
const Home = () => null;

const completed = jest.fn();

const news: WhatsNewContent = {
  whatsNew: [{ title: { 'en-US': 'Clock in anywhere' }, image: 'NoSuchPicture' }],
  restrictions: [{ title: 'Time clock', list: ['Be at your store'] }],
};

/**
 * Passing false leaves out just the modal's route, so the root state's routeNames lack it and the
 * saga has to wait. navContainerProps carries the ref through which the sagas navigate.
 */
const app = (hasMainStack = true) => (
  <StoreProvider store={getStore()}>
    <NavigationContainer {...navContainerProps}>
      <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
        <Stack.Screen name="home" component={Home} />
        {hasMainStack && <Stack.Screen name="WhatsNewModal" component={WhatsNewModal} />}
        <Stack.Screen name="WhatsNew" component={WhatsNewScreen} />
        <Stack.Screen name="FeatureRestrictions" component={FeatureRestrictionsScreen} />
      </Stack.Navigator>
    </NavigationContainer>
  </StoreProvider>
);

async function happen(event: () => unknown) {
  await act(async () => void event());
  // The saga crosses promises, a lazy import and a zero delay. Without moving the fake clock, that
  // delay would stay pending and the modal would not open.
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

const publish = (whatsNew: Record<string, WhatsNewContent>) =>
  appConfigActions.appConfigFetchSuccess({ core: { whatsNew } });

const signIn = (user = aUser()) =>
  happen(() => {
    // The user has to be in the store before the check starts, because the saga builds its storage
    // key from the selected user id.
    ssoActions.signInSuccess(user);
    getStore().dispatch(WhastNewActionCreators.checkWhatsNew());
  });

beforeAll(() => {
  initWhatsNew();
  addSagas(function* () {
    yield* takeEvery(WhastNewActionCreators.checkWhatsNewComplete, () => completed());
  });
});

beforeEach(() => {
  jest.useFakeTimers();
  completed.mockClear();
  // Ranges are tried in key order: '<1.0.0' does not fit, 'no range' cannot be parsed and counts
  // as no match, '>=1.0.0' fits, and the empty content under '*' is not reached.
  publish({ '<1.0.0': { whatsNew: [{ title: 'Old news' }] }, 'no range': {}, '>=1.0.0': news, '*': {} });
});
afterEach(() => jest.useRealTimers());

test.each([5_000_000, 0])(
  'with room for %i characters the news hold up the next step until they are closed',
  async space => {
    fakeDevice.storageSpace = space;
    render(app());
    await signIn();
    expect(completed).not.toHaveBeenCalled();

    await happen(() => fireEvent.press(screen.getByText('Got it')));
    expect(completed).toHaveBeenCalledTimes(1);
  },
);

test('each user sees the news of this version once', async () => {
  render(app());
  await signIn();
  expect(screen.getByText('Clock in anywhere')).toBeOnTheScreen();
  expect(completed).not.toHaveBeenCalled();

  await happen(() => fireEvent.press(screen.getByText('Got it')));
  await signIn();
  expect(screen.queryByText('Clock in anywhere')).toBeNull();
  // One completion came from closing the modal, the other from the second check, which found the
  // stored key and ended without news.
  expect(completed).toHaveBeenCalledTimes(2);

  await signIn(aUser({ userId: 'ben' }));
  expect(screen.getByText('Clock in anywhere')).toBeOnTheScreen();
});

test('the news waits for a main stack that loads late, and does not count as seen before', async () => {
  render(app(false));
  await signIn();
  // The saga writes the key after navigating, so nothing may be stored while it still waits for
  // the route.
  expect(fakeDevice.storage.size).toBe(0);

  screen.rerender(app());
  await happen(() => getStore().dispatch(StartupActionCreators.miniAppNavStackLoaded()));
  expect(screen.getByText('Clock in anywhere')).toBeOnTheScreen();
});

test('news that cannot be loaded end the sign-in, and come at the next one', async () => {
  // The saga reads load from this same object when it runs, so the spy reaches it. The rejection
  // comes before the key is written, which leaves the news unseen for the second sign-in.
  jest.spyOn(lazyScreens.WhatsNewModal, 'load').mockRejectedValueOnce(new Error('Offline'));
  render(app());
  await signIn();
  expect(completed).toHaveBeenCalledTimes(1);

  await signIn();
  expect(screen.getByText('Clock in anywhere')).toBeOnTheScreen();
});

test.each([
  ['there is only what comes next', { '*': { whatsNew: [], whatsNext: ['Schedules'] } }, aUser()],
  ['no range fits', { '2.x': news }, aUser()],
  ['the user is a candidate', { '*': news }, aUser({ userType: 'PRE_HIRE' })],
])('the sign-in ends at once when %s', async (_, whatsNew, user) => {
  publish(whatsNew);
  render(app());
  await signIn(user);

  expect(screen.queryByText('Got it')).toBeNull();
  expect(completed).toHaveBeenCalledTimes(1);
});

test('empty entries in the news are passed over', async () => {
  // JSON.parse returns any, which lets through the null entries and the section without data that
  // the content types rule out.
  const sections = '[null, {}, { "title": "Clocking", "data": [null, { "title": "Clock in anywhere" }] }]';
  publish({ '*': { version: '2', whatsNew: JSON.parse(sections), restrictions: JSON.parse('[null]') } });
  render(app());
  await signIn();
  expect(screen.getByText('Clock in anywhere')).toBeOnTheScreen();

  await happen(() => fireEvent.press(screen.getByTestId('ViewRestrictionsBtn')));
  expect(screen.queryByText('Clock in anywhere')).toBeNull();
});

test('"View restrictions" closes the news and opens the restrictions', async () => {
  render(app());
  await signIn();
  await happen(() => fireEvent.press(screen.getByTestId('ViewRestrictionsBtn')));

  expect(screen.getByText('Be at your store')).toBeOnTheScreen();
  // A screen covered by another is hidden from ordinary queries. Including hidden elements shows
  // that the modal left the stack instead of lying underneath.
  expect(screen.queryByText('Got it', { includeHiddenElements: true })).toBeNull();
  expect(completed).toHaveBeenCalledTimes(1);
});

test('the page shows sections under their own titles, and "Not found" without news', async () => {
  publish({ '*': { version: '2', whatsNew: [], whatsNext: [{ title: 'In spring', data: ['Schedules'] }] } });
  render(app());
  await happen(() => navigate('WhatsNew'));

  for (const text of ['Not found', 'In spring', 'Schedules'])
    expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.queryByText("What's next")).toBeNull();
});
