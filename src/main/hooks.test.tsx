/*
 * Checks that `useIsFocusedWithInteractions` tells of a change of focus late, both when it comes
 * and when it goes. `Heavy` shows the hook's answer as text, and fake timers let the test look
 * before and after the idle step.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { createStack, navContainerProps, navigateByName } from '@velmora/shared-navigation';
import { Text } from 'react-native';
import { useIsFocusedWithInteractions } from './hooks';

const Stack = createStack<{ heavy: undefined; other: undefined }>();

const Heavy = () => <Text>{useIsFocusedWithInteractions(false) ? 'running' : 'resting'}</Text>;
const Other = () => null;

/**
 * Once `other` lies on top, the first screen counts as hidden, yet its text must still be found.
 */
const shown = () => screen.getByText(/running|resting/, { includeHiddenElements: true });
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a screen learns of its focus, and of losing it, only after the work in hand', async () => {
  render(
    <NavigationContainer {...navContainerProps}>
      <Stack.Navigator>
        <Stack.Screen name="heavy" component={Heavy} />
        <Stack.Screen name="other" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(shown()).toHaveTextContent('resting');
  await settle();
  expect(shown()).toHaveTextContent('running');

  act(() => navigateByName('other'));
  // The focus has already gone, but the hook keeps its old answer until time passes.
  expect(shown()).toHaveTextContent('running');
  await settle();
  expect(shown()).toHaveTextContent('resting');
});
