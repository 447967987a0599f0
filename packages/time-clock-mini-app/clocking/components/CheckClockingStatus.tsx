import { type FunctionAction, useDispatch } from '@velmora/global-store';
import { useAppStateChange } from '@velmora/ui-components/hooks';
import { useEffect } from 'react';
import { checkIfInternetAvailable, checkPermissionsAsync } from '../workflows/readiness';

const checkReadiness: FunctionAction = dispatch => {
  void dispatch(checkPermissionsAsync());
  dispatch(checkIfInternetAvailable());
};

/** Permissions are changed in the system's settings, so every return to the app checks them again. */
export function CheckClockingStatus() {
  const dispatch = useDispatch();
  useEffect(() => dispatch(checkReadiness), [dispatch]);
  useAppStateChange({ onForeground: () => dispatch(checkReadiness) });
  return null;
}
