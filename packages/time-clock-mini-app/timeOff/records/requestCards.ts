/*
 * Turns time off requests from three sources into the one record that a request card shows:
 * requests loaded from the service, entries of an inbox notification, and records of what was just
 * submitted. The three transforms share the helpers for status, hours, time line and rejection
 * message, but differ in language and in what they leave out. Labels of loaded and submitted
 * requests come from the texts, whereas those of the inbox are fixed English.
 */
import { type Moment, moment } from '@velmora/dates';
import type { RequestCardRecord } from '@velmora/wfm-ui/RequestCard';
import { RequestStatus } from '@velmora/wfm-ui/requestStatus';
import { Images } from '../../images';
import { getMomentObject, readTime } from '../../shared/dates';
import {
  FULL_DATE_HOUR_MINUTE,
  FULL_DATE_HOUR_MINUTE_SIMPLE,
  TOR_INBOX_TIME_FORMAT,
  TZ_SIMPLE_LOWERCASE,
} from '../../shared/timeFormats';
import type { SubmittedTorRecord, TimeOffRequest } from '../../state/timeOffRequest';
import { t } from '../../texts';
import { describeReason, findKind, TimeOffCode } from './kinds';

type Zone = string | null | undefined;
type Text = string | null | undefined;

/** A request as a notification carries it. */
interface InboxEntry {
  readonly status?: string;
  /**
   * Shown while the request is pending; for other statuses the time in actioned is shown.
   */
  readonly submittedDate?: string;
  readonly actioned?: string;
  readonly startDate?: string;
  readonly type?: string;
  readonly reason?: string;
  /** Hours. */
  readonly duration?: number | string;
  readonly rejectedReason?: string;
  readonly actionedBy?: string;
}

/**
 * Needs a key for each value of RequestStatus, since the transforms look labels up by status
 * without a fallback.
 */
const STATUS_LABELS = {
  pending: 'tor.requestCard.subPending',
  approved: 'tor.requestCard.subApproved',
  rejected: 'tor.requestCard.subRejected',
  cancelled: 'tor.requestCard.subCancelled',
  failed: 'tor.requestCard.subFailed',
} as const;

/** A notification is English throughout, as the service writes it. */
const INBOX_STATUS_NAMES: Readonly<Record<string, string | undefined>> = {
  NOT_WORKED: 'Not Worked',
  PENDING: 'Pending',
  APPROVED: 'Approved',
  REJECTED: 'Rejected',
  CANCELLED: 'Cancelled',
  CANCELLED_AFTER_APPROVED: 'Cancelled After Approved',
};

/**
 * Expects the name in upper case. A name without a status of its own, such as NOT_WORKED or
 * CANCELLED_AFTER_APPROVED, counts as pending, and so does a missing one.
 */
const statusNamed = (name: Text) =>
  Object.values(RequestStatus).find(status => status.toUpperCase() === name) ?? RequestStatus.pending;

/**
 * 450 minutes give '7.50 h'.
 */
const hoursText = (minutes: number) => `${(minutes / 60).toFixed(2)} h`;

function timeLine(time: Moment, statusName: Text, zone: Zone) {
  const zoneText = zone ? `(${moment.tz(zone).format(TZ_SIMPLE_LOWERCASE)})` : '';
  // The dots take the place of the zone. Without a zone the ending is empty and the line keeps its
  // trailing space.
  const ending = statusName === 'CANCELLED_AFTER_APPROVED' ? '...' : zoneText;
  return `${getMomentObject(time, zone).format(FULL_DATE_HOUR_MINUTE)} ${ending}`;
}

function rejectionMessage(statusName: Text, reason: Text, name: Text) {
  // A rejection with neither reason nor name gets no message. With a reason alone it reads
  // 'Rejected: No Coverage', and with a name alone the colon is left out.
  if (statusName !== 'REJECTED' || !(reason || name)) return undefined;
  return [name ? `Rejected by ${name}` : 'Rejected', reason].filter(Boolean).join(': ');
}

