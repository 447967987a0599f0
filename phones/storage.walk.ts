/*
 * Fills the storage before anybody signs in, then opens the schedule and reads a message twice.
 */
import { people, test } from './support';

test('somebody works on a handheld whose storage others have filled', async ({ gateway, phone }) => {
  gateway.clock.set('2027-03-12T09:00:00-06:00');
  await phone.sees('retryButton');
  // The value has 6,291,356 characters, 100 fewer than 6 MiB, and is written before the app stores
  // anything for the sign-in.
  phone.run(
    'nativeModuleProxy.RNCAsyncStorage.multiSet([["others", "x".repeat(6 * 1024 * 1024 - 100)]], () => {})',
  );

  await phone.signIn(people.hourly);
  await phone.press('ViewScheduleButton');
  await phone.sees('9:00am – 5:00pm');
  await phone.goBack();
  await phone.press('Inbox');
  await phone.press('Team meeting on Friday');
  await phone.press('Home');
  await phone.press('Inbox');
  await phone.sees('Team meeting on Friday');
});
