/*
 * Runs four clock statuses through the real store: "1" and "9" count as clocked in, "2" and
 * "NOT_FOUND" do not.
 */
import { getStore, ssoActions } from '@velmora/global-store';
import { GlobalSelectors } from './globalSelectors';

test.each([
  ['1', true],
  ['9', true],
  ['2', false],
  ['NOT_FOUND', false],
])('with the clock status "%s" a user counts as clocked in here: %s', (clockStatus, isClockedIn) => {
  ssoActions.clockCheckSuccess({ clockStatus });
  expect(GlobalSelectors.getIsClockedIn(getStore().getState())).toBe(isClockedIn);
});
