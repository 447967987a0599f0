/*
 * Checks the date conversions, the logging helpers, the modal message keys and the endpoint table.
 * Logged entries are read back from the fake device, and the analytics failure is forced with a
 * spy.
 */
import { moment } from '@velmora/dates';
import { telemetry } from '@velmora/platform/telemetry';
import { fakeDevice } from '@velmora/platform/testing';
import { generateConfig } from '../services/endpoints';
import { modalMessages } from '../state/modalMessages';
import { enUS } from '../texts/en-US';
import {
  convertDateIgnoreTzToMomentTz,
  convertMomentIgnoreTzToDateTz,
  decimalHoursToHoursAndMinutesString,
} from './dates';
import { getApiStatusCode, sendApiFailureError, sendEvent } from './logging';

test.each([false, true])(
  "a store's time comes back unchanged from the device's picker (with offset: %s)",
  withOffset => {
    // Close to midnight at the end of a month, so a slip of 45 minutes forward would change the
    // hour, the day and the month. Honolulu has no clock change that could give this time two
    // meanings.
    const time = moment.tz('2027-07-31 23:15', 'Pacific/Honolulu');

    const picked = convertMomentIgnoreTzToDateTz(time, withOffset);

    // These getters read in the device's own zone, as its picker does.
    expect([picked.getDate(), picked.getHours(), picked.getMinutes()]).toEqual([31, 23, 15]);
    expect(convertDateIgnoreTzToMomentTz(picked, 'Pacific/Honolulu').format()).toBe(time.format());
  },
);

// 7.999 hours are 479.94 minutes, rounded to 480 before the split, which gives 08:00 and not
// 07:60. Hours do not wrap at 24: 125.5 stays 125:30.
test.each([
  [0.1, '00:06'],
  [7.999, '08:00'],
  [125.5, '125:30'],
])('%d hours are written %s', (hours, text) => {
  expect(decimalHoursToHoursAndMinutesString(hours)).toBe(text);
});

test('every message names exactly the texts that were written for it', () => {
  const { defaultModalMessage: _, ...messages } = modalMessages;
  for (const [name, message] of Object.entries(messages)) {
    // A string with a dot in it is taken for a text key; other values are ignored.
    const named = Object.values(message).filter(value => typeof value === 'string' && value.includes('.'));
    // Empty texts and the `minutes` field need no key in the message.
    const written = Object.entries(enUS.modalMessages[name as keyof typeof messages]).filter(
      ([field, text]) => text && field !== 'minutes',
    );
    // Both sides are sorted, so order is free, but a missing key fails just as a surplus one does.
    expect(named.sort()).toEqual(written.map(([field]) => `modalMessages.${name}.${field}`).sort());
  }
});

test('a failure is logged with its status, or with its reason when it has none', () => {
  sendApiFailureError(
    'refused',
    Object.assign(new Error('Request failed'), { response: { status: 404 } }),
    'Not found',
  );
  sendApiFailureError('lost', new Error('Network Error'), 'Offline');

  // Compares the whole list, so each call must log exactly one entry, with either a status or a
  // reason.
  expect(fakeDevice.logs.map(({ fields }) => [fields?.responseCode, fields?.errReason])).toEqual([
    [404, undefined],
    [undefined, 'Network Error'],
  ]);
});

// In the second case nothing follows the marker, and the empty remainder must come back as null.
test.each([
  ['Request failed with status code 404', '404'],
  ['Request failed with status code ', null],
  ['Network Error', null],
  [undefined, null],
])('the message "%s" holds the status %s', (message, status) => {
  expect(getApiStatusCode(message)).toBe(status);
});

test('broken analytics do not stop their caller', () => {
  // The debug spy keeps the expected complaint out of the test output.
  const spies = [
    jest.spyOn(console, 'debug').mockImplementation(),
    jest.spyOn(telemetry, 'logEvent').mockImplementation(() => {
      throw new Error('Out of order');
    }),
  ];

  expect(() => sendEvent('send_punch_req')).not.toThrow();
  for (const spy of spies) spy.mockRestore();
});

test('only the rows for testers ever use the store network, and only production has its consumer id', () => {
  const rows = Object.entries(generateConfig(true, false));

  // The comparison includes order, so 'dev' has to come before 'teflon' in the table.
  expect(rows.filter(([, row]) => row.mervaneUrl.includes('/internal/')).map(([name]) => name)).toEqual([
    'dev',
    'teflon',
  ]);
  expect(rows.filter(([, row]) => row.ymkConsumerId.startsWith('d1f3')).map(([name]) => name)).toEqual([
    'prod',
  ]);
});
