import type { Moment } from '@velmora/dates';
import { dayKey } from '../../shared/dates';
import { mobileParentName, type PunchRecord } from '../../shared/punchCodes';

const OverridePunchAction = {
  Create: 'create',
  Edit: 'edit',
  Delete: 'delete',
  Keep: 'keep',
} as const;

/** Added and edited punches, as the punch service takes them. */
export const transformPunchLogPunchToPunchUpdate = (punches: readonly PunchRecord[], siteNumber: string) =>
  punches.map(({ punchType, punchTime, prevPunchTime }) => ({
    actionType: prevPunchTime ? OverridePunchAction.Edit : OverridePunchAction.Create,
    currentPunchTime: prevPunchTime?.format(),
    newPunchTime: punchTime?.format(),
    parentName: mobileParentName,
    punchType,
    siteNumber: Number.parseInt(siteNumber, 10),
  }));

/** The loaded days, each replaced by its fetched one where there is one. */
export function mergePunchSummaryData<Day extends { readonly date: Moment }>(
  loaded: readonly Day[],
  fetched: readonly Day[],
) {
  const keyOf = ({ date }: Day) => dayKey(date);
  const fresh = new Map(fetched.map(day => [keyOf(day), day]));
  return loaded.map(day => fresh.get(keyOf(day)) ?? day);
}
