/*
 * Opens the alert in the launched app, without and with a button text, and checks that pressing
 * the button leads back to the login.
 */
import { screen } from '@testing-library/react-native';
import { launchApp, pressText, settle } from '../startup/testing/launchApp';

test.each([
  [undefined, 'Got it'],
  ['Understood', 'Understood'],
])('an alert with the button text %s is closed by "%s"', async (buttonText, label) => {
  const app = await launchApp();
  await settle(() => app.navigate('Core.AlertModal', { title: 'Locked', message: 'Ask us.', buttonText }));
  expect(screen.getByText('Ask us.')).toBeVisible();

  await pressText(label);

  expect(app.route()).toBe('login');
});
