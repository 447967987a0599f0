/*
 * Tracks two independent jobs for modulars: fetching the list of printers and sending a document
 * to print. Each has a request action that marks it as under way, and a success or failure action
 * that ends it and records the outcome. The cases spread the old state, so one job leaves the
 * fields of the other alone, while `reset` clears both.
 */
import { type ActionOf, defineActions, type GlobalState, noFields } from '@velmora/global-store';
import type { ModPrinter, ModPrintRequest } from '../model/modulars';
import { getSlice } from './slice';

interface ModularState {
  readonly sendingPrintModImage: boolean;
  readonly printModImageError: string | null;
  /** Null before the first request and while one is on its way. */
  readonly printModImageSuccess: boolean | null;
  readonly fetchingPrinters: boolean;
  readonly getPrintersError: string | null;
  readonly printers: readonly ModPrinter[];
}

declare module './slice' {
  interface AskDunmereState {
    readonly modular: ModularState;
  }
}

export const { types: ModPrintTypes, creators: ModPrintActions } = defineActions('askDunmere/modPrint/', {
  getPrintersRequest: (storeNbr?: string) => ({ storeNbr }),
  getPrintersSuccess: (printers: readonly ModPrinter[]) => ({ printers }),
  getPrintersFailure: (error: string) => ({ error }),
  printModImageRequest: (payload: ModPrintRequest) => ({ payload }),
  printModImageSuccess: noFields,
  printModImageFailure: (error: string) => ({ error }),
  /** The next person may work in another store, with other printers. */
  reset: noFields,
});

const INITIAL_STATE: ModularState = {
  sendingPrintModImage: false,
  printModImageError: null,
  printModImageSuccess: null,
  fetchingPrinters: false,
  getPrintersError: null,
  printers: [],
};

export function ModularReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof ModPrintActions>,
): ModularState {
  switch (action.type) {
    case ModPrintTypes.GET_PRINTERS_REQUEST:
      // Emptied at once, so that printers of an earlier request, perhaps for another store, cannot
      // be picked while the new list loads.
      return { ...state, fetchingPrinters: true, printers: [] };
    case ModPrintTypes.GET_PRINTERS_SUCCESS:
      return { ...state, fetchingPrinters: false, getPrintersError: null, printers: action.printers };
    case ModPrintTypes.GET_PRINTERS_FAILURE:
      return { ...state, fetchingPrinters: false, getPrintersError: action.error, printers: [] };
    case ModPrintTypes.PRINT_MOD_IMAGE_REQUEST:
      // Back to null, so that the outcome of an earlier print is not taken for that of this one.
      // After a success, the flag goes from true to null and then to the new true or false.
      return { ...state, sendingPrintModImage: true, printModImageSuccess: null };
    case ModPrintTypes.PRINT_MOD_IMAGE_SUCCESS:
      return { ...state, sendingPrintModImage: false, printModImageError: null, printModImageSuccess: true };
    case ModPrintTypes.PRINT_MOD_IMAGE_FAILURE:
      // False, as distinct from null, tells a print that failed from one that has no outcome yet.
      return {
        ...state,
        sendingPrintModImage: false,
        printModImageError: action.error,
        printModImageSuccess: false,
      };
    case ModPrintTypes.RESET:
      return INITIAL_STATE;
    default:
      return state;
  }
}

/**
 * Before the slice exists, readers get the initial state: no printers, nothing under way and no
 * outcome.
 */
const getModular = (state: GlobalState) => getSlice(state)?.modular ?? INITIAL_STATE;

export const ModPrintSelectors = {
  getPrinters: (state: GlobalState) => getModular(state).printers,
  getPrintersError: (state: GlobalState) => getModular(state).getPrintersError,
  getIsFetchingPrinters: (state: GlobalState) => getModular(state).fetchingPrinters,
  getSendingPrintModImage: (state: GlobalState) => getModular(state).sendingPrintModImage,
  getPrintModImageSuccess: (state: GlobalState) => getModular(state).printModImageSuccess,
};
