import { useTimedMessage } from '@velmora/ui-components/hooks';
import { PRINT_TOAST_DURATION } from '../constants';
import { type PrintOrder, toJobBody } from '../services/printJob';
import { isPrinted, submitForPrintService } from '../services/printService';
import { TelemetryConstants, telemetryService } from '../services/reporting';
import type { PrintProps } from './types';

export interface PrintResult {
  readonly isPrinted: boolean;
  readonly message: string;
}

/** Sends jobs, and holds the latest result for as long as its notice shows. */
export function usePrintJob({ countryCode = '', siteId = '', onPrintSubmit, onPrintClose }: PrintProps) {
  const [result, showResult] = useTimedMessage<PrintResult>(PRINT_TOAST_DURATION);

  async function send(order: PrintOrder) {
    const { gtin, macAddress, labelType, quantity, labelId: label, locations = [] } = order;
    const facts = { gtin, macAddress, labelType, modLocations: locations.join(','), quantity, label };
    const pending = submitForPrintService(labelType, toJobBody(order), countryCode, siteId);
    telemetryService.event(TelemetryConstants.PRINT_SUBMITTED, facts);
    onPrintSubmit?.(pending);
    onPrintClose();

    const response = await pending;
    if (response) {
      const { status, message = 'print successful' } = response;
      telemetryService.event(TelemetryConstants.PRINT_SUCCESS, { status, message, ...facts });
    } else
      telemetryService.event(TelemetryConstants.PRINT_FAILED, { message: 'onPrintSubmit error', ...facts });
    showResult({ isPrinted: isPrinted(response), message: String(response?.data?.description ?? '') });
  }

  return { result, send };
}
