/*
 * Puts the punch buttons in a bar above the bottom safe area and picks from the store which of
 * them to show. getLayout reduces the punch flow, the expected punch, the last request and the
 * clock status to one of three layouts, and the component draws its rows by that name. A press
 * dispatches punchFromScreen, except for a clock out, which goes through startClockOut so that the
 * attestation sheet mounted here can come first.
 */
import { type GlobalState, useDispatch, useSelector } from '@velmora/global-store';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ButtonRow, LargeButton } from '../../components/LargeButton';
import { Status } from '../../shared/enums';
import { ClockStatus, PunchNumber, PunchType, punchButtonTypes } from '../../shared/punchCodes';
import { getTestProps } from '../../shared/testProps';
import { GlobalSelectors } from '../../state/globalSelectors';
import { PunchSelectors } from '../../state/punch';
import { DlxSelectors } from '../../state/remoteConfig';
import { type TimeClockTextKey, useTexts } from '../../texts';
import { colors, metrics, shadowStyles } from '../../theme';
import { punchFromScreen } from '../workflows/openPunchDialog';
import { BeforeLastClockOut } from './lazySheets';
import { startClockOut } from './openSheets';

/** When the app cannot tell which punch comes next, it offers them all. */
function getLayout(state: GlobalState) {
  const flow = PunchSelectors.getPunchFlow(state);
  // One missing or doubtful answer is enough to fall back to 'full'. A failed request does so even
  // when the flow and the expected punch are both known.
  const isSettled =
    PunchSelectors.getExpectedPunch(state) &&
    flow &&
    flow !== 'osp' &&
    PunchSelectors.getPunchApiStatus(state) !== Status.failed &&
    GlobalSelectors.getClockStatus(state) !== ClockStatus.Indeterminate;
  if (!isSettled) return 'full';
  return flow === 'cin' ? 'clockIn' : 'inShift';
}

interface ButtonContainerProps {
  readonly clockInText?: TimeClockTextKey;
  readonly mealStartText?: TimeClockTextKey;
  readonly mealEndText?: TimeClockTextKey;
  readonly clockOutText?: TimeClockTextKey;
  readonly disabled?: boolean;
}

export function ButtonContainer({
  clockInText,
  mealStartText,
  mealEndText,
  clockOutText,
  disabled,
}: ButtonContainerProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const { bottom } = useSafeAreaInsets();
  const layout = useSelector(getLayout);
  const asksAttestation = useSelector(DlxSelectors.getIsPunchAttestationVisible);
  // Tied to the 'inShift' layout on purpose: if a meal end is expected but the last request
  // failed, the layout is 'full' and Meal start must stay enabled along with the rest.
  const isOnMeal =
    useSelector(PunchSelectors.getExpectedPunch) === PunchNumber.MealEnd && layout === 'inShift';

  const button = (
    name: keyof typeof PunchType,
    label: TimeClockTextKey = punchButtonTypes[PunchType[name]],
  ) => (
    <LargeButton
      primary={layout === 'clockIn'}
      disabled={disabled || (name === 'MealStart' && isOnMeal)}
      onPress={() => dispatch(name === 'ClockOut' ? startClockOut() : punchFromScreen(PunchType[name]))}
      {...getTestProps(name)}
    >
      {t(label)}
    </LargeButton>
  );

  // The attestation sheet's onClick dispatches punchFromScreen directly, because going through
  // startClockOut again could ask for the same attestation a second time.
  return (
    <View style={[styles.bar, { paddingBottom: bottom + metrics.margins.large }]}>
      {layout !== 'inShift' && <ButtonRow>{button('ClockIn', clockInText)}</ButtonRow>}
      {layout !== 'clockIn' && (
        <>
          <ButtonRow>
            {button('MealStart', mealStartText)}
            {button('MealEnd', mealEndText)}
          </ButtonRow>
          <ButtonRow>{button('ClockOut', clockOutText)}</ButtonRow>
        </>
      )}
      {asksAttestation && layout !== 'clockIn' && (
        <BeforeLastClockOut onClick={() => void dispatch(punchFromScreen(PunchType.ClockOut))} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...shadowStyles.drawerShadow,
    gap: metrics.margins.medium,
    padding: metrics.margins.large,
    backgroundColor: colors.white,
  },
});
