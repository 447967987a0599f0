/*
 * Checks what the sign-on listeners report, and how often. The listeners are added once for the
 * whole run, while each test gets its own fake timers and moves them past the half-second wait by
 * hand before it reads telemetry or logs.
 */
import { aUser, fakeDevice, fakeSignOn } from '@velmora/platform/testing';
import { addSSOListeners } from './ssoListeners';

beforeAll(addSSOListeners);
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const errorLogs = () => fakeDevice.logs.filter(({ level }) => level === 'error');

test('a burst of errors is reported once, with the last one', () => {
  fakeSignOn.announce({ action: 'ssoErrorMessage', error: 'first', stacktrace: 'here' });
  // One millisecond short of the wait, so the first error is still pending when the second one
  // replaces it.
  jest.advanceTimersByTime(499);
  fakeSignOn.announce({ action: 'ssoErrorMessage', error: { Error: 'last', DebugError: 'there' } });
  jest.advanceTimersByTime(500);

  expect(fakeDevice.telemetry).toMatchObject([
    { name: 'error_encountered', params: { error: 'last', additional: 'there' } },
  ]);
  expect(errorLogs()).toMatchObject([{ message: 'Error event from SSO' }]);
});

// An empty list means that nothing is logged: for a home-office domain in whatever case, for a
// user type other than associate, and for a complete record.
test.each([
  [{ siteId: 'NOT_FOUND' }, ['set']],
  [{ userId: 'NOT_FOUND' }, ['NOT_FOUND']],
  [{ userId: '' }, ['unset']],
  [{ siteId: 'NOT_FOUND', domain: 'HomeOffice' }, []],
  [{ userId: undefined, userType: 'PRE_HIRE' }, []],
  [{}, []],
])('a sign-in with %j logs an incomplete record: %j', (fields, states) => {
  fakeSignOn.signIn(aUser(fields));
  jest.advanceTimersByTime(500);

  expect(errorLogs().map(log => log.fields?.userIdState)).toEqual(states);
});
