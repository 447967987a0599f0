import { useLanguage } from '@velmora/texts';
import { Calendar } from '@velmora/ui-components/calendar';
import { Section } from '../Section';
import { Screen } from './Screen';

const MARKINGS = { '2021-03-10': { selected: true, marked: true }, '2021-03-17': { marked: true } };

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
    </Section>
  );
}
