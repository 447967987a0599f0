import { StackActions } from '@react-navigation/native';
import { getStore, useDispatch } from '@velmora/global-store';
import { useState } from 'react';
import { type ExceptionNavigation, ScreenName } from '../constants';
import { batchScanActions, setNetworkErrorFlag } from '../state/actions';
import { getScanningInfo } from '../state/selectors';
import { Step } from '../state/types';
import {
  buildWorkedExceptionRecord,
  type WorkedExceptionRecord,
  workedExceptionAction,
} from './workedException';

/** Saves the current item's result and returns to its card. A failure raises the tool's network toast. */
export function useSaveResult(navigation: ExceptionNavigation) {
  const dispatch = useDispatch();
  const [isSaving, setSaving] = useState(false);

  function save(record: WorkedExceptionRecord) {
    setSaving(true);
    const onWorkComplete = () => {
      setSaving(false);
      if (navigation.isFocused())
        navigation.dispatch(StackActions.popTo(ScreenName.department, undefined, { merge: true }));
    };
    const onWorkError = () => {
      setSaving(false);
      dispatch(setNetworkErrorFlag(true));
    };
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
      save(buildWorkedExceptionRecord(state, 'out', Boolean(getScanningInfo(state).plugInfo?.isPlug)));
    },
  };
}
