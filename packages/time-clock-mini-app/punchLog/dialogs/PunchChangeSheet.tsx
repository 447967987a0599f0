import type { Moment } from '@velmora/dates';
import { type FunctionAction, useDispatch, useSelector } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomActionSheet } from '../../components/BottomActionSheet';
import { ButtonRow, LargeButton } from '../../components/LargeButton';
import { Status } from '../../shared/enums';
import type { PunchRecord, PunchType } from '../../shared/punchCodes';
import { flattenShiftPunches, type Shifts } from '../../shared/shifts';
import { getTestProps } from '../../shared/testProps';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { getStoreNow } from '../../state/selectors';
import { useTexts } from '../../texts';
import { metrics } from '../../theme';
import { PunchEditReasonPicker } from '../components/PunchEditReasonPicker';
import { PunchLogTimePicker } from '../components/PunchLogTimePicker';
import type { PunchListProps } from '../components/punchLists';
import { ShiftLine } from '../components/ShiftLine';
import { useSheetSending } from '../components/useSheetSending';
import { enterTime } from '../rules/punchEdits';
import { arrangeShift } from '../rules/shiftTimes';
import { handleAddEditShifts } from '../workflows/editShifts';

type PunchLists = readonly (readonly PunchRecord[])[];

interface Row {
  readonly shift: number;
  readonly punch: number;
  readonly type?: PunchType;
}

/** A clock time that was entered for a row. */
interface Entry extends Row {
  readonly clockTime: Moment;
}

/** After the punches have been loaded anew, a further meal may be there already. */
function enterAgain(list: readonly PunchRecord[], entry: Entry, mode: 'add' | 'edit') {
  try {
    return enterTime(list, entry.punch, entry.type, mode, entry.clockTime);
  } catch {
    return list;
  }
}

const arrange =
  (lists: PunchLists, day: Moment): FunctionAction<ReturnType<typeof arrangeShift>[]> =>
  (_dispatch, getState) => {
    // The server time that is held is up to a minute old.
    const now = getStoreNow(getState()).add(1, 'minute');
    return lists.map(list => arrangeShift(list, day, now));
  };

/** What a sheet shows when it first opens. */
interface StartingValues {
  /** In place of the day's punches. */
  readonly lists?: PunchLists;
  /** What stands above each shift of them. */
  readonly spans?: readonly (string | null | undefined)[];
  readonly isChanged?: boolean;
  readonly asksReason?: boolean;
  /** The row whose time is asked for. The punch -1 is none. */
  readonly row?: Row;
}

interface PunchChangeSheetProps {
  readonly init?: StartingValues;
  readonly show: boolean;
  readonly mode: 'add' | 'edit';
  /** What the changes start from. */
  readonly shifts: Shifts;
  readonly header: string;
  readonly subheader: string;
  readonly reasonSubheader?: string;
  readonly reasonSource?: 'rejectReasons';
  /** The button that leads on to the reason. */
  readonly next: { readonly label: string; readonly testID: string };
  /** Offered in its place while nothing has been changed. */
  readonly unchanged?: { readonly label: string; readonly onPress: () => void };
  readonly busy?: boolean;
  readonly errorText?: string;
  /** Shown in place of the punches and the button. */
  readonly failure?: ReactNode;
  readonly renderList: (list: PunchListProps) => ReactNode;
  readonly onClose: () => void;
}

/** Which day is meant follows from the whole shift. */
const asClockTime = (clockTime: Moment) => clockTime;

