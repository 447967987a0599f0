import { fireEvent, screen } from '@testing-library/react-native';
import { getAppConfigData } from '@velmora/global-store';
import { fakeDevice, fakeServer } from '@velmora/platform/testing';
import { renderMiniApp } from '@velmora/ui-components/testing';
import type { ComponentProps, ComponentType } from 'react';
import type { EmployeeNode } from '../services/linkedFormats';
import type { TransporterPunch } from '../services/punchFormats';
import { TimeClockHosts } from '../widgets/TimeClockHosts';
import { ana, configure, pass, read, storePunch, timeClockForEachTest } from './timeClock';

export const TRANSPORTER = 'sendPunchInfo';
export const TODAYS_PUNCHES = 'timeClock/authenticate';
export const PUNCH_SERVICE = /microservice.*punches/;
export const SEARCH = 'getlocations';
export const TRACKING = '/track';

/** Longer than any overlay takes to come or go. */
export const OVERLAY_MS = 500;

export const nearStore = (number: number) => ({ geoLocations: [{ number, locationTypeCode: '100001' }] });
export const atStore = (id: number) => ({ status: 'OK', payload: { stores: [{ id }] } });

export const sentPunches = () =>
  fakeServer.requests(TRANSPORTER).flatMap(({ body }) => body as TransporterPunch[]);

export function scheduleShift(start: string, end: string) {
  const shift = {
    shiftStartTime: `2027-03-02T${start}:00-06:00`,
    shiftEndTime: `2027-03-02T${end}:00-06:00`,
  };
  fakeServer.answer(/schedul/i, { associates: [{ weeks: [{ schedules: [shift] }] }] });
}

/** What the services know of the day, as punch numbers and times. */
export function havePunched(...punches: (readonly [type: number, time: string])[]) {
  const [type, time] = punches.at(-1) ?? [2, '00:00'];
  fakeServer.answer('/graphql', storePunch(type === 1 || type === 6 ? '1' : '2', type, time));
  fakeServer.answer(TODAYS_PUNCHES, {
    currentPunches: punches.map(([punchType, at]) => ({ punchType, date: `2027-03-02 ${at}:00` })),
    lastPunchType: type,
    lastPunchTime: `2027-03-02 ${time}:00`,
    expectedPunch: { 2: 1, 5: 6 }[type] ?? 2,
    basicEmployeeData: { businessUnit: 'S' },
  });
}

/** Whoever asks has a record in the time-and-attendance system, under their associate number. */
export function haveLinkedRecord(employee: EmployeeNode = {}) {
  fakeServer.answer('linked/qrx', ({ headers: { empname } }) => ({
    paidTimeOffRequests: `../ptoRqst/?emp=emp:${empname}`,
    '@graph': [{ emp: `emp:${empname}`, qrxName: empname }],
  }));
  fakeServer.answer('linked/emp/', ({ url }) => ({
    '@graph': [{ '@id': `emp:${url.split('/').at(-1)}`, empVal5: 'S', empVal6: 'H', ...employee }],
  }));
}

/** For a test file: clocked out, scheduled, at the store but off its Wi-Fi, with every service willing. */
export function clockingForEachTest() {
  timeClockForEachTest();
  beforeEach(() => {
    configure({ timeClockComponent: true });
    fakeDevice.connect('wifi');
    fakeDevice.coords = { latitude: 40.7, longitude: -89.6, accuracy: 10 };
    havePunched();
    scheduleShift('13:00', '21:00');
    fakeServer.answer(SEARCH, nearStore(100));
    fakeServer.answer(TRACKING, atStore(100));
    fakeServer.answer(TRANSPORTER, [{ respCode: 200, respMsg: 'Punch accepted' }]);
  });
}

export const hourly = {
  ...ana,
  employeeType: 'H',
  geographicCategoryCode: 'FL',
  mdseDivNumber: '1',
  dateOfBirth: '1995-01-01',
};

/** Shows a screen under the time clock's sheets, with the remote configuration that the test has set. */
export async function show(
  Screen: ComponentType,
  user = hourly,
  surroundings: Parameters<typeof renderMiniApp>[1] = {},
) {
  const WithHosts = (props: ComponentProps<typeof Screen>) => (
    <>
      <Screen {...props} />
      <TimeClockHosts />
    </>
  );
  const shown = await renderMiniApp(WithHosts, {
    user,
    config: read(getAppConfigData) ?? {},
    ...surroundings,
  });
  await settle();
  return shown;
}

/** In steps, because React renders only between two of them. */
export async function settle() {
  for (const milliseconds of [0, 0, OVERLAY_MS, 0, OVERLAY_MS]) await pass(milliseconds);
}

export function tap(name: string | RegExp) {
  const button = screen.getAllByRole('button', { name }).at(-1);
  if (button) fireEvent.press(button);
}

export async function press(...names: (string | RegExp)[]) {
  for (const name of names) {
    tap(name);
    await settle();
  }
}
