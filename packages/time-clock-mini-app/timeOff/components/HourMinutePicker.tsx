/*
 * Shows a bottom sheet with two wheels, one for whole hours and one for quarters, whose positions
 * are worked out from the `hours` text on each render. A turn joins both wheels into a new text
 * and puts it in the store at once; the wheels stand on it when it comes back as the `hours` prop.
 * A flag in the store decides whether the sheet is open.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { BottomModal, PrimaryButton, Subheader } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TorAppActions, TorAppSelectors } from '../../state/timeOffRequest';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';
import { MIDDLE_ROW_HEIGHT, TumblerInput } from './TumblerInput';

/**
 * Runs from 0 to 12, so a position on the wheel is also the hour and needs no lookup.
 */
const HOURS = Array.from({ length: 13 }, (_, hour) => String(hour));
/**
 * Must keep the length and order of `HUNDREDTHS`, as one position stands for both: 2 is '30' on
 * the wheel and '50' in the text.
 */
const MINUTES = ['00', '15', '30', '45'];
/** The same quarters, as the hours text writes them. */
const HUNDREDTHS = ['00', '25', '50', '75'];

interface HourMinutePickerProps {
  readonly hours: string;
  readonly onChoose: () => void;
}

/** The wheels keep nothing themselves: they always stand on the hours of the day at hand. */
export function HourMinutePicker({ hours, onChoose }: HourMinutePickerProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const { bottom } = useSafeAreaInsets();
  const isShown = useSelector(TorAppSelectors.getShowTimePicker);
  // "7.50" gives hour 7 and quarter 2, shown as 30 minutes. A text without a dot, or with a
  // fraction that is no quarter, finds index -1, which is raised to 0.
  const [whole, hundredths = ''] = hours.split('.');
  const hour = Number(whole);
  const quarter = Math.max(HUNDREDTHS.indexOf(hundredths), 0);

  function store(newHour: number, newQuarter: number) {
    onChoose();
    dispatch(TorAppActions.setSelectedHours(`${newHour}.${HUNDREDTHS[newQuarter]}`));
  }
  const close = () => dispatch(TorAppActions.setShowTimePicker(false));

  // Stores even when no wheel was turned, so that confirming the hours as they stand counts as a
  // choice too. The backdrop and the back button only close, and keep the turns already stored.
  function confirm() {
    store(hour, quarter);
    close();
  }

  const [hoursUnit, minutesUnit] = [t('dateAndTimes.hoursBig'), t('dateAndTimes.minutesBig')];
  return (
    <BottomModal
      isVisible={isShown}
      accessibilityLabel={t('tor.torSubmissionScreen.hoursRequested')}
      onBackdropPress={close}
      onBackButtonPress={close}
    >
      <View style={[styles.sheet, { paddingBottom: bottom + metrics.margins.large }]}>
        <PrimaryButton style={styles.done} onPress={confirm}>
          {t('buttons.confirmText')}
        </PrimaryButton>
        <View style={styles.wheels}>
          <View style={styles.band} />
          <TumblerInput
            values={HOURS}
            position={hour}
            unit={hoursUnit}
            onTurn={turned => store(turned, quarter)}
          />
          <Subheader>{hoursUnit}</Subheader>
          <TumblerInput
            values={MINUTES}
            position={quarter}
            unit={minutesUnit}
            onTurn={turned => store(hour, turned)}
          />
          <Subheader>{minutesUnit}</Subheader>
        </View>
      </View>
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  sheet: {
    borderTopLeftRadius: metrics.modalRadius,
    borderTopRightRadius: metrics.modalRadius,
    backgroundColor: colors.white,
  },
  done: { alignSelf: 'flex-end', margin: metrics.margins.large },
  wheels: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: metrics.margins.xsmall,
  },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: MIDDLE_ROW_HEIGHT,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.line,
  },
});
