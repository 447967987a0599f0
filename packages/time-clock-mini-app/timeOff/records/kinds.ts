/*
 * Ties each kind of time off to its code, its reasons and the name its texts go by, and reshapes
 * reason rows for display.
 */
import type { LookupNode } from '../../services/linkedFormats';
import { isTextKey, t } from '../../texts';
import {
  protectedPtoReasons,
  ptoReasons,
  reasonsImages,
  type TimeOffReasonId,
  unpaidReasons,
} from './reasons';

export const TimeOffCode = { pto: 'tcode:12281', ppto: 'tcode:12280', uto: 'tcode:10456' } as const;

/** What an associate can request, in the order on screen. */
export const TIME_OFF_KINDS = [
  { name: 'pto', tcode: TimeOffCode.pto, reasons: ptoReasons },
  { name: 'ppto', tcode: TimeOffCode.ppto, reasons: protectedPtoReasons },
  { name: 'uto', tcode: TimeOffCode.uto, reasons: unpaidReasons },
] as const;

/**
 * Undefined for a missing code and for types outside the list, so callers need a fallback.
 */
export const findKind = (tcode: string | undefined) => TIME_OFF_KINDS.find(kind => kind.tcode === tcode);

export const transformTimeOffReasons = (node: LookupNode) => ({
  id: node['@id'],
  description: node.timeoffReasonDesc,
  image: reasonsImages[node['@id'] as TimeOffReasonId],
});

/** Nothing for a reason that the app has no text for. */
export function describeReason(id: string | undefined) {
  // The part after the colon names the text: "a:12" asks for "reasons.12". An id without a colon
  // gives a key that ends in "undefined", which is left to the check below.
  const key = `tor.torSubmissionScreen.reasons.${id?.split(':')[1]}`;
  return isTextKey(key) ? t(key) : undefined;
}
