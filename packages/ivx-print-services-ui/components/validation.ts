/*
 * Tests whether a value is twelve hex digits, and turns a failure message into the text that
 * people read.
 */
import { CASE_PACK_ERROR, Constants } from '../constants';

export const macValidator = (address: unknown) =>
  typeof address === 'string' && /^[0-9a-f]{12}$/i.test(address);

export function mapPrintError(message?: string) {
  // Compared by its beginning, so the message may go on with its own details.
  if (message?.startsWith('Failed to submit a PRNQ printing job')) return Constants.unknownPrinter;
  return message === CASE_PACK_ERROR ? Constants.casePackError : Constants.otherError;
}
