/*
 * Shows one shift with its duration and events, who last changed that day's schedule, and a button
 * that leads to the swaps available for the shift. The shift itself comes in with the route
 * parameters; only the last change is fetched here, by `LastModified`. `hideActions` removes both
 * that line and the button, so no request for the last change is made then.
 */
import type { MomentInput } from '@velmora/dates';
import { useAsync } from '@velmora/ui-components/useAsync';
import { dayKey, useToday } from '@velmora/wfm-ui/dates';
import { Body, Body2, Headline, ImageIcon, Touchable } from '@velmora/xnr-shared-components';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ShiftEvents } from '../components/ShiftEvents';
import { useFormat } from '../components/useFormat';
import type { ScreenProps } from '../routes';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors, images } from '../theme';
import { useImpersonation } from '../workflows/associate';
import { useFeatureFlags } from '../workflows/featureFlags';
import { fetchLastModification, formatName } from './lastModification';

function LastModified({ date }: { readonly date: MomentInput }) {
  const t = useTexts();
  const format = useFormat();
  const [associate] = useImpersonation();
  // The request is made of the associate and the date, so both are dependencies; with one left
  // out, the line could go on describing another person or day.
  const { result, error } = useAsync(() => fetchLastModification({ ...associate, date }), [associate, date]);
  // A day without changes gives an empty record, which has no `modifiedOn`, so nothing is drawn. A
  // failed request and the time before the first result look the same: the line is an extra and
  // shows no error of its own.
  if (error || !result?.modifiedOn) return null;
  return (
    <Body style={styles.modified}>
      <Body2>{`${t('shiftDetails.modified_by')} ${formatName(result.modifiedBy)} `}</Body2>
      {format(result.modifiedOn, 'MM/DD/YY h:mma')}
    </Body>
  );
}

export function ShiftDetailsScreen({ navigation, route }: ScreenProps<'scheduleNav.shiftDetailsScreen'>) {
  const t = useTexts();
  const today = useToday();
  const { shiftSwaps, hideMeals } = useFeatureFlags();
  // The parameters may be missing altogether. The date then falls back to today, and the undefined
  // shift is met by the optional chaining below. The swap button compares `dayKey(date)` with
  // `today` as plain values, so it needs day keys that sort in the order of their dates.
  const { shift, date = today, loadSchedule, hideActions } = route.params ?? {};

  return (
    <ScrollView style={styles.page}>
      <View style={styles.card}>
        <View style={styles.top}>
          <Headline role="heading" style={styles.title}>
            {t('shiftDetails.shift_schedule')}
          </Headline>
          <Headline>{`${shift?.duration ?? ''} h`}</Headline>
        </View>
        <ShiftEvents jobs={shift?.transitions} meals={shift?.meals} hideMeals={hideMeals} />
        {/* The service tells only of the viewer's own schedule, which says nothing of a colleague's shift. */}
        {!hideActions && <LastModified date={date} />}
        {shiftSwaps && !hideActions && dayKey(date) >= today && (
          <Touchable
            testID="availSwapsButton"
            style={styles.swap}
            pressedStyle={styles.pressed}
            onPress={() => navigation.navigate('scheduleNav.availableSwaps', { loadSchedule, date, shift })}
          >
            <ImageIcon source={images.swapShift} size={24} color={Colors.Gray160} />
            <Body2>{t('shiftDetails.swap_shift')}</Body2>
          </Touchable>
        )}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.Gray },
  card: { ...ApplicationStyles.card, margin: 16, padding: 16 },
  top: { flexDirection: 'row', gap: 8, marginBottom: 8 },
  title: { flex: 1 },
  modified: { marginTop: 8, paddingTop: 16, borderTopWidth: 1, borderTopColor: Colors.SilverGray },
  swap: {
    alignItems: 'center',
    gap: 4,
    marginTop: 16,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Colors.Gray160,
  },
  pressed: { backgroundColor: Colors.Gray10 },
});
