/*
 * Defines the actions that change the exception state, each with a type string and, where it
 * carries data, a typed payload. The reducers match on `type` and put the payload into their
 * section of the state. A payload that is spread there must therefore have the shape of that
 * section.
 */
import { defineAction } from '@velmora/global-store';
import type { ExceptionItem, ScanCheckReply, ScannerState } from './types';

/**
 * Naming the payload type, as in `withPayload<number>`, fixes the argument of the action; at run
 * time it is the same function throughout.
 */
const withPayload = <Payload>(payload: Payload) => ({ payload });

/**
 * Wrapped in `item` because the reducer spreads the payload over the department section.
 */
export const setCurrentItem = defineAction(
  'exception/SET_CURRENT_ITEM',
  withPayload<{ item: ExceptionItem }>,
);
export const setLateResult = defineAction('exception/SET_LATE_RESULT', withPayload<ExceptionItem>);
export const departmentFetchRequired = defineAction(
  'exception/DEPARTMENT_FETCH_REQUIRED',
  withPayload<boolean>,
);
export const setNetworkErrorFlag = defineAction('exception/SET_NETWORK_ERROR_FLAG', withPayload<boolean>);
export const setWarningCounter = defineAction('exception/SET_WARNING_COUNTER', withPayload<number>);

export const setStep = defineAction('exception/SET_CURRENT_STEP', withPayload<number>);
export const showItemInfoInStep2 = defineAction('exception/SHOW_ITEM_INFO_IN_STEP_2', withPayload<boolean>);
export const setPlugData = defineAction('exception/SET_PLUG_INFO', withPayload<ScanCheckReply>);
export const setScannedItems = defineAction('exception/SET_SCANNED_ITMES', withPayload<readonly string[]>);
export const setScannedGtins = defineAction('exception/SET_SCANNED_GTINS', withPayload<readonly string[]>);
export const setInvestigationError = defineAction('exception/SET_INVESTIGATION_ERROR', withPayload<boolean>);
export const setStartTime = defineAction('exception/SET_START_TIME', withPayload<number>);
export const batchScanActions = defineAction('exception/BATCH_SCAN_DATA', withPayload<Partial<ScannerState>>);
export const resetScannedInfo = defineAction('exception/RESET_SCANNED_INFO');

export const setPrinterMacAddress = defineAction('exception/SET_PRINTER_MAC', withPayload<string | null>);
export const showPrinterModal = defineAction('exception/SHOW_PRINTER_MODAL', withPayload<boolean>);
/**
 * Group 42 and true give `{ '42': true }`. The key is made with `String`, just as
 * `buildWorkedExceptionRecord` makes it for the lookup.
 */
export const setLabelPrinted = defineAction(
  'exception/SET_LABEL_PRINTED',
  (item: ExceptionItem, isPrinted: boolean) =>
    withPayload({ [String(item.replenishGroupNumber)]: isPrinted }),
);

export const checkOnboardingAck = defineAction('exception/SET_ONBOARDING_ACK');
export const showWelcomeScreen = defineAction('exception/SHOW_WELCOME_SCREEN', withPayload<boolean>);
export const setSessionId = defineAction('exception/SET_SESSION_ID', withPayload<string>);
