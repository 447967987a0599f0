/*
 * Checks the calendar through the labels and texts that a user meets, then the sideways stroke of
 * ControlledCalendar and the plain functions that build and number weeks. The helper openCalendar
 * starts on 15 March 2021 unless a test passes another date, and returns a function that reads the
 * latest selection. Pressing by label depends on the spoken date, such as "March 20," with its
 * comma.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform, Text } from 'react-native';
import { Calendar, type CalendarProps } from './Calendar';
import { ControlledCalendar } from './ControlledCalendar';
import { weekNumberOf, weekOf, weeksOf } from './days';
import type { DayProps } from './types';

function openCalendar(props: CalendarProps) {
  const onDayPress = jest.fn();
  render(<Calendar currentDate="2021-03-15" onDayPress={onDayPress} {...props} />);
  // Only the last call counts. A single selection arrives as one day and a multiple one as a list;
  // wrapping and flattening turns both into a list of date strings, which is empty if nothing was
  // reported.
  return () => [onDayPress.mock.lastCall?.[0] ?? []].flat().map(day => day.dateString);
}

const press = (label: RegExp | string) => fireEvent.press(screen.getByLabelText(label));

test('several days are reported in the order of their picking, and a second press unpicks', () => {
  const reported = openCalendar({ enableMultiSelect: true });
  press(/March 20,/);
  press(/March 14,/);
  expect(reported()).toEqual(['2021-03-20', '2021-03-14']);

  press(/March 20,/);
  expect(reported()).toEqual(['2021-03-14']);
  press(/March 14,/);
  expect(reported()).toEqual([]);
});

test('a single selection moves from day to day and leaves their events marked', () => {
  // Prints the day's number and the names of its markings, so that a lost event or a leftover
  // selection shows up in the text.
  const Day = ({ date, marking = {}, onPress }: DayProps) => (
    <Text onPress={onPress}>{[date.day, ...Object.keys(marking)].join(' ')}</Text>
  );
  // The 15th starts out selected, and the first press elsewhere has to take that marking away.
  const eventDates = {
    '2021-03-15': { DATE_SELECTED: { style: {} } },
    '2021-03-16': { shift: '07:00' },
    '2021-03-17': { shift: '09:00' },
  };
  const reported = openCalendar({ expandableCalendar: true, eventDates, Day });
  fireEvent.press(screen.getByText('16 shift'));
  fireEvent.press(screen.getByText('17 shift'));

  expect(screen.getByText('15')).toBeVisible();
  expect(screen.getByText('16 shift')).toBeVisible();
  expect(screen.getByText('17 shift DATE_SELECTED')).toBeVisible();
  expect(reported()).toEqual(['2021-03-17']);
});

test('a month shows only the markings of its caller, and no day outside its limits can be picked', () => {
  const reported = openCalendar({
    minDate: '2021-03-10',
    maxDate: '2021-03-20',
    markedDate: { '2021-03-12': { selected: true } },
  });
  // The 10th is the limit itself and can still be picked, while the 9th and the 21st lie just
  // outside.
  for (const day of [10, 9, 21]) press(new RegExp(`March ${day},`));

  expect(reported()).toEqual(['2021-03-10']);
  // The query throws on several matches, so it also proves that the pressed 10th was not marked as
  // selected.
  expect(screen.getByLabelText(/selected/)).toHaveAccessibleName('Friday, March 12, 2021, selected');
});

test('an arrow turns the month over the new year and tells where it is now', () => {
  const onTouchPrev = jest.fn();
  openCalendar({ currentDate: '2021-01-31', locale: 'es-MX', onTouchPrev });
  expect(screen.getByText('Enero 2021')).toBeVisible();
  press('Previous month');

  expect(screen.getByText('Diciembre 2020')).toBeVisible();
  // Months count from 1 here, so December is 12, and the year goes back with it.
  expect(onTouchPrev).toHaveBeenCalledWith(expect.objectContaining({ year: 2020, month: 12 }));
});

test('the expandable calendar walks by weeks, opens to the month and stops at its range', () => {
  const onMonthChange = jest.fn();
  // From 22 March the first step leads to 29 March, still the same month, and the second to 5
  // April, which is reported. A range of 1 makes April the last month that can be reached.
  openCalendar({ expandableCalendar: true, currentDate: '2021-03-22', futureScrollRange: 1, onMonthChange });
  press('Next week');
  expect(onMonthChange).not.toHaveBeenCalled();
  press('Next week');
  expect(onMonthChange).toHaveBeenCalledWith(expect.objectContaining({ dateString: '2021-04-05' }));
  // The week of 5 April ends on the 10th, so the 30th can appear only once the whole month is
  // open.
  expect(screen.queryByLabelText(/April 30,/)).toBeNull();

  press('Show the whole month');
  expect(screen.getByLabelText(/April 30,/)).toBeVisible();
  expect(screen.getByLabelText('Next month')).toBeDisabled();
});

test("a sideways stroke turns the month also inside Android's tabs, which take it over after its first few points", () => {
  const onMove = jest.fn();
  const calendar = (
    <ControlledCalendar
      date="2021-03-15"
      locale="en-US"
      firstDay={6}
      arrowState={() => 'enabled'}
      onMove={onMove}
      onDayPress={() => {}}
    />
  );
  render(calendar);
  const touch = (event: string, pageX: number) =>
    fireEvent(screen.root, event, { nativeEvent: { pageX, pageY: 200 } });

  // A touch that is cancelled before it has moved is no stroke on either platform.
  touch('startShouldSetResponderCapture', 200);
  touch('touchCancel', 200);
  expect(onMove).not.toHaveBeenCalled();

  // The finger moves only 10 points before the cancellation, which comes at 10, far to the left of
  // 200. Android counts that as a step to the next month, and elsewhere a cancelled touch turns
  // nothing.
  touch('startShouldSetResponderCapture', 200);
  touch('moveShouldSetResponderCapture', 190);
  touch('touchCancel', 10);
  expect(onMove.mock.calls).toEqual(Platform.OS === 'android' ? [[1]] : []);
});

// February 2021 starts on a Monday and fills four weeks exactly, so its grid borrows no days. The
// others are filled up from their neighbours: October 2021 needs six weeks, or 42 days.
test.each([
  ['2021-02', 1, '2021-02-01', '2021-02-28'],
  ['2021-03', 6, '2021-02-27', '2021-04-02'],
  ['2024-02', 0, '2024-01-28', '2024-03-02'],
  ['2021-10', 0, '2021-09-26', '2021-11-06'],
])('the grid of %s from weekday %d runs from %s to %s', (month, firstDay, first, last) => {
  const days = weeksOf(month, firstDay).flat();
  expect([days[0], days.at(-1)]).toEqual([first, last]);
  // The first and last day could be right while a day in between is repeated, which the set would
  // reveal.
  expect(new Set(days).size).toBe(days.length);
});

test('the week of the new year counts for the year that holds most of it', () => {
  // Weeks start on Monday here. The one with 1 January 2021 has four days in 2020 and counts as
  // its week 53, while the one from 29 December 2025 has four days in 2026 and is week 1.
  expect(['2021-01-01', '2021-01-04', '2025-12-29'].map(day => weekNumberOf(weekOf(day, 1)))).toEqual([
    53, 1, 1,
  ]);
});
