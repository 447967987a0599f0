import { useIsFocused } from '@react-navigation/native';
import { isProduction } from '@velmora/env';
import { useEffect, useEffectEvent } from 'react';
import type { ItemInfoParams } from '../routes';
import { type ScanListener, ScannerHelper } from '../scanner';

export const scanner = new ScannerHelper();

// From a debugger's console, `mockScan('079990920018')` stands in for the trigger.
if (!isProduction()) Object.assign(globalThis, { mockScan: (value: string) => scanner.mockScan(value) });

/** Hears the hardware scanner for as long as the screen is focused. */
export function useHardwareScans(onScan: ScanListener) {
  const isFocused = useIsFocused();
  const listener = useEffectEvent(onScan);
  useEffect(() => {
    if (!isFocused) return;
    const subscription = scanner.addListener(scan => listener(scan));
    return () => subscription.remove();
  }, [isFocused]);
}

let lastSearchId = 0;

/** The item screen's parameters for a new search. Its id is the time, and never the same twice. */
export function searchFor(upc: string, barcodeType?: string): ItemInfoParams {
  lastSearchId = Math.max(Date.now(), lastSearchId + 1);
  return { upc, barcodeType, searchId: lastSearchId };
}
