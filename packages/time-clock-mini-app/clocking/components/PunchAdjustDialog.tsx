import { useDispatch, useSelector } from '@velmora/global-store';
import { useAfterHiding } from '@velmora/ui-components/hooks';
import { Caption, Price, Subheader, Touchable } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomActionSheet } from '../../components/BottomActionSheet';
import { Picture } from '../../components/Picture';
import { useDayText } from '../../components/useDayText';
import { useLastValue } from '../../components/useLastValue';
import { PunchEditReasonPicker } from '../../punchLog/components/PunchEditReasonPicker';
import { PunchLogTimePicker } from '../../punchLog/components/PunchLogTimePicker';
import { getMomentTimeString } from '../../shared/dates';
import { getTestProps } from '../../shared/testProps';
import { ClockAppActions, ClockAppSelectors } from '../../state/clockApp';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { TimeSelectors } from '../../state/time';
import { useTexts } from '../../texts';
import { colors, metrics } from '../../theme';
import { confirmPunchAdjustDialog } from '../workflows/confirmPunch';

/** Gives the punch that is about to be sent another time, and a reason for that. */
export function PunchAdjustDialog({ punchTypeStr }: { readonly punchTypeStr: string }) {
  const t = useTexts();
  const dayText = useDayText();
  const dispatch = useDispatch();
  const isShown = useSelector(PunchLogSelectors.getShowPunchAdjustDialog);
  const zone = useSelector(TimeSelectors.getTimeZone);
  const punchTime = useLastValue(useSelector(ClockAppSelectors.getPunchTime), isShown);
  const newTime = useSelector(PunchLogSelectors.getAdjustedPunchTime);
  const [isPicking, setIsPicking] = useState(false);
  const { afterHiding, onModalHide } = useAfterHiding();

  // Closing the sheet cancels the punch, and so does leaving the app. Its time must not stay for the next one.
  const isCancelled = !useSelector(ClockAppSelectors.getPunchType);
  useEffect(() => {
    if (!isShown || !isCancelled) return;
    setIsPicking(false);
    dispatch(PunchLogActions.setShowPunchAdjustDialog(false));
    dispatch(PunchLogActions.resetAdjustedPunch());
  }, [isShown, isCancelled, dispatch]);

  function confirm() {
    afterHiding(() => dispatch(confirmPunchAdjustDialog()));
    dispatch(PunchLogActions.setShowPunchAdjustDialog(false));
  }

  return (
    <BottomActionSheet
      show={isShown}
      header={dayText(punchTime)}
      subheader={t('clocking.punchAdjust.punchAdjustDescription')}
      closeActionSheet={() => dispatch(ClockAppActions.punchDialogCancel())}
      onModalHide={onModalHide}
    >
      <View style={styles.punch}>
        <Caption>{punchTypeStr}</Caption>
        <Price size="large" style={styles.struck}>
          {getMomentTimeString(punchTime, zone)}
        </Price>
      </View>
      <Touchable
        style={styles.input}
        onPress={() => setIsPicking(true)}
        {...getTestProps('inputShowTimePicker')}
      >
        <Picture name="timeClock" />
        <Subheader style={!newTime && styles.placeholder}>
          {newTime ? getMomentTimeString(newTime, zone) : t('clocking.punchEdit.inputPlaceholder')}
        </Subheader>
      </Touchable>
      <PunchEditReasonPicker isButtonDisabled={!newTime} onSubmit={confirm} />
      <PunchLogTimePicker showTimePicker={isPicking} handleTimePickerUpdate={() => setIsPicking(false)} />
    </BottomActionSheet>
  );
}

const styles = StyleSheet.create({
  punch: { alignItems: 'center', marginVertical: metrics.margins.base },
  struck: { textDecorationLine: 'line-through' },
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
