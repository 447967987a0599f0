/*
 * Renders one day's roster as a virtualised list in a card. The date and a possible failure
 * message form the list's header, so they scroll with the rows, and rows already held can stand
 * below an error. Presses and retries are handed back to the caller.
 */
import '@velmora/platform/lists';
import { formatString, Warning } from '@velmora/wfm-ui';
import { Headline } from '@velmora/xnr-shared-components/typography';
import { FlatList, StyleSheet, View } from 'react-native';
import { useFormat } from '../components/useFormat';
import { useTexts } from '../texts';
import { Colors, Metrics } from '../theme';
import { AssociateRow } from './AssociateRow';
import type { RosterRow } from './rosterRows';

interface Props {
  readonly rosterData: readonly RosterRow[];
  readonly showClockStatus: boolean;
  /**
   * Compared as text with `today` and `tomorrow`, so all three must be day keys of the same form.
   */
  readonly date: string;
  readonly today: string;
  readonly tomorrow: string;
  readonly error: boolean;
  readonly retry: () => void;
  readonly onPress: (row: RosterRow) => void;
}

/** A large store has hundreds of associates, so only the rows near the screen are rendered. */
export function RosterCard({
  rosterData,
  showClockStatus,
  date,
  today,
  tomorrow,
  error,
  retry,
  onPress,
}: Props) {
  const t = useTexts();
  const format = useFormat();

  // Today and tomorrow have sentences of their own; for another day, its month and day are put
  // into a general one.
  function failure() {
    if (date === today) return t('roster.unable_to_load_today_roster');
    if (date === tomorrow) return t('roster.unable_to_load_tomorrow_roster');
    return formatString(t('roster.unable_to_load_roster_day'), format(date, 'M/D'));
  }

  // The key joins the user with the start of the first shift, which keeps two rows of one
  // associate apart if those starts differ. A `windowSize` of 5 keeps about two screen heights
  // rendered above and two below the visible one.
  return (
    <FlatList
      testID="roster"
      data={rosterData}
      keyExtractor={row => `${row.userId} ${row.storeSchedule?.[0]?.startTime}`}
      initialNumToRender={14}
      windowSize={5}
      contentContainerStyle={styles.card}
      ListHeaderComponent={
        <View style={styles.header}>
          <Headline role="heading">{format(date, 'dddd, MMM D')}</Headline>
          {error && (
            <Warning noIcon retry={retry} retryTestID="rosterRetry">
              {failure()}
            </Warning>
          )}
        </View>
      }
      renderItem={({ item, index }) => (
        <AssociateRow row={item} index={index} showClockStatus={showClockStatus} onPress={onPress} />
      )}
    />
  );
}

/**
 * `overflow` clips the striped and pressed rows to the card's rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 12,
    marginBottom: 12,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: Metrics.radius.card,
    borderColor: Colors.SilverGray,
    backgroundColor: Colors.White,
  },
  header: { gap: 12, padding: 12 },
});
