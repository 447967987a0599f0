/*
 * Hands a component the lists of reasons from the store, loading them while they are missing, and
 * turns a reason's name into its text. Showing a text is enough to have the lists fetched.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { useEffect } from 'react';
import { PunchLogSelectors } from '../../state/punchLog';
import { findPunchEditReasonByName } from '../rules/punchEdits';
import { getEditReasons } from '../workflows/loadReasons';

/** The lists of reasons, asked for whenever something that needs them is shown without them. */
export function useEditReasons() {
  const dispatch = useDispatch();
  const reasons = useSelector(PunchLogSelectors.getPunchEditReasonsList);
  useEffect(() => {
    if (!reasons) void dispatch(getEditReasons());
  }, [reasons, dispatch]);
  return reasons;
}

/**
 * The text is empty until the lists are there.
 */
export function useReasonText(name: string | null | undefined) {
  const reasons = useEditReasons();
  const all = reasons
    ? [reasons.editReasons, reasons.nonSelfEditReasons ?? [], reasons.rejectReasons].flat()
    : [];
  return findPunchEditReasonByName(all, name ?? '')?.toffrsn_desc ?? '';
}
