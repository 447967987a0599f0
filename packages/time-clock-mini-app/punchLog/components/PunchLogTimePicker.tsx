import { type Moment, moment } from '@velmora/dates';
import { useDispatch, useSelector } from '@velmora/global-store';
import { DateTimePickerModal } from '@velmora/xnr-shared-components/pickers';
import { Platform } from 'react-native';
import {
  convertDateIgnoreTzToMomentTz,
  convertMomentIgnoreTzToDateTz,
  getMomentObject,
} from '../../shared/dates';
import { getTestProps } from '../../shared/testProps';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { TimeSelectors } from '../../state/time';
import { useTexts } from '../../texts';

interface PunchLogTimePickerProps {
  readonly showTimePicker: boolean;
  /** With the time that was confirmed, or with null after a cancel. */
  readonly handleTimePickerUpdate: (time: Moment | null) => void;
}

/** Picks a time on the store's wall clock, starting from the held one, and holds the result. */
export function PunchLogTimePicker({ showTimePicker, handleTimePickerUpdate }: PunchLogTimePickerProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const zone = useSelector(TimeSelectors.getTimeZone);
  const held = useSelector(PunchLogSelectors.getAdjustedPunchTime);
  const now = useSelector(TimeSelectors.getKorvaniTime);
  const start = getMomentObject(held ?? now ?? moment(), zone);

  function confirm(picked: Date) {
    const time = zone ? convertDateIgnoreTzToMomentTz(picked, zone).startOf('minute') : null;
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
