import { type Moment, moment } from '@velmora/dates';
import { useDispatch, useSelector } from '@velmora/global-store';
import { DateTimePickerModal } from '@velmora/xnr-shared-components/pickers';
import { Platform } from 'react-native';
import {
  convertDateIgnoreTzToMomentTz,
  convertMomentIgnoreTzToDateTz,
  findLastTime,
  getMomentObject,
  onDate,
} from '../../shared/dates';
import { getTestProps } from '../../shared/testProps';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { TimeSelectors } from '../../state/time';
import { useTexts } from '../../texts';

/** No clock changes on this day, neither the store's nor the device's, so every time of day can be picked. */
const ORDINARY_DAY = moment('2024-02-01');

interface PunchLogTimePickerProps {
  readonly showTimePicker: boolean;
  /** Finds the time that is meant by a clock time. By default it is that of a punch that is just being made. */
  readonly findTime?: (clockTime: Moment) => Moment;
  /** With the time that was confirmed, or with null after a cancel. */
  readonly handleTimePickerUpdate: (time: Moment | null) => void;
}

/** Picks a time on the store's wall clock, starting from the held one, and holds the result. */
export function PunchLogTimePicker({
  showTimePicker,
  findTime,
  handleTimePickerUpdate,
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
      {...getTestProps('AdjustTimePicker')}
    />
  );
}
