import { NavigationContext } from '@react-navigation/native';
import { rememberUser } from '@velmora/global-store';
import { useTimedMessage } from '@velmora/ui-components/hooks';
import { tellLateFailure } from '@velmora/ui-components/lateFailures';
import { useContext, useEffect, useRef } from 'react';
import { Constants, PRINT_TOAST_DURATION } from '../constants';
import { type PrintOrder, toJobBody } from '../services/printJob';
import { isPrinted, submitForPrintService } from '../services/printService';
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
  const navigation = useContext(NavigationContext);
  const itemInView = useRef(params.gtin);

  useEffect(() => {
    itemInView.current = params.gtin;
  }, [params.gtin]);

  async function send(order: PrintOrder) {
    const { gtin, macAddress, labelType, quantity, labelId: label, locations = [] } = order;
    const facts = { gtin, macAddress, labelType, modLocations: locations.join(','), quantity, label };
    const isSameUser = rememberUser();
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
    const message = String(response?.data?.description ?? '');
    const isInView = itemInView.current === params.gtin && navigation?.isFocused() !== false;
    if (isInView || isPrinted(response)) showResult({ isPrinted: isPrinted(response), message });
    // A notice here would not be seen, or taken for the next item's.
    else if (isSameUser()) tellLateFailure(params.itemDescription ?? gtin, Constants.notPrinted);
  }

  return { result, send };
}
