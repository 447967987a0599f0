/*
 * Checks when ActivityMonitor reports an idle user, with fake timers that let hours pass at once.
 * The helper watch renders the monitor and collects the reported reasons in an array, while wait,
 * moveTo and touch play time, app state and input. Each step runs inside act, so that effects have
 * armed or cleared the timer before the next one.
 */
import { act, render, screen } from '@testing-library/react-native';
import { fakeDevice } from '@velmora/platform/testing';
import { type AppStateStatus, View } from 'react-native';
import { ActivityMonitor } from './ActivityMonitor';

/**
 * Five minutes in the foreground and four hours in the background, in milliseconds.
 */
const IDLE = 300_000;
const AWAY = 14_400_000;

function watch(enabled = true) {
  const reports: string[] = [];
  const monitor = (on: boolean) => (
    <ActivityMonitor
      enabled={on}
      inactivityTime={IDLE}
      backgroundIdleTime={AWAY}
      onIdleTimeLapsed={reason => reports.push(reason)}
    >
      <View />
    </ActivityMonitor>
  );
  render(monitor(enabled));
  return { reports, enable: (on: boolean) => screen.rerender(monitor(on)) };
}

const wait = (time: number) => act(() => void jest.advanceTimersByTime(time));
const moveTo = (state: AppStateStatus) => act(() => fakeDevice.moveTo(state));

function touch() {
  act(() => {
    // The handler is called directly on the root view. It has to answer false, or the view would
    // take the touch from its children.
    const taken = screen.root.props.onStartShouldSetResponderCapture();
    expect(taken).toBe(false);
  });
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('an idle user is reported once, and again only after a touch', () => {
  const { reports } = watch();
  // Three times the limit still gives one report, because the timer is not armed again without a
  // touch.
  wait(IDLE * 3);
  expect(reports).toEqual(['foreground_inactivity']);

  touch();
  wait(IDLE);
  expect(reports).toHaveLength(2);
});

test('a touch at the last moment wins the whole time again', () => {
  const { reports } = watch();
  wait(IDLE - 1);
  touch();
  wait(IDLE - 1);
  expect(reports).toEqual([]);
  wait(1);
  expect(reports).toEqual(['foreground_inactivity']);
});

// The limit itself is still allowed: 14,400,000 ms away reports nothing, and one more does. The
// time is spent as "inactive", so the later step to "background" must not restart the measurement.
test.each([
  [0, []],
  [AWAY, []],
  [AWAY + 1, ['background_inactivity']],
])('%d ms in the background report %j, and the foreground time starts from zero', (timeAway, expected) => {
  const { reports } = watch();
  wait(IDLE - 1);
  touch();
  moveTo('inactive');
  wait(timeAway);
  moveTo('background');
  moveTo('active');
  wait(IDLE - 1);
  expect(reports).toEqual(expected);

  wait(1);
  expect(reports).toEqual([...expected, 'foreground_inactivity']);
});

test('a clock that is set back while the app is away does not keep it open', () => {
  const { reports } = watch();
  moveTo('background');
  // The moment of leaving now lies a minute ahead. A plain subtraction would give -60,000 ms,
  // which never exceeds the limit.
  jest.setSystemTime(Date.now() - 60_000);
  moveTo('active');
  expect(reports).toEqual(['background_inactivity']);
});

test('nothing is reported while it is off or after it has gone', () => {
  const { reports, enable } = watch(false);
  touch();
  moveTo('background');
  wait(AWAY + 1);
  moveTo('active');
  wait(IDLE);

  enable(true);
  wait(IDLE - 1);
  enable(false);
  wait(IDLE);
  expect(reports).toEqual([]);

  enable(true);
  wait(IDLE);
  // This touch arms a new timer, so a second report would appear below if unmounting did not clear
  // it.
  touch();
  screen.unmount();
  wait(IDLE);
  expect(reports).toEqual(['foreground_inactivity']);
});
