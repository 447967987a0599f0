import type { Moment } from '@velmora/dates';
import type { Person } from '../../company';
import { type Desk, Refusal, Reply, SERVICES, type SignedRequest } from '../../desk';
import type { Ledger } from './ledger';
import { associateNamed, fieldsIn, storeNamed } from './requests';
import { codeOf, MINUTE, NEXT_PUNCHES, PUNCH_KINDS, type Punch, storeTime } from './timeCard';
import { type Timesheet, weekStartOf } from './timesheet';

const ROOT = `${SERVICES}/punch/microservice/v1`;
const DONE = { status: 'OK' };

/** The app has a table of its own, and asks for this one only when told to. */
const REASONS = {
  PERF_CUST_SERVICE: 'Performed customer service',
  'MISSING_PUNCH_/_PUNCH_CORRECTION': 'Missing punch / punch correction',
  CLOCK_IN_PUNCH_CORRECTION: 'Clock in punch correction',
  MEAL_PUNCH_CORRECTION: 'Meal punch correction',
  CLOCK_OUT_PUNCH_CORRECTION: 'Clock out punch correction',
  TIMECLOCK_NOT_WORKING: 'Timeclock not working',
  BADGE_NOT_AVAILABLE: 'Badge not available',
};

const reasonsNamed = (prefix: string, firstId: number, tofftyp_id: number) =>
  Object.entries(REASONS).map(([name, toffrsn_desc], index) => ({
    toffrsn_id: firstId + index,
    toffrsn_name: prefix + name,
    toffrsn_desc,
    tofftyp_id,
  }));

const EDIT_REASONS = reasonsNamed('ETARS_', 11100, 10577);

const refuseWith = (bodyText1: string) =>
  Reply.json(400, { clockError: { headerText: 'modalMessages.genericError.headerText', bodyText1 } });

const daysFrom = (first: Moment, last: Moment) =>
  Array.from({ length: Math.max(last.diff(first, 'days') + 1, 0) }, (_, index) =>
    first.clone().add(index, 'days'),
  );

const inOrder = (card: readonly Punch[]) => [...card].sort((one, other) => one.time - other.time);

const misfitsOf = (card: readonly Punch[]) =>
  card.filter((punch, index) => !NEXT_PUNCHES[card[index - 1]?.kind ?? 'clockOut'].includes(punch.kind));

/** Whether a clock in or out has been moved past another punch: it would count for the shift of that. */
const hasLeftItsPlace = (punch: Punch, index: number, card: readonly Punch[]) =>
  (punch.kind === 'clockIn' || punch.kind === 'clockOut') &&
  card.some((other, place) => (place < index ? other.time > punch.time : other.time < punch.time));

/** Why the entered punches cannot stand: the former ones, some of them changed, and then the new ones. */
function objectionTo(entered: readonly Punch[], former: readonly Punch[], now: number) {
  const changed = inOrder(entered);
  if (changed.some(punch => punch.time > now)) return 'modalMessages.futurePunchError.bodyText1';
  if (changed.some((punch, index) => punch.time === changed[index - 1]?.time))
    return 'modalMessages.sameMinuteError.bodyText1';
  if (entered.slice(0, former.length).some(hasLeftItsPlace))
    return 'modalMessages.previousPunchError.bodyText1';
  // One that was missing before may still be.
  if (misfitsOf(changed).length <= misfitsOf(former).length) return undefined;
  const count = (kind: Punch['kind']) => changed.filter(punch => punch.kind === kind).length;
  if (count('mealStart') > count('mealEnd')) return 'modalMessages.missingMealEnd.headerText';
  if (count('mealStart') < count('mealEnd')) return 'modalMessages.missingMealStart.headerText';
  return 'modalMessages.previousPunchError.bodyText1';
}

interface Update {
  readonly punch: Punch;
  /** By which an edit names the punch that it replaces, to the second. */
  readonly formerTime?: number;
}

function readUpdate(update: unknown, day: Moment): Update {
  const fields = fieldsIn(update);
  const kind = PUNCH_KINDS.find(candidate => codeOf(candidate) === fields.text('punchType'));
  const time = Math.floor(fields.instant('newPunchTime') / MINUTE) * MINUTE;
  if (!kind) throw new Refusal(400, 'punchType names no punch');
  // A night shift has punches on two days.
  if (!day.clone().subtract(1, 'day').isSameOrBefore(time) || !day.clone().add(2, 'days').isAfter(time))
    throw new Refusal(400, 'newPunchTime is on another day');
  const isEdit = fields.text('actionType', /^(create|edit)$/) === 'edit';
  return {
    punch: { kind, time, store: storeNamed(fields.number('siteNumber')).number, source: 'Me@Korvani' },
    formerTime: isEdit ? fields.instant('currentPunchTime') : undefined,
  };
}

