/*
 * Checks that a route laid over the main stack does not count as leaving the screen, while a move
 * within the stack does. The test stack needs a screen named `Feedback`, because `rememberScreen`
 * finds the main stack by it.
 */
import { act } from '@testing-library/react-native';
import { createStack, navigateByName } from '@velmora/shared-navigation';
import { renderMiniApp } from '@velmora/ui-components/testing';
import { rememberScreen } from './rememberScreen';

const Main = createStack();
const Nothing = () => null;

const MainStack = () => (
  <Main.Navigator>
    <Main.Screen name="home" component={Nothing} />
    <Main.Screen name="Feedback" component={Nothing} />
    <Main.Screen name="TimeClock" component={Nothing} />
  </Main.Navigator>
);

test.each([
  ['the PIN prompt above the main stack', true, 'PinPrompt'],
  ['another screen of the main stack', false, 'TimeClock'],
])('%s leaves the user where they were: %s', async (_, isStillThere, route) => {
  await renderMiniApp(MainStack, { routes: { PinPrompt: Nothing } });
  // Must come before the navigation, as it records the screen focused at this moment.
  const isStillHere = rememberScreen();

  await act(async () => navigateByName(route));

  expect(isStillHere()).toBe(isStillThere);
});
