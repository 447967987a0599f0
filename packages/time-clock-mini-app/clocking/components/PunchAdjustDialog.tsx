/*
 * Shows the old time struck through, above a picker for the new time and one for the reason.
 * Whether the sheet is open and which time was picked live in the punch log's state, while the
 * punch itself stays in the clock app's state. Cancelling clears the punch, and an effect that
 * watches for this closes the sheet; confirming closes it directly and sends the punch.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { useAfterHiding } from '@velmora/ui-components/hooks';
import { Caption, Price } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomActionSheet } from '../../components/BottomActionSheet';
import { PunchEditReasonPicker } from '../../punchLog/components/PunchEditReasonPicker';
import { PunchLogTimePicker } from '../../punchLog/components/PunchLogTimePicker';
import { ClockAppActions, ClockAppSelectors } from '../../state/clockApp';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { metrics } from '../../theme';
import { confirmPunchAdjustDialog } from '../workflows/confirmPunch';

interface PunchAdjustDialogProps {
  readonly title: string;
  readonly punchTypeStr: string;
  /** As it is shown. */
  readonly punchTime: string;
  readonly isBack?: boolean;
}

/** Gives the punch that is about to be sent another time, and a reason for that. */
export function PunchAdjustDialog({ title, punchTypeStr, punchTime, isBack }: PunchAdjustDialogProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const isShown = useSelector(PunchLogSelectors.getShowPunchAdjustDialog);
  // startAdjustingTime fills this with the punch's current time before opening the sheet. While it
  // is empty, the reason cannot be submitted.
  const newTime = useSelector(PunchLogSelectors.getAdjustedPunchTime);
  const [isPicking, setIsPicking] = useState(false);
  const { afterHiding, onModalHide } = useAfterHiding();

  // Closing the sheet cancels the punch, and so does leaving the app. Its time must not stay for the next one.
  const isCancelled = !useSelector(ClockAppSelectors.getPunchType);
  useEffect(() => {
    // After confirm the sheet is already marked as hidden, so a punch type that is cleared later
    // does not set off this cleanup.
    if (!isShown || !isCancelled) return;
    // The component stays mounted between punches, so a picker left open here would be open again
    // for the next one.
    setIsPicking(false);
    dispatch(PunchLogActions.setShowPunchAdjustDialog(false));
    dispatch(PunchLogActions.resetAdjustedPunch());
  }, [isShown, isCancelled, dispatch]);

  function confirm() {
    // Resetting waits until the sheet is gone: confirmPunchAdjustDialog gets no arguments and
    // needs the adjusted time and reason from the store.
    afterHiding(() => dispatch(PunchLogActions.resetAdjustedPunch()));
    dispatch(PunchLogActions.setShowPunchAdjustDialog(false));
    void dispatch(confirmPunchAdjustDialog());
  }

  // Touches the punch alone; the effect above sees that its type is gone and does the closing and
  // resetting.
  const cancel = () => dispatch(ClockAppActions.punchDialogCancel());
  return (
    <BottomActionSheet
      show={isShown}
      header={title}
      subheader={t('clocking.punchAdjust.punchAdjustDescription')}
      isBack={isBack}
      onBack={cancel}
      closeActionSheet={cancel}
      onModalHide={onModalHide}
    >
      <View style={styles.punch}>
        <Caption>{punchTypeStr}</Caption>
        <Price size="large" style={styles.struck}>
          {punchTime}
        </Price>
      </View>
      <PunchLogTimePicker
        showTimePicker={isPicking}
        setShowTimePicker={setIsPicking}
        handleTimePickerUpdate={() => setIsPicking(false)}
      />
      <PunchEditReasonPicker isButtonDisabled={!newTime} onSubmit={confirm} />
    </BottomActionSheet>
  );
}

const styles = StyleSheet.create({
  punch: { alignItems: 'center', marginVertical: metrics.margins.base },
  struck: { textDecorationLine: 'line-through' },
});
