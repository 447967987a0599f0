/*
 * Lays out the row of shortcuts under the profile: the schedule, time-off requests and the time
 * clock. The first is drawn here and hidden by a feature flag, while the other two are widgets
 * that get a style and a press handler. Presses are logged under their own event names, and two of
 * them also navigate.
 */
import { ConfigKey, useFeatureFlags } from '@velmora/schedule-mini-app';
import { navigate } from '@velmora/shared-navigation';
import { TimeClockIconWidget, TorIconWidget } from '@velmora/time-clock-mini-app';
import { Body, CalendarIcon, ColorScale, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { logEvent } from '../services/reporting';
import { useTexts } from '../texts';

/**
 * Opens the schedule without naming a screen or tab inside it, unlike the requests shortcut.
 */
function openSchedule() {
  logEvent('fullScheduleBtnTapped');
  navigate('scheduleScreen');
}

/**
 * Goes to the same screen as the full schedule, but names the nested screen and the tab with index
 * 1. Tabs put in another order there would need a new index here.
 */
function openMyRequests() {
  logEvent('timeOffRequestBtnTapped');
  navigate('scheduleScreen', { screen: 'scheduleNav.schedule', params: { tabIndex: 1 } });
}

/** Each of the other mini apps' widgets decides by itself whether it shows. */
export function Shortcuts() {
  const t = useTexts();
  // An unset flag counts as false, so the schedule shortcut shows until the flag turns true.
  const noSchedule = useFeatureFlags()[ConfigKey.noSchedule];
  return (
    <View style={styles.row}>
      {!noSchedule && (
        <Touchable
          testID="viewFullSchedule"
          style={[styles.shortcut, styles.own]}
          pressedStyle={styles.pressed}
          onPress={openSchedule}
        >
          <View style={styles.circle}>
            <CalendarIcon size={24} color={ColorScale.green[130]} />
          </View>
          <Body style={styles.label}>{t('profile.fullSchedule')}</Body>
        </Touchable>
      )}
      <TorIconWidget testID="onTimeOffRequests" style={styles.shortcut} onPress={openMyRequests} />
      <TimeClockIconWidget
        testID="onTimeClock"
        style={styles.shortcut}
        onPress={() => logEvent('timeClockBtnTapped')}
      />
    </View>
  );
}

/**
 * Equal `flex` shares the row among the shortcuts that show, so the rest widen when one is hidden.
 * The circle measures 24 for the icon plus twice 16 of padding, 56 in all, and its radius of 28 is
 * half of that.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingHorizontal: 4,
    borderTopWidth: 1,
    borderColor: ColorScale.gray[10],
  },
  shortcut: { flex: 1, paddingHorizontal: 4, paddingVertical: 16 },
  own: { alignItems: 'center', gap: 8 },
  // As large as its neighbours' circles.
  circle: { padding: 16, borderRadius: 28, backgroundColor: ColorScale.green[10] },
  label: { textAlign: 'center' },
  pressed: { opacity: 0.5 },
});
