import { deliver } from '@velmora/global-store/outbox';
import { uuid } from '@velmora/platform/random';
import { useTimedMessage } from '@velmora/ui-components/hooks';
import { useEffect, useRef } from 'react';
import { CASE_PACK_ERROR, Constants, PRINT_TOAST_DURATION } from '../constants';
import { type PrintOrder, toJobBody } from '../services/printJob';
import { isPrinted, submitForPrintService } from '../services/printService';
import { TelemetryConstants, telemetryService } from '../services/reporting';
import type { PrintProps } from './types';

export interface PrintResult {
  readonly gtin: string;
  readonly isPrinted: boolean;
  readonly message: string;
}

/** Sends jobs, and holds the latest result for as long as its notice shows. */
export function usePrintJob({
  params,
  showPrintModal = false,
  countryCode = '',
  siteId = '',
  onPrintSubmit,
  onPrintClose,
}: PrintProps) {
  const [result, showResult] = useTimedMessage<PrintResult>(PRINT_TOAST_DURATION);
  const itemInView = useRef<{ readonly gtin?: string }>(undefined);
  const isSheetShown = useRef(false);

  useEffect(() => {
    itemInView.current = { gtin: params.gtin };
    return () => {
      itemInView.current = undefined;
    };
  }, [params.gtin]);

  useEffect(() => {
    isSheetShown.current = showPrintModal;
  }, [showPrintModal]);

  /** Gives the service's response, also when it refused the job; nothing when there was none. */
  async function submit(order: PrintOrder, isItemInView: boolean) {
    const { gtin, macAddress, labelType, quantity, labelId: label, locations = [] } = order;
    const facts = { gtin, macAddress, labelType, modLocations: locations.join(','), quantity, label };
    const pending = submitForPrintService(labelType, toJobBody(order), countryCode, siteId);
    telemetryService.event(TelemetryConstants.PRINT_SUBMITTED, facts);
    onPrintSubmit?.(pending);
    if (isItemInView) onPrintClose();

    const response = await pending;
    if (response) {
      const { status, message = 'print successful' } = response;
      telemetryService.event(TelemetryConstants.PRINT_SUCCESS, { status, message, ...facts });
    } else
      telemetryService.event(TelemetryConstants.PRINT_FAILED, { message: 'onPrintSubmit error', ...facts });
    return response;
  }

  /**
   * Sends a job, or first waits for the quantities of its case pack. Whoever closes the sheet meanwhile, or goes on to
   * the next item, gets the label all the same, unless they have to choose: then they are told.
   */
  async function send(order: PrintOrder, casePacks?: Promise<readonly number[] | undefined>) {
    const item = itemInView.current;
    const isInView = () => itemInView.current === item;
    let message = '';

    const delivery = await deliver({
      about: ['label', order.labelType, order.gtin, order.labelId, ...(order.locations ?? [])].join(' '),
      // A printer that hangs holds up no other label.
      queue: uuid(),
      name: params.itemDescription ?? order.gtin,
      async send(isSameUser) {
        const options = await casePacks;
        if (casePacks && options?.length !== 1) {
          if (options && isInView() && isSheetShown.current) return { isAsked: true };
          message = options ? '' : CASE_PACK_ERROR;
          throw new Error(Constants.printFailed);
        }
        if (!isSameUser()) throw new Error(Constants.printFailed);
        const response = await submit(
          options ? { ...order, casePackQuantity: options[0] } : order,
          isInView(),
        );
        message = String(response?.data?.description ?? '');
        if (!isPrinted(response)) throw new Error(Constants.printFailed);
        return { isAsked: false };
      },
      replacedByNext: true,
      shownHere: () => itemInView.current,
      tellHere: () => showResult({ gtin: order.gtin, isPrinted: false, message }),
      tell: Constants.notPrinted,
    });
    if (delivery && !delivery.answer.isAsked) showResult({ gtin: order.gtin, isPrinted: true, message });
  }

  // Under the next item, "Details" of a failure would lead to that one's label.
  const isOfItem = result?.isPrinted || result?.gtin === params.gtin;
  return { result: isOfItem ? result : undefined, send };
}
