import { StackActions } from '@react-navigation/native';
import { getStore, useDispatch, useSelector } from '@velmora/global-store';
import { useOnceFocused } from '@velmora/ui-components/hooks';
import { useState } from 'react';
import { type ExceptionNavigation, ScreenName } from '../constants';
import { batchScanActions, setNetworkErrorFlag, setStep } from '../state/actions';
import { getPlugInfo, getScanningInfo } from '../state/selectors';
import { Step } from '../state/types';
import {
  buildWorkedExceptionRecord,
  type WorkedExceptionRecord,
  workedExceptionAction,
} from './workedException';

/** Saves the current item's result and returns to its card. On this screen, the tool's network toast tells a failure. */
export function useSaveResult(navigation: ExceptionNavigation) {
  const dispatch = useDispatch();
  const [status, setStatus] = useState<'saving' | 'saved'>();
  const isSaving = status !== undefined;
  // Work begins with a start time, which a saved result clears: perhaps that of a screen that has been left since.
  const isWorked = useSelector(state => getScanningInfo(state).startTime === undefined);

  useOnceFocused(status === 'saved' || isWorked, () =>
    navigation.dispatch(StackActions.popTo(ScreenName.department, undefined, { merge: true })),
  );

  function save(record: WorkedExceptionRecord) {
    setStatus('saving');
    const onWorkComplete = () => setStatus('saved');
    function onWorkError() {
      setStatus(undefined);
      if (navigation.isFocused()) dispatch(setNetworkErrorFlag(true));
      // Whoever comes back can scan the item again.
      else dispatch(setStep(Step.item));
    }
    void dispatch(workedExceptionAction(record, onWorkComplete, onWorkError));
  }

  return {
    isSaving,

    handleFoundItem(isPlug?: boolean) {
      dispatch(batchScanActions({ step: Step.saving, itemStatus: 'in_stock', onShelf: true }));
      save(buildWorkedExceptionRecord(getStore().getState(), 'in_stock', isPlug));
    },

    handleCantFindItem() {
      if (isSaving) return;
      const state = getStore().getState();
      dispatch(batchScanActions({ secondaryLocation: false, onShelf: false, itemStatus: 'out' }));
      save(buildWorkedExceptionRecord(state, 'out', Boolean(getPlugInfo(state)?.isPlug)));
    },
  };
}
