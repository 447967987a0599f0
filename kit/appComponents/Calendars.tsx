/*
 * Shows the calendar in two forms: Calendar, which gets a fixed current date, and
 * ControlledCalendar, which gets its date and arrow states from outside. OwnedCalendar is that
 * outside: it holds the date, works out the neighbouring month and answers the presses. All the
 * dates are fixed, so the examples look the same on whatever day they are opened.
 */
import { useLanguage } from '@velmora/texts';
import { Calendar, ControlledCalendar, type ControlledCalendarProps } from '@velmora/ui-components/calendar';
import { useState } from 'react';
import { Section } from '../Section';
import { Screen } from './Screen';

const MARKINGS = { '2021-03-10': { selected: true, marked: true }, '2021-03-17': { marked: true } };

/**
 * One entry for each month between the minDate and maxDate of OwnedCalendar, in ascending order.
 * Widening those limits needs more entries here, or the arrows stop too early.
 */
const MONTH_STARTS = ['2021-02-01', '2021-03-01', '2021-04-01'];
const BOXED = { boxStyle: { borderWidth: 1, borderColor: '#95c381', backgroundColor: '#e8f4e5' } };

interface OwnedCalendarProps extends Pick<ControlledCalendarProps, 'expandable' | 'showWeekNumbers'> {
  /** What an arrow becomes when there is no further month. */
  readonly atLimit: 'disabled' | 'hidden';
}

function OwnedCalendar({ atLimit, ...options }: OwnedCalendarProps) {
  // The only copy of the selected day. An arrow moves it to the first of a month, a press to the
  // day pressed.
  const [date, setDate] = useState('2021-04-14');
  // Dates written as year, month, day with leading zeros sort as plain strings. For 2021-04-14 the
  // last start not after it is at index 2, so -1 gives 2021-03-01, while +1 reads index 3 and
  // gives undefined. Then the arrow takes `atLimit`, and onMove keeps the date.
  const beside = (direction: number) =>
    MONTH_STARTS[MONTH_STARTS.findLastIndex(start => start <= date) + direction];
  // The selected date is the last key in the markings, so it replaces a fixed marking of the same
  // day: with 2021-04-13 selected, that day is no longer `marked`.
  return (
    <ControlledCalendar
      {...options}
      date={date}
      locale={useLanguage()}
      firstDay={6}
      minDate="2021-02-01"
      maxDate="2021-04-15"
      markings={{ '2021-04-12': BOXED, '2021-04-13': { marked: true }, [date]: { selected: true } }}
      arrowState={direction => (beside(direction) ? 'enabled' : atLimit)}
      onMove={direction => setDate(beside(direction) ?? date)}
      onDayPress={day => setDate(day.dateString)}
    />
  );
}

export function Calendars() {
  const shared = { locale: useLanguage(), currentDate: '2021-03-15', calendarWidth: 480 };
  return (
    <Section title="Calendar">
      <Screen name="A month from Saturday, with limits and week numbers">
        <Calendar
          {...shared}
          showWeekNumbers
          firstDay={6}
          minDate="2021-03-04"
          maxDate="2021-04-20"
          markedDate={MARKINGS}
        />
      </Screen>
      <Screen name="A list of months">
        <Calendar
          {...shared}
          horizontalScroll
          pagingEnabled
          hideExtraDays
          calendarHeight={370}
          futureScrollRange={2}
          markedDate={MARKINGS}
        />
      </Screen>
      <Screen name="Expandable, several days">
        <Calendar {...shared} expandableCalendar enableMultiSelect eventDates={MARKINGS} />
      </Screen>
      <Screen name="Controlled: a month, with a disabled arrow">
        <OwnedCalendar atLimit="disabled" />
      </Screen>
      <Screen name="Controlled: a week that opens, with a hidden arrow">
        <OwnedCalendar expandable showWeekNumbers atLimit="hidden" />
      </Screen>
    </Section>
  );
}
