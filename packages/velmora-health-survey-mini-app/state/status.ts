import { type Moment, moment } from '@velmora/dates';
import type { RiskAssessmentSummary } from './types';

/** Cleared today; at risk, until a newer assessment; never assessed; cleared on an earlier day. */
export const STATUS = { GOOD: 'GOOD', BAD: 'BAD', WARN: 'WARN', EXPIRED: 'EXPIRED' } as const;
export type STATUS = keyof typeof STATUS;

/** What the two versions have in common. */
export interface Outcome {
  readonly status: STATUS;
  /** On the device's clock. */
  readonly takenAt?: Moment;
  /** In UTC, so that it is the same day in every zone. */
  readonly returnDate?: Moment;
}

function readUtc(time?: string | number) {
  const read = time ? moment.utc(time) : undefined;
  return read?.isValid() ? read : undefined;
}

function getStatus(atRisk: boolean | null | undefined, takenAt: Moment | undefined, today: string): STATUS {
  if (atRisk == null) return 'WARN';
  if (atRisk) return 'BAD';
  return takenAt?.format('YYYY-MM-DD') === today ? 'GOOD' : 'EXPIRED';
}

/** `today` is the device's date as "YYYY-MM-DD". */
export function getOutcome(summary: RiskAssessmentSummary, isV2: boolean, today: string): Outcome {
  const { lastAssessment: v1, assessmentOutcome: v2 } = summary;
  const [atRisk, taken, returns] = isV2
    ? [v2?.atRisk, summary.submittedOn, Number(v2?.returnDate)]
    : [v1?.riskLevel == null ? undefined : v1.riskLevel > 0, v1?.dateCreated, v1?.returnDate];
  const takenAt = readUtc(taken)?.local();
  return { status: getStatus(atRisk, takenAt, today), takenAt, returnDate: readUtc(returns) };
}
