/*
 * Checks that a message repeated at the last moment is not removed by the timer of the first. The
 * user has a single group, so pressing "Leave group" brings up the refusal without changing
 * anything.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigateByName } from '@velmora/shared-navigation';
import type { PttGroup } from '../shared/types';
import { GroupsActions } from '../state/groups';
import { dispatch, GROUPS, renderWalkie, untilOnAir, walkieForEachTest } from '../testing/store';

walkieForEachTest();
afterEach(() => jest.useRealTimers());

test('a message that comes again just as it goes has its own time', async () => {
  const [, frontEnd] = GROUPS as [PttGroup, PttGroup, PttGroup];
  await renderWalkie();
  await untilOnAir();
  dispatch(GroupsActions.postPttHomeGroupSuccess([frontEnd], false));
  act(() => navigateByName('PttGroupPreview', { previewThisGroup: frontEnd }));
  const leave = await screen.findByRole('button', { name: 'Leave group' });
  const message = () => screen.queryByText('You must be in at least one group.');

  // Faked after the awaited steps, which run on real time.
  jest.useFakeTimers();
  fireEvent.press(leave);
  act(() => {
    jest.advanceTimersByTime(3999);
    fireEvent.press(leave);
    // The first one's time is up before the second is on the screen.
    jest.advanceTimersByTime(1);
  });
  // The second message appears at 4000, when the `act` above ends, so it must last until 8000.
  // This stops at 7999.
  act(() => jest.advanceTimersByTime(3999));
  expect(message()).toBeOnTheScreen();

  act(() => jest.advanceTimersByTime(1));
  expect(message()).toBeNull();
});