export function transformTimeOffRequest(request: TimeOffRequest, zone?: Zone): RequestCardRecord {
  const { timeoffStatusDesc: statusName, timeoffMinQty } = request;
  const status = statusNamed(statusName);
  // The opening depends on the card's status, so a request cancelled after approval, which counts
  // as pending, also opens with the submitted text.
  const opening = status === RequestStatus.pending ? t('tor.requestCard.submitted') : '';
  return {
    requestDate: request.timeoffStartDate,
    requestIcon: Images.calendar,
    // The card hides a request whose type or reason is empty.
    requestType: request.tofftypDesc || ' ',
    requestDescription: request.timeoffReasonDesc || ' ',
    requestStatus: status,
    requestStatusText: t(STATUS_LABELS[status]),
    requestStatusDate: opening + timeLine(request.createTime, statusName, zone),
    requestHours: timeoffMinQty ? hoursText(timeoffMinQty) : '0.0 h',
    requestStatusMessage: rejectionMessage(
      statusName,
      request.validateRsnDesc,
      request.timeOffValidateEmpFullName,
    ),
  };
}

function transformTorInboxRequest(entry: InboxEntry, zone?: Zone): RequestCardRecord {
  // The store's wall clock. Read as the device's, it would be shown hours off under the name of the store's zone.
  const read = (text: Text) => readTime(text, TOR_INBOX_TIME_FORMAT, zone) ?? moment.invalid();
  const statusName = entry.status?.toUpperCase() ?? '';
  const requestStatusText = INBOX_STATUS_NAMES[statusName];
  const requestDate = read(entry.startDate);
  // The start date, the type and a known status are required. A status outside INBOX_STATUS_NAMES
  // is refused here, before statusNamed could turn it into pending.
  if (!requestDate.isValid() || !entry.type || !requestStatusText) throw new Error('Malformed Request');

  const status = statusNamed(statusName);
  const isPending = status === RequestStatus.pending;
  const time = timeLine(read(isPending ? entry.submittedDate : entry.actioned), entry.status, zone);
  return {
    requestDate,
    requestIcon: Images.calendar,
    requestType: entry.type,
    requestDescription: entry.reason ?? '',
    requestStatus: status,
    requestStatusText,
    requestStatusDate: isPending ? `Submitted ${time}` : time,
    requestHours: `${entry.duration} h`,
    requestStatusMessage: rejectionMessage(entry.status, entry.rejectedReason, entry.actionedBy),
  };
}

/**
 * One malformed entry throws out of the map, so the whole list fails and no partial list is
 * returned.
 */
export const transformTorInboxRequestData = (entries: readonly InboxEntry[], zone?: Zone) =>
  entries.map(entry => transformTorInboxRequest(entry, zone));

/**
 * A record without a status counts as submitted.
 */
export const wasSubmitted = (status: RequestStatus | undefined) =>
  status !== RequestStatus.cancelled && status !== RequestStatus.failed;

export function transformSubmittedTimeOffRequest(record: SubmittedTorRecord, zone?: Zone): RequestCardRecord {
  const isSubmitted = wasSubmitted(record.timeoffStatus);
  // Both moments are put into the same zone before they are compared. The 24 hours run from the
  // start of the time off, so a start at midnight on the 10th is over from midnight on the 11th.
  const time = getMomentObject(record.date, zone);
  // Protected time off for a day that is over needs nobody's approval.
  const isPastProtected =
    record.tcode === TimeOffCode.ppto &&
    time.diff(getMomentObject(record.timeoffStartDate, zone), 'hours') >= 24;
  // The approval is worked out for the card alone; the record keeps its own status. A cancelled or
  // failed day is left as it is.
  const status = isSubmitted && isPastProtected ? RequestStatus.approved : record.timeoffStatus;
  // A day that was not submitted has no kind, and so its card has neither a type nor hours.
  const kind = isSubmitted ? findKind(record.tcode) : undefined;
  const opening = status === RequestStatus.pending ? t('tor.requestCard.submitted') : '';
  return {
    requestDate: record.timeoffStartDate,
    requestIcon: Images.calendar,
    requestType: kind && t(`tor.requestCard.${kind.name}`),
    requestDescription: describeReason(record.timeoffReason),
    requestStatus: status,
    requestStatusText: t(STATUS_LABELS[status]),
    requestStatusDate: opening + time.format(FULL_DATE_HOUR_MINUTE_SIMPLE),
    requestHours: isSubmitted ? hoursText(record.timeoffMinQty ?? 0) : undefined,
  };
}
