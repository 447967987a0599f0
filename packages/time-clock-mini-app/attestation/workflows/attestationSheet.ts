import type { Moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser } from '@velmora/global-store';
import { isSameDay } from '../../shared/dates';
import { AttestationActions, AttestationSelectors } from '../../state/attestation';
import { confirmAttestation, removeAttestation } from './attestDays';

/** A box that is changed again leaves the other list, so a day is sent in its final state only. */
export const tickDay =
  (day: Moment, isAttested: boolean): FunctionAction =>
  (dispatch, getState) => {
    const listed = (days: readonly Moment[], belongs: boolean) => [
      ...days.filter(other => !isSameDay(other, day)),
      ...(belongs ? [day] : []),
    ];
    const state = getState();
    dispatch(
      AttestationActions.setConfirmAttestationDays(
        listed(AttestationSelectors.getConfimedAttestationDays(state), isAttested),
      ),
    );
    dispatch(
      AttestationActions.setNonConfirmAttestationDays(
        listed(AttestationSelectors.getNonConfimedAttestationDays(state), !isAttested),
      ),
    );
  };

export const dropAttestationChanges = (): FunctionAction => dispatch => {
  dispatch(AttestationActions.resetAttestationConfirmStatus());
  dispatch(AttestationActions.resetAttestationRemoveStatus());
  dispatch(AttestationActions.setAttestationRemoveFailureDays([]));
};

export const closeAttestationSheet = (): FunctionAction => dispatch => {
  dispatch(AttestationActions.setShowLastClockOutModal(false));
  dispatch(dropAttestationChanges());
};

/** Sends all the sheet's changes at once, and gives the days that were taken. Those that failed stay to be sent again. */
export const sendAttestationChanges = () =>
  forCurrentUser(async (dispatch, getState, isSameUser) => {
    const ticked = AttestationSelectors.getConfimedAttestationDays(getState());
    const unticked = AttestationSelectors.getNonConfimedAttestationDays(getState());
    dispatch(AttestationActions.setAttestationRemoveFailureDays([]));
    const [isConfirmed, ...areRemoved] = await Promise.all([
      ticked.length === 0 || dispatch(confirmAttestation(ticked)),
      ...unticked.map(day => dispatch(removeAttestation(day))),
    ]);

    const failed = unticked.filter((_, index) => !areRemoved[index]);
    dispatch(AttestationActions.setNonConfirmAttestationDays(failed));
    dispatch(AttestationActions.setAttestationRemoveFailureDays(failed));
    if (!isSameUser()) return undefined;
    const isComplete = isConfirmed && failed.length === 0;
    if (isComplete) dispatch(dropAttestationChanges());
    return {
      confirmed: isConfirmed ? ticked : [],
      removed: unticked.filter(day => !failed.includes(day)),
      isComplete,
    };
  });
