/*
 * Shows the punch that is waiting in the store, with its type and time, and lets the associate
 * confirm or adjust it. Confirming hides the sheet and runs confirmPunch; adjusting hides it and
 * then opens either the plain time picker or the sheet that also asks for a reason. Overlays take
 * turns: the next one opens from the onModalHide of the one before, and messages wait until no
 * sheet or picker is in the way.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { useAfterHiding } from '@velmora/ui-components/hooks';
import { Display } from '@velmora/xnr-shared-components/typography';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomActionSheet } from '../../components/BottomActionSheet';
import { ButtonRow, LargeButton } from '../../components/LargeButton';
import { useDayText } from '../../components/useDayText';
import { useLastValue } from '../../components/useLastValue';
import { getMomentTimeString } from '../../shared/dates';
import { PunchType, punchTypes } from '../../shared/punchCodes';
import { getTestProps } from '../../shared/testProps';
import { ClockAppActions, ClockAppSelectors } from '../../state/clockApp';
import { PunchLogSelectors } from '../../state/punchLog';
import { TimeSelectors } from '../../state/time';
import { useTexts } from '../../texts';
import { metrics } from '../../theme';
import { confirmPunch } from '../workflows/confirmPunch';
import { PunchAdjustDialog } from './lazySheets';
import { ModalMessage } from './ModalMessage';
import { startAdjustingTime } from './openSheets';
import { TimePicker } from './TimePicker';

/** The sheet in which a punch is confirmed, and the overlays that follow it. There is one in the app. */
export function ConfirmationDialog() {
  const t = useTexts();
  const dayText = useDayText();
  const dispatch = useDispatch();
  const isShown = useSelector(ClockAppSelectors.getShowDialog);
  const zone = useSelector(TimeSelectors.getTimeZone);
  const punchTime = useSelector(ClockAppSelectors.getPunchTime);
  // The time and type are kept from when the sheet was last shown. Cancelling clears the punch
  // type at once, and without these copies the header would change while the sheet is still
  // sliding away.
  const shownTime = useLastValue(punchTime, isShown);
  const shownType = useLastValue(useSelector(ClockAppSelectors.getPunchType), isShown) ?? PunchType.ClockIn;
  const isAdjusting = useSelector(PunchLogSelectors.getShowPunchAdjustDialog);
  // Mounted from its first use on, so that its code is not downloaded before.
  const hasAdjusted = useLastValue(isAdjusting, isAdjusting);
  const { afterHiding, onModalHide } = useAfterHiding();

  // Stays true from the moment the sheet is shown until it has finished hiding, so it outlasts
  // isShown and keeps ModalMessage back during the animation. Setting it while rendering, not in
  // an effect, leaves no render in which the sheet is open and a message is let through; the
  // condition keeps that from looping.
  const [isSheetUp, setIsSheetUp] = useState(isShown);
  if (isShown && !isSheetUp) setIsSheetUp(true);
  const isPickingTime = useSelector(ClockAppSelectors.getShowTimePicker);

  // The next overlay is registered before the sheet is told to hide, and opens once onModalHide
  // has fired, so that two modals are not up together.
  function adjust() {
    afterHiding(() => dispatch(startAdjustingTime()));
    dispatch(ClockAppActions.setShowDialog(false));
  }

  // Hides with setShowDialog and not with punchDialogCancel: confirmPunch is given no arguments,
  // so the punch must still be in the store when it runs.
  function confirm() {
    dispatch(ClockAppActions.setShowDialog(false));
    void dispatch(confirmPunch());
  }

  return (
    <>
      <BottomActionSheet
        show={isShown}
        header={`${t('buttons.primaryButtonText')} ${t(punchTypes[shownType])} ${t('buttons.atText')}`}
        closeActionSheet={() => dispatch(ClockAppActions.punchDialogCancel())}
        onModalHide={() => {
          setIsSheetUp(false);
          onModalHide();
        }}
      >
        <Display style={styles.time} {...getTestProps('punchTime')}>
          {getMomentTimeString(shownTime, zone)}
        </Display>
        <ButtonRow>
          <LargeButton onPress={adjust} {...getTestProps('SecondaryButton')}>
            {t('buttons.secondaryButtonText')}
          </LargeButton>
          <LargeButton primary onPress={confirm} {...getTestProps('PrimaryButton')}>
            {t('buttons.primaryButtonText')}
          </LargeButton>
        </ButtonRow>
      </BottomActionSheet>
      <TimePicker punchTime={punchTime} />
      {hasAdjusted && (
        <PunchAdjustDialog
          title={dayText(shownTime)}
          punchTypeStr={t(punchTypes[shownType])}
          punchTime={getMomentTimeString(shownTime, zone)}
        />
      )}
      <ModalMessage isHeldBack={isSheetUp || isPickingTime || isAdjusting} />
    </>
  );
}

const styles = StyleSheet.create({ time: { textAlign: 'center', marginBottom: metrics.margins.large } });