const names = ({ punch, formerTime }: Update, { kind, time }: Punch) =>
  punch.kind === kind && formerTime === Math.floor(time / 1000) * 1000;

/** When a punch was made, as entered. */
const findTime = (updates: readonly Update[], punch: Punch) =>
  updates.find(update => names(update, punch))?.punch.time;

/** The shift's own punch for which the system generated one at midnight. Null when it has never been made. */
function findOwn(card: readonly Punch[], { kind, time }: Punch) {
  if (kind !== 'clockOut') return card.findLast(punch => punch.kind === kind && punch.time < time) ?? null;
  const next = card.find(punch => punch.time > time && (punch.kind === 'clockIn' || punch.kind === kind));
  return next?.kind === kind ? next : null;
}

const HOUR = 60 * MINUTE;
/** So near to the clock in of a shift, nobody begins another one: that clock in is corrected. */
const SMALL_CORRECTION = 2 * HOUR;
/** But nobody corrects a punch by more than this. */
const LARGEST_CORRECTION = 8 * HOUR;
/** What lies further apart belongs to two shifts. */
const LONGEST_SHIFT = 15 * HOUR;

// A time for a punch that the system generated at midnight can make two shifts of one. It counts as a punch from then
// on. What was made for the other shift stays, which then lacks its end, or its beginning.

/** As a clock in on another day than the shift's own, or long after that in a shift that is too long for one. */
function beginShift(
  person: Person,
  card: readonly Punch[],
  generated: readonly Punch[],
  updates: readonly Update[],
) {
  const edited = generated.filter(
    punch => punch.kind !== 'clockOut' && updates.some(update => names(update, punch)),
  );
  const clockIn = edited.find(punch => punch.kind === 'clockIn');
  const time = clockIn && findTime(updates, clockIn);
  const own = clockIn && findOwn(card, clockIn);
  if (!time || !own || Math.abs(time - own.time) <= SMALL_CORRECTION) return card;
  if (!storeTime(person, time).isSame(storeTime(person, own.time), 'day'))
    return inOrder([...card, ...edited]);
  const end = card.find(punch => punch.kind === 'clockOut' && punch.time > clockIn.time)?.time ?? 0;
  if (end - own.time <= LONGEST_SHIFT || time - own.time <= LARGEST_CORRECTION) return card;
  const second = card.findIndex(punch => punch.time > own.time && end - punch.time <= LONGEST_SHIFT);
  return card.toSpliced(second, 0, clockIn);
}

/**
 * Whether the clock out after a forgotten one ended another shift: one with a meal, or near the usual hour and with
 * nothing soon after it. Else it was made on arrival, when nothing but a clock out was on offer. The punches begin with
 * the first that is too late for the shift before.
 */
function endsOther(punches: readonly Punch[], clockOut: Punch, began: number, ended: number, now: number) {
  const place = punches.indexOf(clockOut);
  const hasMeal = punches.slice(0, place + 1).some(({ kind }) => kind === 'mealStart');
  const distanceOnClock = (time: number) => {
    const later = (clockOut.time - time) % (24 * HOUR);
    return Math.min(later, 24 * HOUR - later);
  };
  const next = punches[place + 1];
  // Whoever had only arrived would have had a meal by now, or have left.
  const isLast = next ? next.time - clockOut.time > 10 * HOUR : now - clockOut.time >= 6 * HOUR;
  return hasMeal || (isLast && distanceOnClock(ended) < distanceOnClock(began));
}

/** As a clock out long before the next one, which ended another shift. */
function endShift(
  card: readonly Punch[],
  generated: readonly Punch[],
  updates: readonly Update[],
  now: number,
) {
  const clockOut = generated.find(punch => punch.kind === 'clockOut');
  const ended = clockOut && findTime(updates, clockOut);
  // The other shift may not have ended yet.
  const own = clockOut && (findOwn(card, clockOut) ?? card.findLast(punch => punch.time > clockOut.time));
  if (!ended || !own || own.time - ended <= LARGEST_CORRECTION) return card;
  const isFirst = ({ kind, time }: Punch, place: number) =>
    time < clockOut.time && (kind === 'clockIn' || card[place - 1]?.kind === 'clockOut');
  const began = card.findLast(isFirst)?.time ?? own.time;
  if (own.time - began <= LONGEST_SHIFT) return card;
  const second = card.findIndex(punch => punch.time - began > LONGEST_SHIFT);
  if (!endsOther(card.slice(second), own, began, ended, now)) return card;
  return card.toSpliced(second, 0, clockOut);
}

