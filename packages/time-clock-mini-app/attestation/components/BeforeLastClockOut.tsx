/*
 * Keeps the clock out waiting until the changed days have been sent. Continue sends them, a toast
 * tells what was taken, and a complete outcome hides the sheet and then calls onClick. After an
 * incomplete one the sheet stays open with an error, and the same button tries again. Whether the
 * sheet shows, which days are ticked and what failed is all in the store; only the sending state
 * is local.
 */
import { type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { useAfterHiding } from '@velmora/ui-components/hooks';
import { Body, ExclamationCircleIcon, Message } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomActionSheet } from '../../components/BottomActionSheet';
import { ButtonRow, LargeButton } from '../../components/LargeButton';
import { Toast } from '../../components/Toast';
import { useSheetSending } from '../../punchLog/components/useSheetSending';
import { Status } from '../../shared/enums';
import { getTestProps } from '../../shared/testProps';
import { AttestationActions, AttestationSelectors } from '../../state/attestation';
import { ClockAppActions } from '../../state/clockApp';
import { PunchLogActions, PunchLogSelectors, TimeClockTab } from '../../state/punchLog';
import { DlxSelectors } from '../../state/remoteConfig';
import { useTexts } from '../../texts';
import { metrics } from '../../theme';
import { closeAttestationSheet, sendAttestationChanges } from '../workflows/attestationSheet';
import { AttestationSectionList } from './AttestationSectionList';
import { useOutcomeToast } from './useOutcomeToast';

/**
 * Covers both kinds of failure, as confirmations leave one error and removals a list of days. The
 * sheet then shows the error text and drops its introduction.
 */
const getHasFailed = (state: GlobalState) =>
  !!AttestationSelectors.getAttestationConfirmError(state) ||
  AttestationSelectors.getAttestationRemoveFailureDays(state).length > 0;

/**
 * The link leads to a tab, so it needs the tabs as well as the punch log to be switched on.
 */
const getHasPunchLog = (state: GlobalState) =>
  DlxSelectors.getIsTimeClockTabsVisible(state) && DlxSelectors.getIsPunchLogVisible(state);

interface BeforeLastClockOutProps {
  /** Goes on to the clock out. Called once for a press of "Continue", when the sheet has gone. */
  readonly onClick: () => void;
}

/** Asks the associate to confirm the week's days before its last clock out. */
export function BeforeLastClockOut({ onClick }: BeforeLastClockOutProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const outcomeToast = useOutcomeToast();
  const isShown = useSelector(AttestationSelectors.getShowLastClockOutModal);
  const hasFailed = useSelector(getHasFailed);
  const hasPunchLog = useSelector(getHasPunchLog);
  const isLoading = useSelector(PunchLogSelectors.getPunchSummaryStatus) === Status.loading;
  const [isSending, setIsSending] = useState(false);
  const startSending = useSheetSending();
  const { afterHiding, onModalHide } = useAfterHiding();
  // Only lowers the flag that shows the sheet. The close button and unmounting go through
  // closeAttestationSheet instead.
  const hide = () => dispatch(AttestationActions.setShowLastClockOutModal(false));

  // A clock out made elsewhere takes the sheet away. It must not come back with the next clock in.
  useEffect(() => () => dispatch(closeAttestationSheet()), [dispatch]);

  // Leaves without clocking out: onClick is not handed to afterHiding here.
  function viewPunchLog() {
    hide();
    dispatch(PunchLogActions.setTabViewInitialValue(TimeClockTab.punchLog));
  }

  async function sendAndContinue() {
    setIsSending(true);
    // This isShown is a function and hides the flag of the same name above. The flag keeps the
    // value of its render, while the function can be asked again after the wait.
    const { isLatest: isShown } = startSending();
    const outcome = await dispatch(sendAttestationChanges(isShown));
    // Whoever has left the sheet during the sending gets no toast from here and is not clocked
    // out.
    if (!outcome || !isShown()) return;
    setIsSending(false);
    const { confirmed, removed, isComplete } = outcome;
    // Confirmed days come first, so a single toast names one of them if there is any. With Mar 1
    // confirmed and Feb 28 removed, `others` holds one day and the general message is shown; with
    // Feb 28 alone, the toast names it as removed. When nothing was taken there is no toast.
    const [day, ...others] = [...confirmed, ...removed];
    if (others.length && confirmed.length)
      dispatch(ClockAppActions.setToastMessage(['clocking.punchAttestation.confirmAllToastMessage']));
    else if (day) dispatch(outcomeToast(day, confirmed.length > 0));
    // The toast comes before this, so that the days which were taken are told of even when another
    // one failed.
    if (!isComplete) return;
    // Handed over before hiding, so that it is already waiting when the sheet reports through
    // onModalHide that it has gone. The clock out opens a sheet of its own.
    afterHiding(onClick);
    hide();
  }

  // Loading and sending both make the sheet busy, but only sending disables the button, which
  // prevents a second sending beside the first. A week that could not be loaded therefore does not
  // block the clock out.
  return (
    <BottomActionSheet
      show={isShown}
      busy={isSending || isLoading}
      loadingTestID={isSending ? 'BeforeLastClockOut' : 'ReviewPunchAdjustmentsLoading'}
      header={t('clocking.punchAttestation.beforeLastClockOutTitle')}
      errorText={hasFailed ? 'clocking.punchAttestation.apiFailureMessage' : undefined}
      type="error"
      closeActionSheet={() => dispatch(closeAttestationSheet())}
      onModalHide={onModalHide}
    >
      <View style={styles.scroller}>
        <ScrollView contentContainerStyle={styles.content}>
          {!hasFailed && (
            <Message icon={<ExclamationCircleIcon size={16} />}>
              {t('clocking.punchAttestation.beforeLastClockOutDesc1')}{' '}
              {hasPunchLog && (
                <>
                  <Body
                    role="link"
                    style={styles.link}
                    onPress={viewPunchLog}
                    {...getTestProps('ViewPunchLog')}
                  >
                    {t('clocking.punchAttestation.beforeLastClockOutDesc2')}
                  </Body>{' '}
                  {t('clocking.punchAttestation.beforeLastClockOutDesc3')}
                </>
              )}
            </Message>
          )}
          <AttestationSectionList />
        </ScrollView>
        <Toast {...getTestProps('ToastMessage')} />
      </View>
      <ButtonRow>
        <LargeButton
          primary
          disabled={isSending}
          onPress={() => void sendAndContinue()}
          {...getTestProps('continueToClockOut')}
        >
          {t('clocking.punchAttestation.continueButtonText')}
        </LargeButton>
      </ButtonRow>
    </BottomActionSheet>
  );
}

/**
 * The scroller may shrink, so a long week scrolls inside the sheet and leaves room for the button
 * below it.
 */
const styles = StyleSheet.create({
  scroller: { flexShrink: 1 },
  content: { gap: metrics.margins.large, paddingBottom: metrics.margins.base },
  link: { textDecorationLine: 'underline' },
});
