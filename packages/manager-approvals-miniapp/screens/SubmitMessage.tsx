import { useDispatch, useSelector } from '@velmora/global-store';
import { Snackbar } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApprovalsActions } from '../state/approvals';
import { getApprovalsState, getSubmitStatus } from '../state/selectors';
import { useTexts } from '../texts';

const SHOWN_MS = { done: 4000, failed: 3500, outdated: 3500, running: 0, idle: 0 };

/** How a submit ended, over whichever screen the manager has gone to. Success is told only when all went through. */
export function SubmitMessage() {
  const t = useTexts();
  const dispatch = useDispatch();
  const status = useSelector(getSubmitStatus);
  const errorText = useSelector(state => getApprovalsState(state).approvalsUpdateErrorMsg);
  const { bottom } = useSafeAreaInsets();

  useEffect(() => {
    if (!SHOWN_MS[status]) return;
    const timer = setTimeout(() => {
      // In this order: completed batches without an error would read as success.
      dispatch(ApprovalsActions.clearUpdatedApprovals());
      dispatch(ApprovalsActions.clearUpdateError());
    }, SHOWN_MS[status]);
    return () => clearTimeout(timer);
  }, [status, dispatch]);

  if (!SHOWN_MS[status]) return null;
  return (
    <Snackbar style={[styles.strip, { bottom: bottom + 8 }]}>
      {status === 'done' ? t('approvals.approvalSubmitted') : errorText}
    </Snackbar>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', left: 5, right: 5, pointerEvents: 'none' },
});