/** The punches with the updates applied: those that were there, in their places, and then the new ones. */
const applyUpdates = (card: readonly Punch[], generated: readonly Punch[], updates: readonly Update[]) =>
  updates.reduce<readonly Punch[]>((entered, update) => {
    const named = generated.find(punch => names(update, punch));
    const replaced =
      update.formerTime === undefined
        ? null
        : (card.find(punch => names(update, punch)) ?? (named && findOwn(card, named)));
    if (replaced === undefined) throw new Refusal(409, 'There is no such punch to edit');
    return replaced
      ? entered.map((punch, place) => (card[place] === replaced ? update.punch : punch))
      : entered.concat(update.punch);
  }, card);

/** The punch service's timesheet: the month, a day's details and history, edits and attestation. */
export function addPunchLog(desk: Desk, ledger: Ledger, timesheet: Timesheet) {
  const route = (
    method: 'GET' | 'POST' | 'PUT',
    path: string,
    answer: (person: Person, fields: ReturnType<typeof fieldsIn>) => unknown,
  ) =>
    desk.route(method, `${ROOT}/${path}`, (request: SignedRequest) => {
      const fields = fieldsIn(method === 'GET' ? request.query : request.body);
      fields.text('timeZone', method === 'GET' ? /^\w+-/ : /^\w+\//);
      return answer(associateNamed(request, request.headers['x-qin']), fields);
    });

  /** A day travels as its first instant at the store. */
  function dayAt(person: Person, instant: number) {
    const day = storeTime(person, instant);
    if (!day.isSame(day.clone().startOf('day')))
      throw new Refusal(400, 'That is not the start of a day at the store');
    return day;
  }

  const workDate = (person: Person, fields: ReturnType<typeof fieldsIn>) =>
    dayAt(person, Date.parse(`${fields.text('workDate')}Z`));

  route('GET', 'punchLog/summary', (person, fields) => {
    const today = timesheet.todayOf(person);
    const first = storeTime(person, `${fields.text('year', /^\d{4}$/)}-01-01`).month(
      Number(fields.text('month', /^(\d|1[01])$/)),
    );
    const last = first.clone().endOf('month');
    const describe = (day: Moment) => timesheet.dayOf(person, day);
    return {
      summary: daysFrom(first, last.isAfter(today) ? today : last).map(describe),
      lastShiftAttestableDays: daysFrom(weekStartOf(today), today)
        .map(describe)
        .filter(day => day.hasPunches),
    };
  });

  route('GET', 'punchLog/details', (person, fields) => timesheet.detailsOf(person, workDate(person, fields)));
  route('GET', 'punchLog/history', (person, fields) => timesheet.historyOf(person, workDate(person, fields)));

  desk.route('GET', `${ROOT}/punchLog/editReasons`, () => ({
    editReasons: EDIT_REASONS,
    rejectReasons: reasonsNamed('ETAREJ_', 11300, 10637),
    nonSelfEditReasons: EDIT_REASONS,
  }));

  route('POST', 'punchLog/confirmEdit', (person, fields) => {
    timesheet.settle(person, dayAt(person, fields.instant('date')), ledger.wholeCardOf(person));
    return DONE;
  });

  route('POST', 'punchLog/attestation', (person, fields) => {
    const days = fields.list('dates').map(date => dayAt(person, fieldsIn({ date }).instant('date')));
    for (const day of days) timesheet.attest(person, day, true);
    return DONE;
  });

  route('POST', 'punchLog/removeAttestation', (person, fields) => {
    timesheet.attest(person, dayAt(person, fields.instant('date')), false);
    return DONE;
  });

  route('PUT', 'punches', (person, fields) => {
    const day = dayAt(person, fields.instant('date'));
    const reason = fields.text('reasonName', timesheet.dayOf(person, day).isEdited ? /^ETAREJ_/ : /^ETARS_/);
    if (!timesheet.isOpen(person, day)) return refuseWith('buttons.disabledEditButtonOldPunches');

    const generated = timesheet.punchesOn(person, day).filter(punch => punch.source === 'System Generated');
    const updates = fields.list('punches').map(update => readUpdate(update, day));
    const now = desk.clock.now();
    const begun = beginShift(person, ledger.wholeCardOf(person), generated, updates);
    const former = endShift(begun, generated, updates, now);
    const entered = applyUpdates(former, generated, updates);
    const objection = objectionTo(entered, former, now);
    if (objection) return refuseWith(objection);

    timesheet.settle(person, day, inOrder(entered), reason);
    const { shifts, numHoursWorked } = timesheet.dayOf(person, day);
    return { shifts, numHoursWorked };
  });
}
