/*
 * Shows one availability in full: its period, the week in which it takes effect and the time
 * windows of each weekday, with a switch between weeks if its pattern has several. Below that
 * comes a table of future availabilities, if the route brings any. All data arrives in the route's
 * params; the only state is the chosen week.
 */
import { getKorvaniWeek } from '@velmora/wfm-ui/dates';
import { Body, Divider, Headline, Segmented } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../routes';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { AvailabilityDay } from './AvailabilityDay';
import { FutureTable } from './FutureTable';
import { Period } from './Period';

/**
 * The order of the rows, from Saturday to Friday. The names are also compared with `dayOfWeek` in
 * the data and used as translation keys, so they must stay in English and match both.
 */
const WEEKDAYS = ['Saturday', 'Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday'] as const;

export function AvailabilityScreen({
  navigation,
  route,
}: ScreenProps<'scheduleNav.availability' | 'scheduleNav.futureAvailability'>) {
  const t = useTexts();
  const { current, future, heading } = route.params;
  // Counts from 1 like `weekNumber` in the data, whereas the segments count from 0; hence the
  // shifts by one at the control.
  const [week, setWeek] = useState(1);
  const windows = current.generalAvailability ?? [];
  // The highest week number, not the number of windows: windows in weeks 1 and 3 give 3 segments,
  // and week 2 then shows each day as unavailable. The 1 keeps an empty list from giving
  // -Infinity.
  const weekCount = Math.max(1, ...windows.map(window => window.weekNumber));
  const futureHeading = t('availabilityScreen.future_availability');

  return (
    <ScrollView tabIndex={0} style={styles.page} contentContainerStyle={styles.blocks}>
      <View style={styles.block}>
        <View style={styles.top}>
          <Headline role="heading">{heading}</Headline>
          <Period availability={current} texts="availabilityScreen" />
          <Body>{`${t('availabilityScreen.effective_as_of')} ${getKorvaniWeek(current.effectiveFrom)}`}</Body>
        </View>
        <Divider />
        {weekCount > 1 && (
          <Segmented
            small
            style={styles.weeks}
            segments={Array.from(
              { length: weekCount },
              (_, index) => `${t('availabilityScreen.week')} ${index + 1}`,
            )}
            selectedIndex={week - 1}
            onChange={index => setWeek(index + 1)}
          />
        )}
        {WEEKDAYS.map((day, index) => (
          <AvailabilityDay
            key={day}
            row={index + 1}
            dayOfWeek={t(`daysOfTheWeek.${day}`)}
            availTimes={windows.filter(window => window.weekNumber === week && window.dayOfWeek === day)}
          />
        ))}
      </View>
      {future?.length ? (
        <View style={styles.block}>
          <Headline role="heading" style={styles.top}>
            {futureHeading}
          </Headline>
          <FutureTable
            records={future}
            onPress={record =>
              navigation.navigate('scheduleNav.futureAvailability', {
                current: record,
                heading: futureHeading,
              })
            }
          />
        </View>
      ) : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.Gray },
  blocks: { gap: 16, paddingBottom: 16 },
  block: { backgroundColor: Colors.White },
  top: { gap: 12, padding: 16 },
  weeks: { margin: 16 },
});
