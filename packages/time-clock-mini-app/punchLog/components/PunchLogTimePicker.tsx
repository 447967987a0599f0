import { type Moment, moment } from '@velmora/dates';
import { useDispatch, useSelector } from '@velmora/global-store';
import { Subheader, Touchable } from '@velmora/xnr-shared-components';
import { DateTimePickerModal, type DateTimePickerModalProps } from '@velmora/xnr-shared-components/pickers';
import { Platform, StyleSheet } from 'react-native';
import { Picture } from '../../components/Picture';
import {
  convertDateIgnoreTzToMomentTz,
  convertMomentIgnoreTzToDateTz,
  findLastTime,
  getMomentObject,
  getMomentTimeString,
  onDate,
} from '../../shared/dates';
import { getTestProps } from '../../shared/testProps';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { TimeSelectors } from '../../state/time';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';

/** No clock changes on this day, neither the store's nor the device's, so every time of day can be picked. */
const ORDINARY_DAY = moment('2024-02-01');

interface PunchLogTimePickerProps extends Pick<DateTimePickerModalProps, 'minuteInterval'> {
  readonly showTimePicker: boolean;
  /** When given, a row that shows the held time opens the picker. */
  readonly setShowTimePicker?: (isShown: boolean) => void;
  /** Finds the time that is meant by a clock time. By default it is that of a punch that is just being made. */
  readonly findTime?: (clockTime: Moment) => Moment;
  /** With the time that was confirmed, or with null after a cancel. */
  readonly handleTimePickerUpdate: (time: Moment | null) => void;
}

/** Picks a time on the store's wall clock, starting from the held one, and holds the result. */
export function PunchLogTimePicker({
  showTimePicker,
  setShowTimePicker,
  findTime,
  handleTimePickerUpdate,
  minuteInterval,
}: PunchLogTimePickerProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const zone = useSelector(TimeSelectors.getTimeZone);
  const held = useSelector(PunchLogSelectors.getAdjustedPunchTime);
  const now = getMomentObject(useSelector(TimeSelectors.getKorvaniTime) ?? moment(), zone);
  const start = onDate(held ?? now, ORDINARY_DAY);

  function confirm(picked: Date) {
    const clockTime = zone && convertDateIgnoreTzToMomentTz(picked, zone).startOf('minute');
    const time = clockTime ? (findTime?.(clockTime) ?? findLastTime(clockTime, now)) : null;
    dispatch(PunchLogActions.setAdjustedPunchTime(time));
    handleTimePickerUpdate(time);
  }

  return (
    <>
      {setShowTimePicker && (
        <Touchable
          style={styles.input}
          onPress={() => setShowTimePicker(true)}
          {...getTestProps('inputShowTimePicker')}
        >
          <Picture name="timeClock" />
          <Subheader style={!held && styles.placeholder}>
            {held ? getMomentTimeString(held, zone) : t('clocking.punchEdit.inputPlaceholder')}
          </Subheader>
        </Touchable>
      )}
      <DateTimePickerModal
        mode="time"
        visible={showTimePicker}
        value={convertMomentIgnoreTzToDateTz(start, Platform.OS === 'android')}
        title={t('buttons.titleText')}
        cancelText={t('buttons.cancelText')}
        confirmText={t('buttons.confirmText')}
        cancelTestID="CancelButton"
        confirmTestID="ConfirmButton"
        onSelect={confirm}
        onCancel={() => handleTimePickerUpdate(null)}
        minuteInterval={minuteInterval}
        {...getTestProps('AdjustTimePicker')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  input: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: metrics.margins.medium,
    minHeight: metrics.icons.xl,
    paddingHorizontal: metrics.margins.large,
    borderWidth: metrics.borderWidthRegular,
    borderRadius: metrics.radius.chip,
    borderColor: colors.borderDark,
  },
  placeholder: { color: colors.chatInputPlaceholder },
});
