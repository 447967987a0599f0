/*
 * Opens the time-only picker on the punch's time and writes what is picked back to the store as a
 * moment in the store's zone. Values are held while the picker is still moving; choosing one
 * returns to the punch dialog, and cancelling drops the punch. Both of these wait for the picker
 * to be hidden first.
 */
import type { Moment } from '@velmora/dates';
import { useDispatch, useSelector } from '@velmora/global-store';
import { useAfterHiding } from '@velmora/ui-components/hooks';
import { DateTimePickerModal, type DateTimePickerModalProps } from '@velmora/xnr-shared-components/pickers';
import { useEffect } from 'react';
import { Platform } from 'react-native';
import {
  convertDateIgnoreTzToMomentTz,
  convertMomentIgnoreTzToDateTz,
  findLastTime,
  getMomentObject,
} from '../../shared/dates';
import { getTestProps } from '../../shared/testProps';
import { ClockAppActions, ClockAppSelectors } from '../../state/clockApp';
import { TimeSelectors } from '../../state/time';
import { useTexts } from '../../texts';
import { resumePunchDialog } from '../workflows/openPunchDialog';

type Options = 'minuteInterval' | 'cancelTextStyle' | 'titleTextStyle' | 'confirmTextStyle';

/**
 * Callers may set just these options, which are spread after the fixed props, so the type is what
 * keeps them from replacing a handler.
 */
interface TimePickerProps extends Pick<DateTimePickerModalProps, Options> {
  readonly punchTime: Moment | null;
}

/** Picks a time on the store's wall clock, wherever the device thinks it is. */
export function TimePicker({ punchTime, ...options }: TimePickerProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const isShown = useSelector(ClockAppSelectors.getShowTimePicker);
  const zone = useSelector(TimeSelectors.getTimeZone);
  const { afterHiding, onModalHide } = useAfterHiding();
  const hide = () => dispatch(ClockAppActions.setShowTimePicker(false));
  const now = getMomentObject(useSelector(TimeSelectors.getKorvaniTime) ?? Date.now(), zone);
  // The picker gives a time without a meaningful day, so findLastTime takes its latest occurrence
  // up to now: at 00:05 on 3 March, 23:55 becomes 2 March. Without a zone the time cannot be
  // placed and null is stored.
  const hold = (picked: Date) =>
    dispatch(
      ClockAppActions.setPunchTime(
        zone ? findLastTime(convertDateIgnoreTzToMomentTz(picked, zone), now) : null,
      ),
    );

  // A time picked for a punch that has been cancelled, as by leaving the app, would go nowhere.
  const isCancelled = !useSelector(ClockAppSelectors.getPunchType);
  useEffect(() => {
    if (isShown && isCancelled) dispatch(ClockAppActions.setShowTimePicker(false));
  }, [isShown, isCancelled, dispatch]);

  function choose(picked: Date) {
    hold(picked);
    afterHiding(() => dispatch(resumePunchDialog()));
    hide();
  }

  function abandon() {
    // The fields are reset after hiding, so that the picker does not lose its value while it is
    // still on the screen.
    afterHiding(() => dispatch(ClockAppActions.resetPunchFields()));
    hide();
  }

  return (
    <DateTimePickerModal
      mode="time"
      visible={isShown}
      value={
        punchTime &&
        convertMomentIgnoreTzToDateTz(getMomentObject(punchTime, zone), Platform.OS === 'android')
      }
      title={t('buttons.titleText')}
      cancelText={t('buttons.cancelText')}
      confirmText={t('buttons.confirmText')}
      confirmTestID="ConfirmButton"
      onChange={hold}
      onSelect={choose}
      onCancel={abandon}
      onModalHide={onModalHide}
      {...options}
      {...getTestProps('AdjustTimePicker')}
    />
  );
}
