/*
 * Shows both sides of a shift swap and lets the viewer act on it, in a form set by the route
 * parameters. A new request can be submitted or abandoned, a request made to the viewer accepted
 * or rejected, and the viewer's own request withdrawn; a historical one has no buttons. A press
 * goes from `Buttons` to `act`, which dispatches `actOnSwap` and records a success in `done`.
 * Setting `done` is what leads away from the screen, while after a failure it stays open for
 * another try.
 */
import { useDispatch } from '@velmora/global-store';
import { useOnceFocused } from '@velmora/ui-components/hooks';
import { formatString, Warning } from '@velmora/wfm-ui';
import {
  Caption,
  ModalWindow,
  PrimaryButton,
  SecondaryButton,
  Spinner,
} from '@velmora/xnr-shared-components';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Footer } from '../components/Footer';
import { Notice, useNotice } from '../components/Notice';
import { returnToSchedule } from '../components/navigation';
import { useActionsBlocked } from '../components/useActionsBlocked';
import type { ScreenProps, ShiftSwapRequestParams } from '../routes';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { tints } from '../theme/colors';
import { isComplete, useImpersonation } from '../workflows/associate';
import { useFeatureFlags } from '../workflows/featureFlags';
import { StatusHeader, SwapSide } from './SwapParts';
import { actOnSwap, type SwapAction } from './swapActions';

function HoursMessage({ dropShift, pickupShift }: ShiftSwapRequestParams) {
  const t = useTexts();
  // The sign picks the word and `Math.abs` keeps it out of the figure: dropping 8 hours for 6.5
  // gives -1.5, told as a loss of "1.50 h".
  const gained = Number(pickupShift.duration) - Number(dropShift.duration);
  const change = `${t(gained > 0 ? 'shiftSwapDetails.gain' : 'shiftSwapDetails.lose')} ${Math.abs(gained).toFixed(2)} h`;
  return <Warning>{formatString(t('shiftSwapDetails.you_will_lose_gain_hours'), change)}</Warning>;
}

interface ButtonsProps extends Pick<ShiftSwapRequestParams, 'initiate' | 'swapee'> {
  readonly onAction: (action: SwapAction) => void;
  readonly onBack: () => void;
}

function Buttons({ initiate, swapee, onAction, onBack }: ButtonsProps) {
  const t = useTexts();
  const isBlocked = useActionsBlocked();
  const look = { block: true, style: styles.button };
  // Properties for the buttons that send something, which are disabled while actions are blocked.
  // The button that abandons a new request takes only `look`, so one can still go back then.
  const does = (action: SwapAction) => ({
    ...look,
    testID: action,
    disabled: isBlocked,
    onPress: () => onAction(action),
  });

  // Tested first, so `swapee` matters only for a request that already exists. The `cancel` here
  // merely goes back, whereas the one below withdraws the request; they share a test ID but are
  // never on screen together.
  if (initiate) {
    return (
      <>
        <SecondaryButton {...look} testID="cancel" onPress={onBack}>
          {t('shiftSwapDetails.cancel')}
        </SecondaryButton>
        <PrimaryButton {...does('submit')}>{t('shiftSwapDetails.submit')}</PrimaryButton>
      </>
    );
  }
  if (!swapee)
    return <PrimaryButton {...does('cancel')}>{t('shiftSwapDetails.cancel_request')}</PrimaryButton>;
  return (
    <>
      <SecondaryButton {...does('reject')}>{t('shiftSwapDetails.reject')}</SecondaryButton>
      <PrimaryButton {...does('accept')}>{t('shiftSwapDetails.accept')}</PrimaryButton>
    </>
  );
}

/** The one screen on which a swap is asked for, answered, withdrawn or looked back on. */
export function ShiftSwapDetails({
  navigation,
  route: { params: swap },
}: ScreenProps<'scheduleNav.shiftSwapRequest'>) {
  const t = useTexts();
  const dispatch = useDispatch();
  const [associate] = useImpersonation();
  const { hideMeals } = useFeatureFlags();
  const [notice, showNotice] = useNotice();
  const [isBusy, setIsBusy] = useState(false);
  const [done, setDone] = useState<SwapAction>();
  // A double tap is quicker than the cover.
  const isSending = useRef(false);

  // Submitting and withdrawing return to the schedule with a message and with flags that tell it
  // what happened. An answer, accept or reject, just goes back one screen.
  useOnceFocused(!!done, () => {
    if (done === 'submit') {
      const snackbarMessage = t('shiftSwapDetails.request_submitted');
      returnToSchedule(navigation, { swapped: true, showRequests: true, snackbarMessage });
    } else if (done === 'cancel') {
      returnToSchedule(navigation, {
        cancelledSwap: true,
        snackbarMessage: t('shiftSwapDetails.request_cancelled'),
      });
    } else navigation.goBack();
  });

  async function act(action: SwapAction) {
    if (isSending.current) return;
    const isAnswer = action === 'accept' || action === 'reject';
    // This check stands before the lock is taken, so returning early leaves nothing to release and
    // the buttons go on working.
    if (isAnswer && !isComplete(associate)) return showNotice(t('shiftSwapDetails.qin_or_site_not_defined'));

    // A ref changes at once, while `isBusy` shows only after the next render. A second tap in
    // between is therefore stopped by the test at the top of `act`.
    isSending.current = true;
    setIsBusy(true);
    // `showNotice` is handed over so that the action can put its own message on this screen.
    const isDone = await dispatch(actOnSwap(action, swap, showNotice));
    setIsBusy(false);
    // After a success the lock stays closed, so the same action cannot be sent again while the
    // screen is being left. Only a failure opens it.
    if (isDone) return setDone(action);
    isSending.current = false;
  }

  // The status header is left out for a new request, and the hours message appears only while the
  // swap has no status.
  return (
    <View style={styles.screen}>
      {!swap.initiate && <StatusHeader status={swap.swapStatus} time={swap.lastUpdatedTimestamp} />}
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        {!swap.swapStatus && <HoursMessage {...swap} />}
        <SwapSide title={t('shiftSwapDetails.drop_my_shift')} shift={swap.dropShift} hideMeals={hideMeals} />
        <SwapSide
          title={formatString(t('shiftSwapDetails.pick_up_name_shift'), swap.shiftOwnersName)}
          shift={swap.pickupShift}
          hideMeals={hideMeals}
        />
        <Caption style={styles.footnote}>{t('shiftSwapDetails.meal_break')}</Caption>
      </ScrollView>
      <Notice text={notice} />
      {!swap.historical && (
        <Footer>
          <View style={styles.buttons}>
            <Buttons
              initiate={swap.initiate}
              swapee={swap.swapee}
              onAction={act}
              onBack={navigation.goBack}
            />
          </View>
        </Footer>
      )}
      <ModalWindow transparent visible={isBusy}>
        <View style={styles.cover}>
          <Spinner color={Colors.White} />
        </View>
      </ModalWindow>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.Gray },
  content: { gap: 16, padding: 16 },
  footnote: { color: Colors.Gray120 },
  buttons: { flexDirection: 'row', gap: 16 },
  button: { flex: 1 },
  cover: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: tints.backdrop },
});
