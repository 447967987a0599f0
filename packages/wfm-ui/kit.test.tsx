/*
 * Renders the schedule, the calendar and the request card, and checks what a user can see, press
 * or drag. The clock stands at 10:00 on 2 March 2027 unless a test moves it on. The schedule tests
 * share two weeks of days, one helper that renders with overrides and one that searches a single
 * day of the agenda. Layout, scroll and touch events are fired by hand, as no native side produces
 * them here.
 */
import { act, fireEvent, render, renderHook, screen, within } from '@testing-library/react-native';
import { changeLanguage } from '@velmora/texts';
import { Platform, Text } from 'react-native';
import {
  Calendar,
  DateUtils,
  RequestCard,
  type RequestCardRecord,
  Schedule,
  type ScheduleProps,
  type ScheduleShift,
  useTranslationsAndDate,
} from '.';

// Without the schedule's texts, each text shows its key.
const theme = { day: { date: {}, shift: {}, tor: {} } };
/**
 * Two whole weeks, Saturday to Friday, that cross the end of a month.
 */
const days = DateUtils.fromTo('2027-02-27', '2027-03-12');

const aShift = (fields: Partial<ScheduleShift> = {}): ScheduleShift => ({
  itemType: 'SHIFT',
  scheduleId: 1,
  date: '2027-03-02',
  job: '0470: Stocker',
  startTime: '',
  endTime: '',
  span: '9:00am – 5:00pm',
  duration: '7.50',
  meals: [{ span: '1:00pm – 1:30pm', startTime: '', endTime: '', duration: 0.5 }],
  ...fields,
});

const show = (props: Partial<ScheduleProps>) => render(<Schedule theme={theme} days={days} {...props} />);
const day = (date: string) => within(screen.getByTestId(`agendaDay-2027-${date}`));

beforeEach(() => jest.useFakeTimers({ now: new Date(2027, 2, 2, 10) }));
afterEach(() => jest.useRealTimers());

test('a day with two shifts and time off has one date, and offers its open shifts once', () => {
  const onItemPress = jest.fn();
  const available = { itemType: 'AVAILABLE_SHIFTS', shifts: [1, 2, 3] } as const;
  // Three stretches but only two different job codes, which is why the title below ends in "+1"
  // and not "+2".
  const transitions = ['A', 'A', 'B'].map(jobCode => ({
    jobCode,
    span: '',
    startTime: '',
    endTime: '',
    duration: 1,
  }));
  const tors = [{ itemType: 'TOR', type: 'Vacation', duration: '2.00', span: '' }] as const;
  show({
    onItemPress,
    items: { '2027-03-03': { assigned: [aShift(), aShift({ transitions })], tors, available } },
  });

  // The pattern picks out the weekday, the jobs and the time off in the order shown. A second
  // "WED" would mean that the date was drawn again for the second shift.
  expect(
    day('03-03')
      .getAllByText(/^(WED|Stocker.*|Vacation)$/)
      .map(text => text.props.children),
  ).toEqual(['WED', 'Stocker', 'Stocker, +1', 'Vacation']);
  fireEvent.press(day('03-03').getByText(/view_available_shifts \(3\)/));
  expect(onItemPress).toHaveBeenCalledWith(available);
  expect(within(screen.getByTestId('calendarDay-2027-03-03')).getByTestId('timeOffDot')).toBeOnTheScreen();
  expect(screen.getByText('March')).toBeOnTheScreen();
});

test('a shift loses its meal and its options when its day is over, also while the agenda is open', () => {
  show({ onActionPress: jest.fn(), items: { '2027-03-02': { assigned: [aShift()] } } });
  // A function, so that the screen is queried anew after the clock has moved.
  const extras = () => [
    screen.queryByText('1:00pm – 1:30pm'),
    screen.queryByLabelText('labels.shift_actions'),
  ];
  expect(extras()).not.toContain(null);

  // Fifteen hours after 10:00 it is 01:00 on 3 March. The minute timer behind `useToday` fires on
  // the way and makes the open agenda render again.
  act(() => jest.advanceTimersByTime(15 * 60 * 60_000));

  expect(extras()).toEqual([null, null]);
});

