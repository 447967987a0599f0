/*
 * Lists a store's printers and sends print jobs, reporting each stage to the modular print state.
 * The two differ in how they treat overlap: of several printer requests only the newest counts,
 * while every print job is delivered and reported by itself.
 */
import { type FunctionAction, latestOnly } from '@velmora/global-store';
import { deliver } from '@velmora/global-store/outbox';
import { entriesOf } from '@velmora/platform/http';
import { uuid } from '@velmora/platform/random';
import type { ModPrintRequest } from '../model/modulars';
import { dataOf } from '../services/client';
import { VelmoraApi } from '../services/VelmoraApi';
import { ModPrintActions } from '../state/modular';
import { t } from '../texts';

/**
 * One for the module, so all calls of getPrintersInStore compete with each other, whichever screen
 * they come from.
 */
const startPrinters = latestOnly();

export const getPrintersInStore =
  (storeNbr?: string): FunctionAction<Promise<void>> =>
  async dispatch => {
    const { isLatest } = startPrinters();
    dispatch(ModPrintActions.getPrintersRequest(storeNbr));
    const result = await VelmoraApi.getModPrinters(storeNbr);
    // An overtaken answer is dropped, whether it succeeded or failed. If store 100 is asked for
    // and then store 200, a late answer for 100 cannot replace the printers of 200.
    if (!isLatest()) return;
    if (!result.ok) return void dispatch(ModPrintActions.getPrintersFailure(result.originalError.message));
    dispatch(ModPrintActions.getPrintersSuccess(entriesOf(result.data?.printerInfoList)));
  };

/** The answer can take half a minute, by when the person is on their way to the printer and on any screen. */
export const printModImage =
  (payload: ModPrintRequest): FunctionAction<Promise<void>> =>
  async dispatch => {
    dispatch(ModPrintActions.printModImageRequest(payload));
    const delivery = await deliver({
      // One printer that hangs holds up no other.
      about: `print ${uuid()}`,
      name: t('print.name'),
      send: () => dataOf(VelmoraApi.printModItem(payload)),
      // Puts the failure in the state and returns the text for the person, which names the printer
      // because they may have left the screen by then.
      tell(error) {
        dispatch(ModPrintActions.printModImageFailure((error as Error).message));
        return t('print.notConfirmed', { printer: payload.printerInfo.hostName });
      },
    });
    // Success is reported only for a delivery that came back with something. The failure has its
    // own dispatch in tell.
    if (delivery) dispatch(ModPrintActions.printModImageSuccess());
  };
