import { useDispatch } from '@velmora/global-store';
import { permissions } from '@velmora/platform/permissions';
import { useAppStateChange } from '@velmora/ui-components/hooks';
import { useEffect } from 'react';
import { checkIfInternetAvailable, checkPermissionsAsync } from '../workflows/readiness';

/** Permissions are changed in the system's settings, so every return to the app checks them again. */
export function CheckClockingStatus() {
  const dispatch = useDispatch();
  useEffect(() => void dispatch(checkPermissionsAsync()), [dispatch]);
  useEffect(() => dispatch(checkIfInternetAvailable()), [dispatch]);
  useEffect(() => permissions.onChange(() => void dispatch(checkPermissionsAsync())), [dispatch]);
  useAppStateChange({ onForeground: () => void dispatch(checkPermissionsAsync()) });
  return null;
}
