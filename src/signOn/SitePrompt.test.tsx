/*
 * Drives the store number prompt with a faked sign-on, from the question to its two ends: a number
 * or a sign-out.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getStore, getUser } from '@velmora/global-store';
import { aUser, fakeSignOn } from '@velmora/platform/testing';
import { connectedSSO } from '@velmora/sso-connector';
import { startTexts } from '@velmora/texts';
import { SitePrompt } from './SitePrompt';

const withoutStore = aUser({ siteId: 'NOT_FOUND' });

async function ask() {
  await startTexts('en-US');
  fakeSignOn.signIn(withoutStore);
  render(<SitePrompt />);
  // Handed to the test while the question is still open and filled once it settles, so the test
  // can look at it after its own steps.
  const answers: unknown[] = [];
  await act(async () => {
    connectedSSO.promptUserForSite(withoutStore).then(
      site => answers.push(site),
      () => answers.push('withdrawn'),
    );
  });
  return answers;
}

async function enter(number: string) {
  fireEvent.changeText(screen.getByLabelText('Store number'), number);
  await act(async () => fireEvent.press(screen.getByText('Continue')));
}

test('only a store number lets the person go on, and it becomes their site', async () => {
  const answers = await ask();

  // Each is refused for its own reason: no digit at all, nothing but zeros, and characters that
  // are not digits.
  for (const nonsense of ['', '000', '1/..']) {
    await enter(nonsense);
    expect(screen.getByText('A store number has 1 to 6 digits and is not 0.')).toBeVisible();
  }
  await enter('0100');

  // The leading zero is gone, and the single entry also shows that none of the refused inputs was
  // passed on as an answer.
  expect(answers).toEqual(['100']);
  expect(getUser(getStore().getState())?.siteId).toBe('100');
  expect(screen.queryByText('Where do you work?')).toBeNull();
});

test('someone who does not know the number can sign out and hand the device on', async () => {
  const answers = await ask();

  await act(async () => fireEvent.press(screen.getByText('Sign out')));

  // Signing out rejects the open question, so whoever waits for the site is not left hanging.
  expect(answers).toEqual(['withdrawn']);
  expect(getUser(getStore().getState())).toBeNull();
  expect(screen.queryByText('Where do you work?')).toBeNull();
});
