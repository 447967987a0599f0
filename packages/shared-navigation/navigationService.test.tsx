/*
 * Exercises the navigation service against a mounted container with three blank screens, covering
 * calls made too early, returning to open routes and remembered screens.
 */
import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import {
  createStack,
  dispatch,
  navContainerProps,
  navigateByName,
  rememberScreen,
  setScreenChangeHandler,
} from '.';

const { Navigator, Screen } = createStack<Record<'first' | 'second' | 'third', undefined>>();
const Blank = () => null;
const openRoutes = () => navContainerProps.ref.getRootState()?.routes.map(({ name }) => name);

const App = () => (
  <NavigationContainer {...navContainerProps}>
    <Navigator>
      <Screen name="first" component={Blank} />
      <Screen name="second" component={Blank} />
      <Screen name="third" component={Blank} />
    </Navigator>
  </NavigationContainer>
);

// The service replays early calls from timeouts, so they run only when a test advances the timers.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('early calls wait for the container, resets last; an open route is returned to, not opened twice', () => {
  const onScreenChange = jest.fn();
  setScreenChangeHandler(onScreenChange);
  // Asked for first but replayed after the navigation, because actions come later than
  // navigations. In call order, 'second' would end up on top of 'third'.
  dispatch(CommonActions.reset({ routes: [{ name: 'third' }] }));
  navigateByName('second');

  render(<App />);
  act(() => jest.runAllTimers());
  expect(openRoutes()).toEqual(['third']);
  // Both replays happen within one act, so the handler hears of 'third' directly after 'first'.
  expect(onScreenChange.mock.calls).toEqual([['first'], ['third', 'first']]);

  act(() => navigateByName('second'));
  act(() => navigateByName('third'));
  act(() => jest.runAllTimers());
  expect(openRoutes()).toEqual(['third']);
});

test('a screen is remembered by itself, and another one by its route', () => {
  render(<App />);
  act(() => jest.runAllTimers());
  const isFirst = rememberScreen();
  const isFirstOrThird = rememberScreen('third');
  const areOnShow = () => [isFirst(), isFirstOrThird()];
  expect(areOnShow()).toEqual([true, true]);

  act(() => navigateByName('second'));
  expect(areOnShow()).toEqual([false, false]);
  act(() => navigateByName('third'));
  expect(areOnShow()).toEqual([false, true]);
  // Going back keeps the first screen's key, which isFirst compares; a newly opened copy would
  // have another key and give false.
  act(() => navigateByName('first'));
  expect(areOnShow()).toEqual([true, true]);
});
