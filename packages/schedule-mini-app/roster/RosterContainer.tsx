/*
 * Offers a strip of days and shows the store roster of the chosen one. Choosing a chip changes
 * `date`, which starts a fetch unless that day is already held in `rosters`; the card then reads
 * its rows from there. Pressing a row opens that colleague's schedule.
 */
import { getUser, hasValidValue, useSelector } from '@velmora/global-store';
import { useAsync } from '@velmora/ui-components/useAsync';
import { DateUtils, dayKey, useToday } from '@velmora/wfm-ui/dates';
import { Body, Touchable } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Loading } from '../components/Loading';
import { useFormat } from '../components/useFormat';
import type { ScreenProps } from '../routes';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { RosterCard } from './RosterCard';
import { fetchRoster, getWeekDates, type RosterRow } from './rosterRows';

/** Who works in the user's store on a day of the next two weeks. */
export function RosterContainer({ navigation }: ScreenProps<'scheduleNav.roster'>) {
  const t = useTexts();
  const format = useFormat();
  const { siteId, countryCode } = useSelector(getUser) ?? {};
  const today = useToday();
  const tomorrow = dayKey(DateUtils.addDaysToDate(today, 1));
  // Takes only the first value of `today`, so the chosen day stays put if `today` changes later.
  const [date, setDate] = useState(today);
  // Rosters by day key, kept while the screen is mounted, so going back to a loaded day shows it
  // without a new fetch.
  const [rosters, setRosters] = useState<Readonly<Record<string, readonly RosterRow[] | undefined>>>({});

  const { fetching, error, reload } = useAsync(async () => {
    // A day already held isn't fetched again, and without a valid site and a country there is
    // nothing to ask for.
    if (rosters[date] || !hasValidValue(siteId) || !countryCode) return;
    const rows = await fetchRoster(siteId, countryCode, date);
    // Stored under the day it was asked for, so a late answer can't appear under another chip. The
    // updater form keeps days that were added in the meantime.
    setRosters(held => ({ ...held, [date]: rows }));
  }, [date]);

  const chips = [
    { day: today, label: t('roster.today'), testID: 'rosterTodayButton' },
    { day: tomorrow, label: t('roster.tomorrow'), testID: 'rosterTomorrowButton' },
    ...getWeekDates(today).map(({ date: day }) => ({
      day,
      label: format(day, 'ddd M/D'),
      testID: 'rosterFutureButton',
    })),
  ];

  // `facilityNumber` may arrive as a number or as text; `site` is passed on as text.
  const open = ({ userId, nameToDisplay, facilityNumber }: RosterRow) =>
    navigation.navigate('scheduleNav.associateView', {
      userInfo: { userId, displayName: nameToDisplay, site: String(facilityNumber) },
    });

  // The loader appears only for a day with no rows held. `key={date}` mounts a new card for each
  // day, so its list starts at the top, and clock dots are drawn for today alone.
  return (
    <View style={styles.screen}>
      <ScrollView
        horizontal
        role="radiogroup"
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.chips}
      >
        {chips.map(({ day, label, testID }) => (
          <Touchable
            key={day}
            testID={testID}
            hitSlop={4}
            accessibilityRole="radio"
            aria-checked={day === date}
            style={[styles.chip, day === date && styles.selected]}
            onPress={() => setDate(day)}
          >
            <Body style={{ color: day === date ? Colors.White : Colors.Black }}>{label}</Body>
          </Touchable>
        ))}
      </ScrollView>
      {fetching && !rosters[date] ? (
        <Loading />
      ) : (
        <RosterCard
          key={date}
          rosterData={rosters[date] ?? []}
          showClockStatus={date === today}
          date={date}
          today={today}
          tomorrow={tomorrow}
          error={!!error}
          retry={reload}
          onPress={open}
        />
      )}
    </View>
  );
}

/**
 * A ScrollView grows by default; without `flexGrow: 0` the strip would share the screen's height
 * with the roster.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.Gray },
  strip: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: 8, padding: 12 },
  chip: { paddingHorizontal: 16, paddingVertical: 8, borderRadius: 18, backgroundColor: Colors.Gray10 },
  selected: { backgroundColor: Colors.Black },
});
