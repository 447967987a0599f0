import { deliver } from '@velmora/global-store/outbox';
import { tellElsewhere } from '@velmora/shared-navigation';
import { useTimedMessage } from '@velmora/ui-components/hooks';
import { useEffect, useRef } from 'react';
import { Constants, PRINT_TOAST_DURATION } from '../constants';
import { type PrintOrder, toJobBody } from '../services/printJob';
import { isPrinted, type PrintResponse, submitForPrintService } from '../services/printService';
import { TelemetryConstants, telemetryService } from '../services/reporting';
import type { PrintProps } from './types';

export interface PrintResult {
  readonly isPrinted: boolean;
  readonly message: string;
}

/** Sends jobs, and holds the latest result for as long as its notice shows. */
export function usePrintJob({
  params,
  countryCode = '',
  siteId = '',
  onPrintSubmit,
  onPrintClose,
}: PrintProps) {
  const [result, showResult] = useTimedMessage<PrintResult>(PRINT_TOAST_DURATION);
  const itemInView = useRef<{ readonly gtin?: string }>(undefined);

  useEffect(() => {
    itemInView.current = { gtin: params.gtin };
    return () => {
      itemInView.current = undefined;
    };
  }, [params.gtin]);

  /** Gives the service's response, also when it refused the job; nothing when there was none. */
  async function submit(order: PrintOrder) {
    const body = toJobBody(order);
    let response: PrintResponse | undefined;
    const show = () =>
      showResult({ isPrinted: isPrinted(response), message: String(response?.data?.description ?? '') });

    const item = itemInView.current;
    const tellOnOtherScreen = tellElsewhere(Constants.notPrinted);

    const delivery = await deliver({
      about: `label ${order.gtin}`,
      name: params.itemDescription ?? order.gtin,
      async send() {
        response = await submitForPrintService(order.labelType, body, countryCode, siteId);
        if (!isPrinted(response)) throw new Error(Constants.printFailed);
      },
      // A notice on a sheet that has gone on would not be seen, or taken for the next item's.
      tell: () => (itemInView.current === item ? tellOnOtherScreen() : Constants.notPrinted),
    });
    if (delivery || itemInView.current === item) show();
    return response;
  }

  async function send(order: PrintOrder) {
    const { gtin, macAddress, labelType, quantity, labelId: label, locations = [] } = order;
    const facts = { gtin, macAddress, labelType, modLocations: locations.join(','), quantity, label };
    const pending = submit(order);
    telemetryService.event(TelemetryConstants.PRINT_SUBMITTED, facts);
    onPrintSubmit?.(pending);
    onPrintClose();

    const response = await pending;
    if (response) {
      const { status, message = 'print successful' } = response;
      telemetryService.event(TelemetryConstants.PRINT_SUCCESS, { status, message, ...facts });
    } else
      telemetryService.event(TelemetryConstants.PRINT_FAILED, { message: 'onPrintSubmit error', ...facts });
  }

  return { result, send };
}
