/*
 * Shows the open shifts handed over in the route, lets the user select one and claims it after a
 * confirming dialog. A single state value, `step`, drives the footer and the dialog: it goes from
 * `choosing` through `confirming` and `claiming` to `claimed`, or back to `choosing` when the
 * dialog is closed or the claim fails. The claim itself is dispatched with `claimShift`, which
 * writes a failure into this screen's notice and resolves to whether the shift was won. A won
 * shift is passed on to the schedule when the screen is left.
 */
import { useDispatch } from '@velmora/global-store';
import { useOnceFocused } from '@velmora/ui-components/hooks';
import { formatString } from '@velmora/wfm-ui';
import {
  Body,
  Headline,
  PrimaryButton,
  Subheader,
  Subheader2,
  Touchable,
} from '@velmora/xnr-shared-components';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Footer } from '../components/Footer';
import { Loading } from '../components/Loading';
import { Notice, useNotice } from '../components/Notice';
import { returnToSchedule } from '../components/navigation';
import { useActionsBlocked } from '../components/useActionsBlocked';
import { parseShiftsFromService } from '../library/parsing';
import type { ScheduleShift } from '../library/records';
import type { ScreenProps } from '../routes';
import { useTexts } from '../texts';
import { Colors } from '../theme';
import { claimShift } from './claimShift';
import { Dialog } from './Dialog';

interface RowProps {
  readonly shift: ScheduleShift;
  readonly isSelected: boolean;
  readonly onPress: () => void;
}

function OpenShiftRow({ shift, isSelected, onPress }: RowProps) {
  return (
    <Touchable accessibilityRole="radio" aria-checked={isSelected} style={styles.row} onPress={onPress}>
      <View style={styles.ring}>{isSelected && <View style={styles.dot} />}</View>
      <View style={styles.lines}>
        <Subheader2>{shift.job}</Subheader2>
        <Body>{shift.span}</Body>
      </View>
      <Subheader2>{`${shift.duration} h`}</Subheader2>
    </Touchable>
  );
}

/** The open shifts of one day, of which the associate may pick one up. */
export function AvailableShiftsScreen({ navigation, route }: ScreenProps<'scheduleNav.availableShifts'>) {
  const t = useTexts();
  const dispatch = useDispatch();
  const isBlocked = useActionsBlocked();
  // Runs again on each render, so the list marks the selected row by `scheduleId` and doesn't rely
  // on these objects staying the same.
  const shifts = parseShiftsFromService(route.params.availableShifts?.shifts ?? []);
  const [selected, setSelected] = useState<ScheduleShift>();
  const [step, setStep] = useState<'choosing' | 'confirming' | 'claiming' | 'claimed'>('choosing');
  const [notice, showNotice] = useNotice();
  // The dialog takes presses while it fades.
  const isClaiming = useRef(false);

  // Rows can be selected only while `step` is `choosing`, so `selected` is still the shift that
  // was claimed.
  useOnceFocused(step === 'claimed', () => returnToSchedule(navigation, { claimed: true, shift: selected }));

  async function claim() {
    // The ref changes at once, while a new `step` is seen only by the next render. Without it, two
    // quick presses could send two claims.
    if (!selected || isClaiming.current) return;
    isClaiming.current = true;
    setStep('claiming');
    // After a success the ref stays true, so no further claim can start while the screen waits to
    // be left.
    if (await dispatch(claimShift(selected, showNotice))) return setStep('claimed');
    // A failure releases the lock but keeps the selection, so the same shift can be tried again
    // without choosing it anew.
    isClaiming.current = false;
    setStep('choosing');
  }

  // Acts only on `confirming`. A late close from the fading dialog would otherwise turn `claiming`
  // back into `choosing` and bring the button back in the middle of a claim.
  const closeDialog = () => setStep(now => (now === 'confirming' ? 'choosing' : now));

  return (
    <View style={styles.screen}>
      <ScrollView>
        <Headline role="heading" style={styles.heading}>
          {t('availableShiftsScreen.available_shifts')}
        </Headline>
        <View accessibilityRole="radiogroup">
          {shifts.map(shift => (
            <OpenShiftRow
              key={shift.scheduleId}
              shift={shift}
              isSelected={shift.scheduleId === selected?.scheduleId}
              onPress={() => step === 'choosing' && setSelected(shift)}
            />
          ))}
        </View>
      </ScrollView>
      <Notice text={notice} />
      <Footer>
        {step === 'claiming' || step === 'claimed' ? (
          <Loading style={styles.claiming} />
        ) : (
          <PrimaryButton
            block
            testID="showDialog"
            disabled={!selected?.scheduleId || isBlocked}
            onPress={() => setStep('confirming')}
          >
            {t('availableShiftsScreen.pick_up_shift')}
          </PrimaryButton>
        )}
      </Footer>
      <Dialog
        visible={step === 'confirming'}
        closeIcon
        title={t('availableShiftsScreen.pick_up_new_shift')}
        primaryButtonText={t('availableShiftsScreen.yes')}
        primaryButtonPress={claim}
        secondaryButtonText={t('availableShiftsScreen.not_now')}
        secondaryButtonPress={closeDialog}
        onClose={closeDialog}
      >
        <Subheader>
          {formatString(t('availableShiftsScreen.confirmation_shift_pick_up'), selected?.job)}
        </Subheader>
      </Dialog>
    </View>
  );
}

/**
 * The ring is 20 wide with a border of 1, which leaves 18 inside; the centred dot of 12 then has 3
 * free on each side. A radius of half the width makes both round.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.White },
  heading: { padding: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 12,
    padding: 16,
    borderTopWidth: 1,
    borderTopColor: Colors.SilverGray,
  },
  lines: { flex: 1, gap: 4 },
  ring: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: Colors.Black,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: Colors.Black },
  claiming: { padding: 0 },
});
