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

/** Why the entered punches cannot stand: the former ones, some of them changed, and then the new ones. */
function objectionTo(entered: readonly Punch[], former: readonly Punch[], now: number) {
  const changed = inOrder(entered);
  if (changed.some(punch => punch.time > now)) return 'modalMessages.futurePunchError.bodyText1';
  if (changed.some((punch, index) => punch.time === changed[index - 1]?.time))
    return 'modalMessages.sameMinuteError.bodyText1';
  // Moved past another punch, it would count for the shift of that.
  if (entered.slice(0, former.length).some((punch, index) => punch.time < (entered[index - 1]?.time ?? 0)))
    return 'modalMessages.previousPunchError.bodyText1';
  // One that was missing before may still be.
  if (misfitsOf(changed).length <= misfitsOf(former).length) return undefined;
  const count = (kind: Punch['kind']) => changed.filter(punch => punch.kind === kind).length;
  if (count('mealStart') > count('mealEnd')) return 'modalMessages.missingMealEnd.headerText';
  if (count('mealStart') < count('mealEnd')) return 'modalMessages.missingMealStart.headerText';
  return 'modalMessages.previousPunchError.bodyText1';
}

/**
 * The punch that an edit names by its former time, to the second. One that the system generated at midnight stands for
 * the shift's own on the other side. Null when that has never been made.
 */
function findEdited(card: readonly Punch[], shown: readonly Punch[], kind: Punch['kind'], time: number) {
  const isNamed = (punch: Punch) => punch.kind === kind && Math.floor(punch.time / 1000) * 1000 === time;
  const generated = shown.find(punch => punch.source === 'System Generated' && isNamed(punch));
  if (!generated) return card.find(isNamed);
  if (kind !== 'clockOut') return card.findLast(punch => punch.kind === kind && punch.time < time);
  const next = card.find(punch => punch.time > time);
  return next?.kind === kind ? next : null;
}

function applyUpdate(card: readonly Punch[], update: unknown, day: Moment, shown: readonly Punch[]): Punch[] {
  const fields = fieldsIn(update);
  const kind = PUNCH_KINDS.find(candidate => codeOf(candidate) === fields.text('punchType'));
  const time = Math.floor(fields.instant('newPunchTime') / MINUTE) * MINUTE;
  if (!kind) throw new Refusal(400, 'punchType names no punch');
  // A night shift has punches on two days.
  if (!day.clone().subtract(1, 'day').isSameOrBefore(time) || !day.clone().add(2, 'days').isAfter(time))
    throw new Refusal(400, 'newPunchTime is on another day');

  const isEdit = fields.text('actionType', /^(create|edit)$/) === 'edit';
  const replaced = isEdit && findEdited(card, shown, kind, fields.instant('currentPunchTime'));
  if (replaced === undefined) throw new Refusal(409, 'There is no such punch to edit');
  const punch: Punch = {
    kind,
    time,
    store: storeNamed(fields.number('siteNumber')).number,
    source: 'Me@Korvani',
  };
  return replaced ? card.map(other => (other === replaced ? punch : other)) : [...card, punch];
}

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

    const former = ledger.wholeCardOf(person);
    const shown = timesheet.punchesOn(person, day);
    const entered = fields
      .list('punches')
      .reduce<Punch[]>((card, update) => applyUpdate(card, update, day, shown), [...former]);
    const objection = objectionTo(entered, former, desk.clock.now());
    if (objection) return refuseWith(objection);

    timesheet.settle(person, day, inOrder(entered), reason);
    const { shifts, numHoursWorked } = timesheet.dayOf(person, day);
    return { shifts, numHoursWorked };
  });
}
