/*
 * Renders the whole mini app with a made-up user and site, then checks what stands on the screen
 * and what reached the fake device. Between them the tests cover the site card, viewing as another
 * user, missing data, the copy confirmation and the schedule shortcut. Each test must leave nobody
 * signed in and the real timers in place, which the hook after it sees to.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ssoActions } from '@velmora/global-store';
import { aUser, fakeDevice } from '@velmora/platform/testing';
import { answerFlags, aScheduledUser } from '@velmora/schedule-mini-app/testing';
import { renderMiniApp, signInAs } from '@velmora/ui-components/testing';
import { Platform } from 'react-native';
import { MeMiniApp } from '..';

const address = { addressLine1: '12 NORTH MAIN ST', city: 'SPRINGFIELD', state: 'MO', postalCode: '65801' };

// The time clock polls for as long as somebody is signed in, and would keep the test run alive.
afterEach(async () => {
  await act(async () => signInAs(null));
  jest.useRealTimers();
});

test('the store shows with its address, and its first phone can be dialled', async () => {
  // The first contact has no phones, so the number must be found in the second.
  const contacts = [{ phones: [] }, { phones: [{ number: '4175550100' }] }];
  // This domain makes the working site count as the user's site.
  const user = aUser({ domain: 'DC', workingSite: '6094' });
  await renderMiniApp(MeMiniApp, { user, site: { location: { address }, contacts } });

  fireEvent.press(screen.getByText('(417) 555-0100'));

  expect(screen.getByText('Store 6094')).toBeOnTheScreen();
  expect(screen.getByText('12 North Main St\nSpringfield, MO 65801')).toBeOnTheScreen();
  // The link carries the number as it is formatted on the screen.
  expect(fakeDevice.openedUrls).toEqual([`${Platform.OS === 'ios' ? 'telprompt' : 'tel'}:(417) 555-0100`]);
});

test('the address of the own store does not stand under that of somebody whom one views the app as', async () => {
  await renderMiniApp(MeMiniApp, { site: { location: { address } } });
  expect(screen.getByText(/12 North Main St/)).toBeOnTheScreen();

  // The viewed user's site differs from that of the person signed in, so the known address no
  // longer applies.
  await act(async () => void ssoActions.startImpersonation(aUser({ userId: 'viewed', siteId: '6094' })));

  expect(screen.getByText('Store 6094')).toBeOnTheScreen();
  expect(screen.queryByText(/12 North Main St/)).toBeNull();
});

test('what the directory does not know is said so, and the sign-out does not crash the tab', async () => {
  // None of these values is valid, so the role and the hire date both read "Not available" and the
  // site reads "N/A".
  const user = aUser({ siteId: 'NOT_FOUND', title: 'NOT_FOUND', hireDate: 'NOT_FOUND' });
  // A missing city is enough to drop the whole address, street included.
  await renderMiniApp(MeMiniApp, { user, site: { location: { address: { ...address, city: undefined } } } });

  expect(screen.getAllByText('Not available')).toHaveLength(2);
  expect(screen.getByText('Store N/A')).toBeOnTheScreen();
  expect(screen.queryByText(/North Main/)).toBeNull();

  await act(async () => signInAs(null));
  expect(screen.queryByText('Ana Reyes')).toBeNull();
});

test('copying again does not prolong the confirmation', async () => {
  await renderMiniApp(MeMiniApp);
  // Switched on only after the render, so that the render itself runs on real time.
  jest.useFakeTimers();
  const copy = () => act(async () => fireEvent.press(screen.getByText('Copy')));

  await copy();
  act(() => jest.advanceTimersByTime(2000));
  await copy();
  expect(screen.getByText('QIN number copied')).toBeOnTheScreen();
  // This makes 3000 since the first copy but only 1000 since the second. Had the second one
  // restarted the time, the text would still be there.
  act(() => jest.advanceTimersByTime(1000));

  expect(screen.queryByText('QIN number copied')).toBeNull();
  // The second press still copied; only the confirmation was left alone.
  expect(fakeDevice.copiedTexts).toEqual(['210000101', '210000101']);
});

test('a salaried person has no shortcut to a schedule', async () => {
  answerFlags();
  await renderMiniApp(MeMiniApp, { user: aScheduledUser() });
  expect(screen.getByText('Full schedule')).toBeOnTheScreen();

  await act(async () => signInAs(aScheduledUser({ userId: 'next', employeeType: 'S' })));

  // The shortcut may go a little later than the sign-in settles, so this waits for it.
  await waitFor(() => expect(screen.queryByText('Full schedule')).toBeNull());
});
