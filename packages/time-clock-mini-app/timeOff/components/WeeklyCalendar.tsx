/*
 * Shows a month calendar on which a press adds or removes a day, with the chosen days listed
 * below. Requests, known shifts and chosen days are read from the store and merged into the
 * markings on each render. A press goes out through `toggleDay`, and its result comes back with
 * the chosen days; only the month on view is kept here.
 */
import { moment } from '@velmora/dates';
import { useDispatch, useSelector } from '@velmora/global-store';
import { getKnownDays } from '@velmora/schedule-mini-app/data';
import { useLanguage } from '@velmora/texts';
import { ControlledCalendar } from '@velmora/ui-components/calendar';
import { Body } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card, Rule } from '../../components/Card';
import { useStoreToday } from '../../components/useStoreToday';
import { dayKey } from '../../shared/dates';
import { getTestProps } from '../../shared/testProps';
import { MONTH_DAY } from '../../shared/timeFormats';
import { SATURDAY } from '../../shared/weeks';
import { TorAppSelectors } from '../../state/timeOffRequest';
import { useTexts } from '../../texts';
import { metrics } from '../../theme';
import { markDays } from '../records/markings';
import { toggleDay } from '../workflows/requestFlow';
import { HeadlineRow } from './HeadlineRow';

/**
 * On 15 March the calendar accepts days from 8 March to 15 September.
 */
const DAYS_BACK = 7;
const MONTHS_AHEAD = 6;

/** The month on which the days of a request are chosen. */
export function WeeklyCalendar() {
  const t = useTexts();
  const language = useLanguage();
  const dispatch = useDispatch();
  const today = useStoreToday();
  // A missing list counts as empty, since the spread into `requests` would fail on undefined.
  const currentTors = useSelector(TorAppSelectors.getCurrentTors) ?? [];
  const pastTors = useSelector(TorAppSelectors.getPastTors) ?? [];
  const selectedDays = useSelector(TorAppSelectors.getSelectedDays) ?? [];
  const schedule = useSelector(getKnownDays);
  // Holds a day that only stands for its month and selects nothing. `today` is read for the first
  // render alone: if it changes later, the limits move but the month on view stays.
  const [shownDay, setShownDay] = useState(today);

  const earliest = dayKey(moment(today).subtract(DAYS_BACK, 'days'));
  const latest = dayKey(moment(today).add(MONTHS_AHEAD, 'months'));
  // The arrows check and move by the same step. Only months are compared, both ends included: with
  // 8 March as the earliest day, April can go back to March although 1 March is too early, but
  // March cannot go back to February. A day that the new month lacks becomes its last one, so 31
  // May moves to 30 June.
  const beside = (direction: number) => moment(shownDay).add(direction, 'months');
  const remarks = { timeOff: t('tor.newTorScreen.timeOff'), scheduled: t('tor.newTorScreen.scheduled') };
  const dates = selectedDays.map(day => moment(day).format(MONTH_DAY)).join(', ');
  return (
    <Card>
      <HeadlineRow title={t('tor.newTorScreen.selectDates')} />
      <Rule />
      <View style={styles.calendar} {...getTestProps('calendar')}>
        <ControlledCalendar
          date={shownDay}
          locale={language}
          firstDay={SATURDAY}
          minDate={earliest}
          maxDate={latest}
          markings={markDays({
            requests: [...currentTors, ...pastTors],
            schedule,
            selectedDays,
            today,
            earliest,
            remarks,
          })}
          arrowState={direction =>
            beside(direction).isBetween(earliest, latest, 'month', '[]') ? 'enabled' : 'disabled'
          }
          onMove={direction => setShownDay(dayKey(beside(direction)))}
          onDayPress={day => dispatch(toggleDay(day.dateString))}
        />
      </View>
      <Rule />
      <Body>{`${t('tor.newTorScreen.datesSelected')}: ${dates}`}</Body>
    </Card>
  );
}

/**
 * The negative margin lets the calendar reach further out than its neighbours at the top and
 * sides; the bottom is set back to 0.
 */
const styles = StyleSheet.create({ calendar: { margin: -metrics.margins.medium, marginBottom: 0 } });
