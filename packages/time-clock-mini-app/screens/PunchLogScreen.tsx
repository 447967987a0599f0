/*
 * Shows the timesheet and mounts the punch log's dialogs beside it for as long as the screen
 * lives. Which dialog is shown is kept in the store, so unmounting alone would leave it open
 * there. The effect's cleanup therefore dispatches one function action that closes them and clears
 * the unfinished edits.
 */
import { type FunctionAction, useDispatch } from '@velmora/global-store';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '../attestation/components/ConfirmDialog';
import { Timesheet } from '../punchLog/components/Timesheet';
import { AddShiftDialog } from '../punchLog/dialogs/AddShiftDialog';
import { EditShiftDialog } from '../punchLog/dialogs/EditShiftDialog';
import { OptionsDialog } from '../punchLog/dialogs/OptionsDialog';
import { PunchHistoryDialog } from '../punchLog/dialogs/PunchHistoryDialog';
import { ReviewPunchAdjustmentDialog } from '../punchLog/dialogs/ReviewPunchAdjustmentDialog';
import { PunchLogActions } from '../state/punchLog';

/**
 * The store calls this with its own dispatch, so the effect passes it uncalled. A new dialog with
 * a flag in the store belongs in this list too, or it stays open after the screen has gone.
 */
const closeSheets: FunctionAction = dispatch => {
  const sheets = [
    PunchLogActions.setShowOptionsDialog,
    PunchLogActions.setShowReviewAdjustmentsDialog,
    PunchLogActions.setShowEditShiftDialog,
    PunchLogActions.setShowAddShiftDialog,
    PunchLogActions.setShowConfirmDialog,
    PunchLogActions.setShowPunchHistoryDialog,
  ];
  for (const setShown of sheets) dispatch(setShown(false));
  dispatch(PunchLogActions.resetAdjustedPunch());
  dispatch(PunchLogActions.resetPunchConfirmEdit());
};

export function PunchLogScreen() {
  const dispatch = useDispatch();
  // A clock out takes this screen away at any moment. Neither a sheet nor its time may be left for the next shift.
  useEffect(() => () => dispatch(closeSheets), [dispatch]);
  return (
    <View style={styles.screen}>
      <Timesheet />
      <OptionsDialog />
      <ReviewPunchAdjustmentDialog />
      <EditShiftDialog />
      <AddShiftDialog />
      <ConfirmDialog />
      <PunchHistoryDialog />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