/** Takes new times for a day's punches, then a reason, and saves them. After a failure both are still there. */
export function PunchChangeSheet({
  shifts,
  next,
  unchanged,
  onClose,
  init = {},
  ...sheet
}: PunchChangeSheetProps) {
  const t = useTexts();
  const dispatch = useDispatch();
  const day = useSelector(PunchLogSelectors.getSelectedDay);
  const editError = useSelector(PunchLogSelectors.getPunchEditErrorMsg);
  const isSaving = useSelector(PunchLogSelectors.getPunchEditStatus) === Status.loading;
  const startSending = useSheetSending();
  const [start, setStart] = useState(init);
  const [entries, setEntries] = useState<readonly Entry[]>([]);
  const [asksReason, setAsksReason] = useState(!!init.asksReason);
  const [picking, setPicking] = useState(init.row && init.row.punch >= 0 ? init.row : undefined);
  // What was entered stays when the punches are loaded anew.
  const lists = entries.reduce<PunchLists>(
    (changed, entry) =>
      changed.map((list, shift) => (shift === entry.shift ? enterAgain(list, entry, sheet.mode) : list)),
    start.lists ?? shifts.map(flattenShiftPunches),
  );
  const isChanged = entries.length > 0 || !!start.isChanged;
  const scroller = useRef<ScrollView>(null);

  /** On a small screen the punch to be confirmed would lie out of sight, under the button that confirms it. */
  function showAdjusted(_width: number, height: number) {
    const all = lists.flat();
    const rowsToSkip = all.findIndex(punch => punch.isEdit) - 1;
    if (unchanged && !isChanged && rowsToSkip > 0)
      scroller.current?.scrollTo({ y: (height * rowsToSkip) / all.length, animated: false });
  }

  function pick(shift: number, punch: number, type?: PunchType) {
    dispatch(PunchLogActions.setAdjustedPunchTime(lists[shift]?.[punch]?.punchTime ?? null));
    setPicking({ shift, punch, type });
  }

  function apply(clockTime: Moment | null) {
    setPicking(undefined);
    const list = picking && lists[picking.shift];
    if (!clockTime || !list) return;
    const { punch, type } = picking;
    try {
      if (enterTime(list, punch, type, sheet.mode, clockTime) === list) return;
      // The clock out stays the last one, also when another device adds a meal meanwhile.
      setEntries([...entries, { ...picking, punch: punch === list.length - 1 ? -1 : punch, clockTime }]);
    } catch (refusal) {
      dispatch(PunchLogActions.punchEditReqFailure(errorMessage(refusal)));
    }
  }

  /** The punches with the times that are meant, or nothing when these cannot be; the sheet then says why. */
  function arrangeAll() {
    const arranged = day ? dispatch(arrange(lists, day)) : [];
    const objection = arranged.find(shift => shift.objection)?.objection;
    if (!objection) return arranged.flatMap(shift => shift.punches);
    dispatch(PunchLogActions.punchEditReqFailure(objection));
    return undefined;
  }

  async function save() {
    const { isLatest: isShown } = startSending();
    const punches = arrangeAll();
    const isSaved = punches && (await dispatch(handleAddEditShifts(day, punches, isShown)));
    if (!isShown()) return;
    if (isSaved) onClose();
    else setAsksReason(false);
  }

  function forget() {
    setStart({});
    setEntries([]);
    setAsksReason(false);
    dispatch(PunchLogActions.resetAdjustedPunch());
    dispatch(PunchLogActions.punchEditReqReset());
  }

  const button = (!isChanged && unchanged) || {
    label: next.label,
    onPress: () => setAsksReason(!!arrangeAll()),
  };
  const punches = (
    <>
      <ScrollView
        ref={scroller}
        onContentSizeChange={showAdjusted}
        style={styles.scroller}
        contentContainerStyle={styles.shifts}
      >
        {lists.map((list, shift) => {
          const span = shifts[shift]?.startEndTime ?? start.spans?.[shift];
          return (
            <View key={shift}>
              {!!span && <ShiftLine span={span} />}
              {sheet.renderList({ punches: list, onPick: (punch, type) => pick(shift, punch, type) })}
            </View>
          );
        })}
      </ScrollView>
      <ButtonRow>
        <LargeButton
          primary
          disabled={!isChanged && !unchanged}
          onPress={button.onPress}
          testID={next.testID}
        >
          {button.label}
        </LargeButton>
      </ButtonRow>
    </>
  );

  return (
    <BottomActionSheet
      show={sheet.show}
      busy={isSaving || sheet.busy}
      loadingTestID="ReviewPunchAdjustmentsLoading"
      header={asksReason ? t('clocking.punchAdjust.punchAdjustReasonTitle') : sheet.header}
      subheader={(asksReason && sheet.reasonSubheader) || sheet.subheader}
      errorText={editError ?? sheet.errorText}
      isBack={asksReason}
      onBack={() => setAsksReason(false)}
      closeActionSheet={onClose}
      onModalHide={forget}
    >
      {asksReason ? (
        <PunchEditReasonPicker
          source={sheet.reasonSource}
          isButtonDisabled={isSaving}
          onSubmit={() => void save()}
        />
      ) : (
        sheet.failure || punches
      )}
      <View style={styles.picker} {...getTestProps('punchLogTimePicker')}>
        <PunchLogTimePicker
          showTimePicker={!!picking}
          findTime={asClockTime}
          handleTimePickerUpdate={apply}
        />
      </View>
    </BottomActionSheet>
  );
}

const { base, large } = metrics.margins;

const styles = StyleSheet.create({
  // As wide as the sheet, so that a link's enlarged target does not jut out and make it scroll sideways.
  scroller: { marginHorizontal: -large },
  // It opens a window of its own, and takes no place here.
  picker: { position: 'absolute' },
  shifts: { gap: large, paddingTop: base, paddingHorizontal: large },
});
