/*
 * Turns directory records into the associates that the app works with, with base ids, numeric
 * punch codes, one full name and shift times as short text. Records without an id, a first name or
 * a last name are dropped, as are those whose conversion throws. The result can therefore be
 * shorter than the input, but keeps its order.
 */
import { nameCase } from '@velmora/global-store';
import { AssociatePayTypes, ClockStatusEnum } from '../shared/constants';
import { formatUserId } from '../shared/people';
import type { DirectoryAssociate, PttAssociate } from '../shared/types';

const INACTIVE = 'I';

/**
 * Codes may come as text or as numbers: "1" and 1 both give 1. Null is caught first, as
 * `Number(null)` would be 0.
 */
const toCode = (code?: string | number | null) => (code == null || code === '' ? null : Number(code));

/**
 * A meal takes both codes: clock status 2 with a last punch of type 5. A clock-out with another
 * punch type is not a meal.
 */
export const isAtMeal = ({ punch }: DirectoryAssociate) =>
  toCode(punch?.clockStatus) === ClockStatusEnum.clockedOut &&
  toCode(punch?.lastPunchType) === ClockStatusEnum.mealStart;

/**
 * Inactive employment outweighs the rest. Salaried people then count as clocked in whatever their
 * punch says; others need status 1 or 9, and a missing status is not enough.
 */
export function isClockedIn({ employmentStatus, payType, punch }: DirectoryAssociate) {
  if (employmentStatus === INACTIVE) return false;
  const status = toCode(punch?.clockStatus);
  return (
    payType === AssociatePayTypes.salary ||
    status === ClockStatusEnum.clockedIn ||
    status === ClockStatusEnum.unknown
  );
}

/** With which the directory writes the store's wall clock. That is what people go by, whatever the device's zone. */
const STORE_OFFSET = /[+-](?!00:?00)\d\d:?\d\d$/;

/** Such as "9:00am". */
function timeOfDay(dateTime?: string) {
  // "T09:00:00-05:00" loses its offset and is parsed as local time, so `getHours` gives the 9 that
  // was written. A missing time becomes an invalid date and ends as empty text.
  const time = new Date(dateTime?.replace(' ', 'T').replace(STORE_OFFSET, '') ?? Number.NaN);
  if (Number.isNaN(time.getTime())) return '';
  const minutes = String(time.getMinutes()).padStart(2, '0');
  // The hour 0 gives "12:05am", 12 gives "12:05pm" and 13 gives "1:05pm".
  return `${time.getHours() % 12 || 12}:${minutes}${time.getHours() < 12 ? 'am' : 'pm'}`;
}

function fullNameOf(record: DirectoryAssociate, usePreferredNames: boolean) {
  const { preferredFirstName, preferredMiddleName, preferredLastName } = record;
  // A preferred first or last name alone is not enough: without both, the legal fields are used,
  // so the two kinds are not mixed.
  const names =
    usePreferredNames && preferredFirstName && preferredLastName
      ? [preferredFirstName, preferredMiddleName, preferredLastName]
      : [record.firstName, record.lastName];
  return names
    .flatMap(name => (name ? nameCase(name) : []))
    .join(' ')
    .trim();
}

/**
 * Of `schedule` just the first entry is used. A record without presence gets a null status and no
 * groups.
 */
function toAssociate(record: DirectoryAssociate, usePreferredNames: boolean): PttAssociate {
  const { imPresence, punch, schedule } = record;
  return {
    userId: formatUserId(record.userId) ?? '',
    qin: record.qin,
    payType: record.payType,
    clockedIn: isClockedIn(record),
    isAtMeal: isAtMeal(record),
    isSpeaking: false,
    essentialData: {
      fullName: fullNameOf(record, usePreferredNames),
      imStatus: imPresence?.status || null,
      jobDesc: record.jobCategoryCodeDesc,
    },
    groups: Array.isArray(imPresence?.groups) ? imPresence.groups : [],
    schedStartTime: timeOfDay(schedule?.[0]?.startTime),
    schedEndTime: timeOfDay(schedule?.[0]?.endTime),
    punch: { clockStatus: toCode(punch?.clockStatus), lastPunchType: toCode(punch?.lastPunchType) },
  };
}

/** One broken record does not cost the whole roster. */
export const transformAssociate = (records: readonly DirectoryAssociate[], usePreferredNames: boolean) =>
  records.flatMap(record => {
    try {
      return record.userId && record.firstName && record.lastName
        ? toAssociate(record, usePreferredNames)
        : [];
    } catch {
      return [];
    }
  });
