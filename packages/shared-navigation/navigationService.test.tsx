import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { createStack, dispatch, navContainerProps, navigateByName, setScreenChangeHandler } from '.';

const { Navigator, Screen } = createStack<Record<'first' | 'second' | 'third', undefined>>();
const Blank = () => null;
const openRoutes = () => navContainerProps.ref.getRootState()?.routes.map(({ name }) => name);

test('early calls wait for the container, resets last; an open route is returned to, not opened twice', () => {
  jest.useFakeTimers();
  const onScreenChange = jest.fn();
  setScreenChangeHandler(onScreenChange);
  dispatch(CommonActions.reset({ routes: [{ name: 'third' }] }));
  navigateByName('second');

  render(
    <NavigationContainer {...navContainerProps}>
      <Navigator>
        <Screen name="first" component={Blank} />
        <Screen name="second" component={Blank} />
        <Screen name="third" component={Blank} />
      </Navigator>
    </NavigationContainer>,
  );
  act(() => jest.runAllTimers());
  expect(openRoutes()).toEqual(['third']);
  expect(onScreenChange.mock.calls).toEqual([['first'], ['third', 'first']]);

  act(() => navigateByName('second'));
  act(() => navigateByName('third'));
  act(() => jest.runAllTimers());
  expect(openRoutes()).toEqual(['third']);
  jest.useRealTimers();
});
