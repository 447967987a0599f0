import { StyleSheet, View } from 'react-native';
import { ConfirmDialog } from '../attestation/components/ConfirmDialog';
import { Timesheet } from '../punchLog/components/Timesheet';
import { AddShiftDialog } from '../punchLog/dialogs/AddShiftDialog';
import { EditShiftDialog } from '../punchLog/dialogs/EditShiftDialog';
import { OptionsDialog } from '../punchLog/dialogs/OptionsDialog';
import { PunchHistoryDialog } from '../punchLog/dialogs/PunchHistoryDialog';
import { ReviewPunchAdjustmentDialog } from '../punchLog/dialogs/ReviewPunchAdjustmentDialog';

export const PunchLogScreen = () => (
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

const styles = StyleSheet.create({ screen: { flex: 1 } });
