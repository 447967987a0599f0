import type { Moment } from '@velmora/dates';
import { useDispatch, useSelector } from '@velmora/global-store';
import { DateTimePickerModal, type DateTimePickerModalProps } from '@velmora/xnr-shared-components/pickers';
import { Platform } from 'react-native';
import { TimeSelectors } from '../../serverTime/state/time';
import {
  convertDateIgnoreTzToMomentTz,
  convertMomentIgnoreTzToDateTz,
  getMomentObject,
} from '../../shared/dates';
import { ClockAppActions, ClockAppSelectors } from '../../shared/state/clockApp';
import { getTestProps } from '../../shared/testProps';
import { useTexts } from '../../texts';
import { resumePunchDialog } from '../workflows/openPunchDialog';
import { useAfterHiding } from './useAfterHiding';

interface TimePickerProps extends Pick<DateTimePickerModalProps, 'minuteInterval'> {
  readonly punchTime: Moment | null;
}

/** Picks a time on the store's wall clock, wherever the device thinks it is. */
export function TimePicker({ punchTime, minuteInterval }: TimePickerProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const isShown = useSelector(ClockAppSelectors.getShowTimePicker);
  const zone = useSelector(TimeSelectors.getTimeZone);
  const { afterHiding, onModalHide } = useAfterHiding();

  function choose(picked: Date) {
    dispatch(ClockAppActions.setPunchTime(zone ? convertDateIgnoreTzToMomentTz(picked, zone) : null));
    afterHiding(resumePunchDialog());
    dispatch(ClockAppActions.setShowTimePicker(false));
  }

  function abandon() {
    afterHiding(ClockAppActions.resetPunchFields());
    dispatch(ClockAppActions.setShowTimePicker(false));
  }

  return (
    <DateTimePickerModal
      mode="time"
      visible={isShown}
      value={
        punchTime &&
        convertMomentIgnoreTzToDateTz(getMomentObject(punchTime, zone), Platform.OS === 'android')
      }
      minuteInterval={minuteInterval}
      title={t('buttons.titleText')}
      cancelText={t('buttons.cancelText')}
      confirmText={t('buttons.confirmText')}
      confirmTestID="ConfirmButton"
      onSelect={choose}
      onCancel={abandon}
      onModalHide={onModalHide}
      {...getTestProps('AdjustTimePicker')}
    />
  );
}
