import { type FunctionAction, useDispatch, useSelector } from '@velmora/global-store';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { logEvent } from '../services/reporting';
import { BackroomStatusActions } from '../state/backroomStatus';
import { CountExecutionStatusActions } from '../state/countExecutionStatus';
import { CountWorkOrderActions } from '../state/countWorkOrder';
import { ItemInfoActions } from '../state/itemInfo';
import { getCounts } from '../state/slice';
import { quantitiesFor } from './entryRule';

export interface CountsProps {
  readonly gtin: string;
  /** Starts the flow when it turns true. */
  readonly visible: boolean;
  /** The flow has ended: set `visible` back to false. */
  readonly onClose: () => void;
}

const SNACKBAR_MS = 3000;

const clearLookups: FunctionAction = dispatch => {
  dispatch(ItemInfoActions.itemInfoClear());
  dispatch(ItemInfoActions.imageInfoClear());
  dispatch(BackroomStatusActions.backroomStatusClear());
  dispatch(CountExecutionStatusActions.countExecutionStatusClear());
};

const clearAll: FunctionAction = dispatch => {
  dispatch(CountWorkOrderActions.countSubmitClear());
  dispatch(clearLookups);
};

const loadItem =
  (gtin: string): FunctionAction =>
  dispatch => {
    dispatch(clearAll);
    dispatch(ItemInfoActions.itemInfoRequest(gtin));
    dispatch(ItemInfoActions.imageInfoRequest(gtin));
  };

/** Chains the requests: the item, then its backroom work, then earlier counts of it. */
export function useCountFlow({ gtin, visible, onClose }: CountsProps) {
  const dispatch = useDispatch();
  const item = useSelector(state => getCounts(state).itemInfo.itemInfoResponse);
  const backroomStatus = useSelector(state => getCounts(state).backroomStatus.backroomStatusResponse);
  const isSubmitted = useSelector(state => getCounts(state).itemCount.countSubmissionSuccess);
  /** The item of the flow that is under way. All requests are for this one, whatever `gtin` has become. */
  const countedGtin = useRef<string>(undefined);

  const start = useEffectEvent(() => {
    countedGtin.current = gtin;
    dispatch(loadItem(gtin));
  });
  const finish = useEffectEvent((clear: FunctionAction) => {
    dispatch(clear);
    if (countedGtin.current === undefined) return;
    countedGtin.current = undefined;
    onClose();
  });

  useEffect(() => {
    if (visible) start();
  }, [visible]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another item ends the flow, as going away does
  useLayoutEffect(() => () => finish(clearAll), [gtin]);

  const hasItem = item !== null;
  const { replenishmentGroupNumber: group, department } = item ?? {};
  // Not by the item itself: it is read again after a count was refused.
  useEffect(() => {
    if (!hasItem || countedGtin.current === undefined) return;
    dispatch(BackroomStatusActions.backroomStatusRequest(countedGtin.current, group, department));
  }, [hasItem, group, department, dispatch]);

  useEffect(() => {
    if (!backroomStatus || countedGtin.current === undefined) return;
    dispatch(CountExecutionStatusActions.countExecutionStatusRequest(countedGtin.current));
  }, [backroomStatus, dispatch]);

  useEffect(() => {
    if (!isSubmitted) return;
    finish(clearLookups);
    const timer = setTimeout(() => dispatch(CountWorkOrderActions.countSubmitClear()), SNACKBAR_MS);
    return () => clearTimeout(timer);
  }, [isSubmitted, dispatch]);

  return {
    item,

    close() {
      logEvent('bottomsheet_close_button_pressed', { gtin });
      countedGtin.current = undefined;
      dispatch(clearAll);
      onClose();
    },

    retry() {
      logEvent('retry_button_pressed', { gtin });
      dispatch(loadItem(gtin));
    },

    submit(entered: string) {
      if (!item || countedGtin.current === undefined) return;
      logEvent('submit_button_pressed', { gtin });
      dispatch(
        CountWorkOrderActions.countSubmitRequest(countedGtin.current, quantitiesFor(item, Number(entered))),
      );
    },
  };
}