test('the caption and the hours follow the day at the top of the agenda', () => {
  const { rerender } = show({ items: { '2027-03-02': { weeklyHours: '38.5' } } });
  const agenda = screen.getByTestId('agenda');
  // The header's texts are joined without a space: "Feb 27 - Mar 05", then "38.50 h".
  expect(screen.getByTestId('weekHeader')).toHaveTextContent('Feb 27 - Mar 0538.50 h');
  expect(agenda).not.toBeVisible();

  const layout = (height: number) => ({ nativeEvent: { layout: { height } } });
  for (const block of screen.getAllByTestId(/^agendaDay-/)) fireEvent(block, 'layout', layout(100));
  fireEvent(agenda, 'layout', layout(500));
  fireEvent(agenda, 'contentSizeChange', 390, 1804);
  // Android scrolls in the next frame.
  act(() => jest.advanceTimersByTime(16));
  expect(agenda).toBeVisible();
  // The blocks are 100 high, so the seven days of the first week end at 700 and an offset of 750
  // lies in the second.
  fireEvent.scroll(agenda, { nativeEvent: { contentOffset: { y: 750 } } });

  // To be read as "Mar 06 - 12" and "0.00 h", since the items hold no hours for the second week
  // yet.
  expect(screen.getByTestId('weekHeader')).toHaveTextContent('Mar 06 - 120.00 h');

  // Fresh data must not take the reader back to today.
  rerender(<Schedule theme={theme} days={days} items={{ '2027-03-06': { weeklyHours: '12' } }} />);
  expect(screen.getByTestId('weekHeader')).toHaveTextContent('Mar 06 - 1212.00 h');
});

test('the weeks that the closed calendar hides are rendered when it is first opened', () => {
  show({ items: {}, expandCalendarComponent: <Text>handle</Text> });
  // Hidden elements are counted too. Without that, a week that is rendered but hidden would look
  // the same as one that is not rendered at all.
  const shownDays = () => screen.getAllByTestId(/^calendarDay-/, { includeHiddenElements: true }).length;
  expect(shownDays()).toBe(7);

  fireEvent.press(screen.getByTestId('calendarHandle'));

  expect(shownDays()).toBe(14);
});

test('a component is given the same texts and formats at each render, until the language changes', async () => {
  const { result, rerender } = renderHook(() => useTranslationsAndDate());
  const first = result.current;
  rerender({});
  // `toBe` compares identity, so an equal copy made at each render would fail.
  expect(result.current).toBe(first);

  await act(() => changeLanguage('es-MX'));
  expect(result.current.format('2027-03-02', '[FFFF]')).toBe('02/03');
  await act(() => changeLanguage('en-US'));
});

test.each<[string, RequestCardRecord, boolean]>([
  ['without a status date', { requestStatus: 'failed' }, false],
  ['that is pending and has no kind', { requestStatus: 'pending', requestStatusDate: 'today' }, false],
  ['that failed, with dates only', { requestStatus: 'failed', requestStatusDate: 'today' }, true],
])('a request %s has a card: %s', (_, fields, hasCard) => {
  render(<RequestCard request={{ requestDate: '2027-03-02', ...fields }} />);

  expect(!!screen.queryByText('Tuesday, March 02')).toBe(hasCard);
});

test("a drag opens the calendar also inside Android's tabs, which take it over before it has set off", () => {
  render(<Calendar contentProcessed days={days} expandCalendarComponent={<Text>=</Text>} />);
  // Builds the touch history from which React Native works out a gesture. The touch starts at 0,
  // so `currentPageY` is also the distance dragged.
  const drag = (event: string, currentPageY: number, currentTimeStamp: number) => {
    const start = { startPageX: 0, startPageY: 0, startTimeStamp: 0 };
    const previous = { previousPageX: 0, previousPageY: 0, previousTimeStamp: 0 };
    const now = { currentPageX: 0, currentPageY, currentTimeStamp };
    const touchBank = [{ touchActive: true, ...start, ...previous, ...now }];
    fireEvent(screen.getByTestId('calendar'), event, {
      nativeEvent: { touches: [{}] },
      touchHistory: {
        touchBank,
        numberActiveTouches: 1,
        indexOfSingleActiveTouch: 0,
        mostRecentTimeStamp: currentTimeStamp,
      },
    });
  };
  const isOpen = () => screen.getByTestId('calendarHandle').props.accessibilityState.expanded;

  // A drag of 6 leaves the calendar closed on both platforms. One of 20 opens it on Android,
  // although the gesture ends by being taken away and not by a release.
  for (const distance of [6, 20]) {
    drag('responderGrant', 0, 0);
    drag('responderMove', distance, 10);
    drag('responderTerminate', distance, 20);
    expect(isOpen()).toBe(distance === 20 && Platform.OS === 'android');
  }
});
