import type { Moment } from '@velmora/dates';
import { type FunctionAction, forCurrentUser } from '@velmora/global-store';
import { isSameDay } from '../../shared/dates';
import { AttestationActions, AttestationSelectors } from '../../state/attestation';
import { attestDays } from './attestDays';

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

/** Sends all the sheet's changes, and gives the days that were taken. Those that failed stay to be sent again. */
export const sendAttestationChanges = (isShown: () => boolean) =>
  forCurrentUser(async (dispatch, getState) => {
    const ticked = AttestationSelectors.getConfimedAttestationDays(getState());
    const unticked = AttestationSelectors.getNonConfimedAttestationDays(getState());
    dispatch(AttestationActions.setAttestationRemoveFailureDays([]));
    const { confirmed, removed, failed } = await dispatch(attestDays(ticked, unticked, isShown));
    if (!isShown()) return undefined;
    const notRemoved = failed.filter(day => unticked.includes(day));
    dispatch(AttestationActions.setNonConfirmAttestationDays(notRemoved));
    dispatch(AttestationActions.setAttestationRemoveFailureDays(notRemoved));
    if (failed.length === 0) dispatch(dropAttestationChanges());
    return { confirmed, removed, isComplete: failed.length === 0 };
  });
