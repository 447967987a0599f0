import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import {
  createStack,
  dispatch,
  goBack,
  navContainerProps,
  navigateByName,
  setScreenChangeHandler,
  tellElsewhere,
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

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('early calls wait for the container, resets last; an open route is returned to, not opened twice', () => {
  const onScreenChange = jest.fn();
  setScreenChangeHandler(onScreenChange);
  dispatch(CommonActions.reset({ routes: [{ name: 'third' }] }));
  navigateByName('second');

  render(<App />);
  act(() => jest.runAllTimers());
  expect(openRoutes()).toEqual(['third']);
  expect(onScreenChange.mock.calls).toEqual([['first'], ['third', 'first']]);

  act(() => navigateByName('second'));
  act(() => navigateByName('third'));
  act(() => jest.runAllTimers());
  expect(openRoutes()).toEqual(['third']);
});

const goOn = () => act(() => navigateByName('second'));
const wait = (ms: number) => () => act(() => jest.advanceTimersByTime(ms));

test.each([
  ['stays, is told by the screen', [], [], undefined],
  ['has gone on, is told elsewhere', [goOn], [], 'not saved'],
  ['goes on at once, is told elsewhere', [], [wait(300), goOn], 'not saved'],
  ['has read it before they go on, is not told again', [], [wait(3000), goOn], undefined],
  ['is back on the screen, is told there', [goOn, () => act(goBack)], [], undefined],
])('of a failure, whoever %s', async (_, before, after, expected) => {
  render(<App />);
  act(() => jest.runAllTimers());
  const tell = tellElsewhere('not saved');

  for (const step of before) step();
  const told = tell();
  for (const step of after) step();
  wait(3000)();

  expect(await told).toBe(expected);
});

test('a route that shows the failure too counts as the screen', async () => {
  render(<App />);
  act(() => jest.runAllTimers());
  const tell = tellElsewhere('not saved', { shownToo: 'second' });
  goOn();
  const told = tell();
  wait(3000)();
  expect(await told).toBeUndefined();
});
