import { forCurrentUser } from '@velmora/global-store';
import { PRINTER_MAC_ADDRESS } from '../constants';
import { ExceptionStorage } from '../services/ExceptionStorage';
import { setPrinterMacAddress } from '../state/actions';

// The printer hangs on the device's belt: its address is kept for all who use it.

export const loadPrinterAddress = () =>
  forCurrentUser(async dispatch => {
    const stored = await ExceptionStorage.get(PRINTER_MAC_ADDRESS);
    if (typeof stored === 'string') dispatch(setPrinterMacAddress(stored));
  });

export const keepPrinterAddress = (address: string) =>
  forCurrentUser(dispatch => {
    void ExceptionStorage.set(PRINTER_MAC_ADDRESS, address);
    dispatch(setPrinterMacAddress(address));
  });
