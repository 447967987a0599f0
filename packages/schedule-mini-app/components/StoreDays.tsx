import { useSelector } from '@velmora/global-store';
import { DayZone } from '@velmora/wfm-ui/dates';
import type { ReactNode } from 'react';
import { getStoreZone } from '../state/selectors';

/** Below it, today is the store's date: the device may be in another zone. */
export const StoreDays = ({ children }: { readonly children: ReactNode }) => (
  <DayZone value={useSelector(getStoreZone)}>{children}</DayZone>
);
