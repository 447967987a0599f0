import { useDispatch, useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { Body, Touchable } from '@velmora/xnr-shared-components';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from '../components/Picture';
import { ClockAppActions, ClockAppSelectors } from '../state/clockApp';
import { getIsTimeClockOffered } from '../state/selectors';
import { useTexts } from '../texts';
import { colors, metrics } from '../theme';

interface TimeClockIconWidgetProps {
  readonly testID?: string;
  readonly style?: StyleProp<ViewStyle>;
  /** Called after the widget has done its own part. */
  readonly onPress?: () => void;
}

/** The shortcut on the Me tab: opens the time clock, or says why it cannot be used. */
export function TimeClockIconWidget({ testID = 'onTimeClock', style, onPress }: TimeClockIconWidgetProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const { enabled, errMessage } = useSelector(ClockAppSelectors.getClockingStatus);
  if (!useSelector(getIsTimeClockOffered)) return null;

  function open() {
    if (enabled) navigate('timeClockTabs');
    else
      dispatch(
        ClockAppActions.showModalMessage({
          headerText: 'clocking.unknown.sorry',
          bodyText1: errMessage ?? '',
        }),
      );
    onPress?.();
  }

  return (
    <Touchable testID={testID} style={[styles.button, style]} pressedStyle={styles.pressed} onPress={open}>
      <View style={styles.holder}>
        <Picture name="timeClock" />
      </View>
      <Body style={styles.label}>{t('clocking.title.widgetIcon')}</Body>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', gap: metrics.margins.base },
  pressed: { opacity: 0.5 },
  holder: {
    padding: metrics.margins.large,
    borderRadius: metrics.radius.circle,
    backgroundColor: colors.warningBoxBackground,
  },
  label: { textAlign: 'center', color: colors.headerText },
});
