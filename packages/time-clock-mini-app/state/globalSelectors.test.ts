/*
 * Checks the display name and the initials of a signed-in user, with two given names, a single
 * lower-case one, a double space and no name at all.
 */
import { ssoActions } from '@velmora/global-store';
import { aUser } from '@velmora/platform/testing';
import { read } from '../testing/timeClock';
import { getDisplayName, getInitials } from './globalSelectors';

test.each([
  ['Ana María Reyes', 'Ana María', 'AM'],
  ['josé', 'josé', 'J'],
  ['Ana  Reyes', 'Ana ', 'A'],
  [undefined, undefined, undefined],
])('%s is called "%s", in short %s', (displayName, name, initials) => {
  ssoActions.signInSuccess(aUser({ displayName }));

  expect([read(getDisplayName), read(getInitials)]).toEqual([name, initials]);
});
