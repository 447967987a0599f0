/*
 * Turns the linked records of the service into the records that the app's state holds. A request
 * comes with ids in place of texts: it is first built with null for each text, then handed through
 * steps that look up one id each and return a filled-in copy. A table that is null or lacks the
 * row leaves the text null, so a request can be joined before its tables are there. Balances take
 * a path of their own.
 */
import { moment } from '@velmora/dates';
import { isRecordList } from '@velmora/platform/http';
import type { BalancesNode, EmployeeDocument, LookupTable, RequestNode } from '../../services/linkedFormats';
import { LINKED_TIME_FORMAT, SIMPLE_DATE_DASHES } from '../../shared/timeFormats';
import type { TimeOffRequest, TorBalances } from '../../state/timeOffRequest';
import { t } from '../../texts';
import { describeReason, findKind } from './kinds';

type Table = LookupTable | null;
type Employees = readonly EmployeeDocument[] | null;

const rowOf = (table: Table, id: string | undefined) => table?.['@graph']?.find(row => row['@id'] === id);
/**
 * A missing time becomes an invalid moment and not null, so test it with `isValid()` before
 * formatting or comparing.
 */
const linkedTime = (text: string | undefined) => moment(text ?? '', LINKED_TIME_FORMAT);

/** The many types that only managers enter all go by the name of paid time off. */
function transformLinkedTorType(request: TimeOffRequest, types: Table): TimeOffRequest {
  // Without a matching row the names stay null. The check for a `tcode` keeps a row that has none
  // from matching a request that has none, as two undefined values are equal.
  if (!types?.['@graph']?.some(({ tcode }) => tcode && tcode === request.tcode)) return request;
  const label = t(`tor.torSubmissionScreen.types.${findKind(request.tcode)?.name ?? 'pto'}`);
  return { ...request, tofftypName: label, tofftypDesc: label };
}

function transformLinkedReason(request: TimeOffRequest, reasons: Table): TimeOffRequest {
  const row = rowOf(reasons, request.timeoffReason);
  if (!row) return request;
  // The app's own text comes first, then that of the service, then null.
  const timeoffReasonDesc = describeReason(row['@id']) ?? row.timeoffReasonDesc ?? null;
  return { ...request, timeoffReasonDesc, timeoffReasonEto: row.timeoffReasonEto ?? null };
}

/**
 * A missing row and a blank text both end as null: "  " is trimmed to "", which `||` replaces.
 */
const transformLinkedStatus = (request: TimeOffRequest, statuses: Table): TimeOffRequest => ({
  ...request,
  timeoffStatusDesc: rowOf(statuses, request.timeoffStatus)?.timeoffStatusDesc?.trim() || null,
});

const transformLinkedValidateRsn = (request: TimeOffRequest, reasons: Table): TimeOffRequest => ({
  ...request,
  validateRsnDesc: rowOf(reasons, request.validateRsn)?.validateRsnDesc?.trim() || null,
});

function transformLinkedTorValidateEmp(request: TimeOffRequest, employees: Employees): TimeOffRequest {
  // An employee document counts by the first node of its graph alone.
  const validator = employees
    ?.map(document => document['@graph']?.[0])
    .find(node => node?.['@id'] === request.timeoffValidateEmp);
  return { ...request, timeOffValidateEmpFullName: validator?.empFullname?.trim() ?? null };
}

/** A request of the service, with the texts of all that it refers to. */
export function transformLinkedTimeOffRequest(
  node: RequestNode,
  types: Table,
  reasons: Table,
  statuses: Table,
  validateReasons: Table,
  employees: Employees,
) {
  let request: TimeOffRequest = {
    id: node['@id'],
    timeoffStartDate: linkedTime(node.timeoffStartDate),
    timeoffEndDate: linkedTime(node.timeoffEndDate),
    tcode: node.tcode,
    tofftypName: null,
    tofftypDesc: null,
    timeoffMinQty: node.timeoffMinQty,
    timeoffReason: node.timeoffReason,
    timeoffReasonDesc: null,
    timeoffReasonEto: null,
    timeoffStatus: node.timeoffStatus,
    timeoffStatusDesc: null,
    validateRsn: node.validateRsn,
    validateRsnDesc: null,
    timeoffValidateEmp: node.timeoffValidateEmp,
    timeOffValidateEmpFullName: null,
    createTime: linkedTime(node.createTime),
    lastUpdateTime: linkedTime(node.lastUpdateTime),
    etoUpdateTime: linkedTime(node.etoUpdateTime),
  };
  // Each step reads ids and writes text fields that no other step reads or writes, so their order
  // does not matter. A new step that reads a text must come after the one that fills it.
  request = transformLinkedTorType(request, types);
  request = transformLinkedReason(request, reasons);
  request = transformLinkedStatus(request, statuses);
  request = transformLinkedValidateRsn(request, validateReasons);
  return transformLinkedTorValidateEmp(request, employees);
}

export function transformLinkedTorBalances(node: BalancesNode | undefined): TorBalances | undefined {
  // The node is an object with a day as key and the entries of that day as value. Only its first
  // key is read. A missing or empty node leaves both names undefined, and the next line then gives
  // up, as it does when the value is no list of records.
  const [day, entries] = Object.entries(node ?? {})[0] ?? [];
  if (!entries || !isRecordList(entries)) return undefined;
  // If a code occurs more than once the last entry counts: 8 and then 6 gives 6. A code without an
  // entry gives null, which keeps it apart from a true balance of 0.
  const balanceOf = (code: string) => entries.findLast(({ tcode }) => tcode === code)?.balance ?? null;
  return {
    date: moment(day, SIMPLE_DATE_DASHES),
    pto: balanceOf('10128'),
    ppto: balanceOf('10170'),
    sick: balanceOf('10138'),
    personal: balanceOf('10139'),
  };
}
