/*
 * Plays an error report through the launched app, from the announced sign-on error to the
 * dismissed thanks.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { encryptUserId } from '@velmora/logger/pseudonyms';
import { fakeDevice, fakeSignOn } from '@velmora/platform/testing';
import { launchApp, press, pressText, settle } from '../startup/testing/launchApp';

/**
 * Filters the fake device's log anew at each call, so it shows both that nothing was sent and what
 * was sent later.
 */
const reports = () => fakeDevice.logs.filter(({ message }) => message === 'SSO error while Login');

test('a report needs both ids, names the user only by pseudonym, and is thanked for', async () => {
  const app = await launchApp();
  await settle(() => fakeSignOn.announce({ action: 'ssoErrorMessage', error: 'Account locked' }));

  // The letter and the blank are dropped, leaving '100'. The user id is still missing, so the
  // press must log nothing.
  fireEvent.changeText(screen.getByLabelText('Site ID'), '1a0 0');
  await press('save-button');
  expect(screen.getByTestId('error-msg')).toBeVisible();
  expect(reports()).toEqual([]);

  fireEvent.changeText(screen.getByLabelText('User ID'), 'areyes');
  // The error goes with the typing alone, before send is pressed again.
  expect(screen.queryByTestId('error-msg')).toBeNull();
  await press('save-button');
  expect(reports()).toMatchObject([
    {
      fields: {
        siteId: '100',
        userId: encryptUserId('areyes', '100'),
        message: 'no details entered by the user',
      },
    },
  ]);

  expect(app.route()).toBe('login');
  await pressText('Got It');
  expect(screen.queryByText(/Thanks for reporting/)).toBeNull();
});
