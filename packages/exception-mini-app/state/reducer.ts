/*
 * Keeps the exception state in five sections, each with a reducer of its own, and joins them into
 * `vantraReducer`. A section answers an action it does not know with the state it was given, so
 * untouched sections keep their identity. Changes are made on copies, never in place, since other
 * code compares parts of the state by reference.
 */
import { type ActionOf, combineReducers } from '@velmora/global-store';
import * as actions from './actions';
import { Step, type VantraState } from './types';

/**
 * Derived from the whole actions module, so an action added there needs no entry here.
 */
type Action = ActionOf<typeof actions>;

/**
 * The selectors also fall back on this object while the store has no `vantra` section.
 */
export const INITIAL_STATE: VantraState = {
  department: { item: {}, deptFetchRequired: false, warningCounter: 0 },
  scanner: { step: Step.shelfLabel },
  session: { id: '' },
  printer: {},
  screen: {},
};

function department(state = INITIAL_STATE.department, action: Action): VantraState['department'] {
  switch (action.type) {
    case actions.setCurrentItem.type:
      // The payload is `{ item }`, so only the item changes; the late result and the counter stay.
      return { ...state, ...action.payload };
    case actions.setLateResult.type:
      return { ...state, lateResult: action.payload };
    case actions.departmentFetchRequired.type:
      return { ...state, deptFetchRequired: action.payload };
    case actions.setNetworkErrorFlag.type:
      return { ...state, networkError: action.payload };
    case actions.setWarningCounter.type:
      return { ...state, warningCounter: action.payload };
    default:
      return state;
  }
}

function scanner(state = INITIAL_STATE.scanner, action: Action): VantraState['scanner'] {
  switch (action.type) {
    case actions.setStep.type:
      return { ...state, step: action.payload };
    case actions.showItemInfoInStep2.type:
      return { ...state, showItemInfo: action.payload };
    case actions.setPlugData.type:
      return { ...state, plugInfo: action.payload };
    case actions.setScannedItems.type:
      return { ...state, scannedItems: action.payload };
    case actions.setScannedGtins.type:
      return { ...state, scannedGtins: action.payload };
    case actions.setInvestigationError.type:
      return { ...state, error: action.payload };
    case actions.setStartTime.type:
      return { ...state, startTime: action.payload };
    case actions.batchScanActions.type:
      // Fields left out keep their value: `{ step: 2 }` leaves the start time and the scans alone.
      return { ...state, ...action.payload };
    case actions.resetScannedInfo.type:
      // Drops scans, start time and plug data together and returns to the shelf label step. Fields
      // added to the section later are cleared as well.
      return INITIAL_STATE.scanner;
    default:
      return state;
  }
}

function printer(state = INITIAL_STATE.printer, action: Action): VantraState['printer'] {
  switch (action.type) {
    case actions.setPrinterMacAddress.type:
      return { ...state, printMacAddress: action.payload };
    case actions.showPrinterModal.type:
      return { ...state, showPrintModal: action.payload };
    case actions.setLabelPrinted.type:
      // Merged by group: with `{ '7': true }` held, clearing 42 gives `{ '7': true, '42': false
      // }`. The first mark finds `printLabel` undefined, which spreads as nothing.
      return { ...state, printLabel: { ...state.printLabel, ...action.payload } };
    default:
      return state;
  }
}

/**
 * Replaces the whole section, which holds only `id`. A second field would be lost unless the old
 * state were spread in.
 */
const session = (state = INITIAL_STATE.session, action: Action) =>
  action.type === actions.setSessionId.type ? { id: action.payload } : state;

const screen = (state = INITIAL_STATE.screen, action: Action) =>
  action.type === actions.showWelcomeScreen.type ? { showWelcomeScreen: action.payload } : state;

export const vantraReducer = combineReducers({ department, scanner, session, printer, screen });
