import type { Moment } from '@velmora/dates';
import { useDispatch, useSelector } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomActionSheet } from '../../components/BottomActionSheet';
import { ButtonRow, LargeButton } from '../../components/LargeButton';
import { Status } from '../../shared/enums';
import type { PunchType } from '../../shared/punchCodes';
import { flattenShiftPunches, type Shifts } from '../../shared/shifts';
import { getTestProps } from '../../shared/testProps';
import { PunchLogActions, PunchLogSelectors } from '../../state/punchLog';
import { useTexts } from '../../texts';
import { metrics } from '../../theme';
import { PunchEditReasonPicker } from '../components/PunchEditReasonPicker';
import { PunchLogTimePicker } from '../components/PunchLogTimePicker';
import type { PunchListProps } from '../components/punchLists';
import { ShiftLine } from '../components/ShiftLine';
import { useSheetSending } from '../components/useSheetSending';
import { type Choice, type Entry, enterInto } from '../rules/entries';
import type { PunchLists } from '../rules/wholeShift';
import { arrangeShifts, loadOtherHalves } from '../workflows/arrangeShifts';
import { handleAddEditShifts } from '../workflows/editShifts';

interface Row {
  readonly shift: number;
  readonly punch: number;
  readonly type?: PunchType;
}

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
  const loaded = start.lists ?? shifts.map(flattenShiftPunches);
  // What was entered stays when the punches are loaded anew.
  const lists = entries.reduce<PunchLists>((changed, entry) => {
    try {
      return enterInto(changed, loaded, entry, sheet.mode);
    } catch {
      // A further meal may be there already.
      return changed;
    }
  }, loaded);
  const choose = ({ shift, punch: index, type }: Row): Choice | undefined => {
    const punch = lists[shift]?.[index];
    return punch && { punch, type, loaded, shift };
  };
  const [picking, setPicking] = useState(() => init.row && choose(init.row));
  const isChanged = entries.length > 0 || !!start.isChanged;
  const scroller = useRef<ScrollView>(null);

  /** On a small screen the punch to be confirmed would lie out of sight, under the button that confirms it. */
  function showAdjusted(_width: number, height: number) {
    const all = lists.flat();
    const rowsToSkip = all.findIndex(punch => punch.isEdit) - 1;
    if (unchanged && !isChanged && rowsToSkip > 0)
      scroller.current?.scrollTo({ y: (height * rowsToSkip) / all.length, animated: false });
  }

  function pick(row: Row) {
    const choice = choose(row);
    dispatch(PunchLogActions.setAdjustedPunchTime(choice?.punch.punchTime ?? null));
    setPicking(choice);
  }

  function apply(clockTime: Moment | null) {
    setPicking(undefined);
    if (!clockTime || !picking) return;
    const entry = { ...picking, clockTime };
    try {
      const changed = enterInto(lists, loaded, entry, sheet.mode);
      if (changed.some((list, shift) => list !== lists[shift])) setEntries([...entries, entry]);
    } catch (refusal) {
      dispatch(PunchLogActions.punchEditReqFailure(errorMessage(refusal)));
    }
  }

  /** The punches with the times that are meant, or nothing when these cannot be; the sheet then says why. */
  function arrangeAll() {
    const arranged = day ? dispatch(arrangeShifts(lists, day)) : [];
    const objection = arranged.find(shift => shift.objection)?.objection;
    if (!objection) return arranged.flatMap(shift => shift.punches);
    dispatch(PunchLogActions.punchEditReqFailure(objection));
    return undefined;
  }

  async function askReason() {
    const { isLatest: isShown } = startSending();
    const isReady = !day || (await dispatch(loadOtherHalves(lists, day, isShown)));
    if (isReady && isShown()) setAsksReason(!!arrangeAll());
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
    onPress: () => void askReason(),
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
              {sheet.renderList({ punches: list, onPick: (punch, type) => pick({ shift, punch, type }) })}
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
