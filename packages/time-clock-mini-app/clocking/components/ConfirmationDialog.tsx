import { useDispatch, useSelector } from '@velmora/global-store';
import { Display } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { BottomActionSheet } from '../../components/BottomActionSheet';
import { TimeSelectors } from '../../serverTime/state/time';
import { getMomentTimeString } from '../../shared/dates';
import { PunchType, punchTypes } from '../../shared/punchCodes';
import { ClockAppActions, ClockAppSelectors } from '../../shared/state/clockApp';
import { getTestProps } from '../../shared/testProps';
import { useTexts } from '../../texts';
import { metrics } from '../../theme';
import { confirmPunch } from '../workflows/confirmPunch';
import { ButtonRow, LargeButton } from './LargeButton';
import { ModalMessage } from './ModalMessage';
import { TimePicker } from './TimePicker';
import { type Step, useAfterHiding } from './useAfterHiding';
import { useLastValue } from './useLastValue';

/** The sheet in which a punch is confirmed, and the overlays that follow it. There is one in the app. */
export function ConfirmationDialog() {
  const t = useTexts();
  const dispatch = useDispatch();
  const isShown = useSelector(ClockAppSelectors.getShowDialog);
  const zone = useSelector(TimeSelectors.getTimeZone);
  const punchTime = useSelector(ClockAppSelectors.getPunchTime);
  const shownTime = useLastValue(punchTime, isShown);
  const shownType = useLastValue(useSelector(ClockAppSelectors.getPunchType), isShown) ?? PunchType.ClockIn;
  const { afterHiding, onModalHide } = useAfterHiding();

  function leaveFor(step: Step) {
    afterHiding(step);
    dispatch(ClockAppActions.setShowDialog(false));
  }

  return (
    <>
      <BottomActionSheet
        show={isShown}
        header={`${t('buttons.primaryButtonText')} ${t(punchTypes[shownType])} ${t('buttons.atText')}`}
        closeActionSheet={() => dispatch(ClockAppActions.punchDialogCancel())}
        onModalHide={onModalHide}
      >
        <Display style={styles.time} {...getTestProps('punchTime')}>
          {getMomentTimeString(shownTime, zone)}
        </Display>
        <ButtonRow>
          <LargeButton
            onPress={() => leaveFor(ClockAppActions.setShowTimePicker(true))}
            {...getTestProps('SecondaryButton')}
          >
            {t('buttons.secondaryButtonText')}
          </LargeButton>
          <LargeButton primary onPress={() => leaveFor(confirmPunch())} {...getTestProps('PrimaryButton')}>
            {t('buttons.primaryButtonText')}
          </LargeButton>
        </ButtonRow>
      </BottomActionSheet>
      <TimePicker punchTime={punchTime} />
      <ModalMessage />
    </>
  );
}

const styles = StyleSheet.create({ time: { textAlign: 'center', marginBottom: metrics.margins.large } });
