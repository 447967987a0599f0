/*
 * Gives a function that sends a barcode read as a chat request, worded like "Scanned
 * 036000291452".
 */
import type { Scan } from '@velmora/platform/barcodeScanner';
import { useSendChatRequest } from '../hooks/useSendChatRequest';
import { ChatSourceTypes } from '../model/messageTypes';

export function useSendScan() {
  const send = useSendChatRequest();
  return (scan: Scan) => send(`Scanned ${scan.value}`, ChatSourceTypes.BARCODE_SCAN, { route: 'scan', scan });
}
