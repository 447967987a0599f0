import { forCurrentUser } from '@velmora/global-store';
import { entriesOf } from '@velmora/platform/http';
import type { ModPrintRequest } from '../model/modulars';
import { VelmoraApi } from '../services/VelmoraApi';
import { ModPrintActions } from '../state/modular';

export const getPrintersInStore = (storeNbr?: string) =>
  forCurrentUser(async dispatch => {
    dispatch(ModPrintActions.getPrintersRequest(storeNbr));
    const result = await VelmoraApi.getModPrinters(storeNbr);
    if (!result.ok) return void dispatch(ModPrintActions.getPrintersFailure(result.originalError.message));
    dispatch(ModPrintActions.getPrintersSuccess(entriesOf(result.data?.printerInfoList)));
  });

/** `onFailure` is not called once the person has gone. */
export const printModImage = (payload: ModPrintRequest, onFailure: () => void) =>
  forCurrentUser(async (dispatch, _, isSameUser) => {
    dispatch(ModPrintActions.printModImageRequest(payload));
    const result = await VelmoraApi.printModItem(payload);
    if (result.ok) return void dispatch(ModPrintActions.printModImageSuccess());
    dispatch(ModPrintActions.printModImageFailure(result.originalError.message));
    if (isSameUser()) onFailure();
  });
