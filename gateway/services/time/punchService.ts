/*
 * Reports an associate's clock state and records new punches, over two routes on one path. Both
 * answer from the ledger: a POST first works out the kind, minute and store, then checks the clock
 * rules, and only then records the punch and describes the day as the GET does. Broken rules come
 * back as 400 replies that name a message, while malformed requests are thrown as refusals.
 */
import { allStores, type Person } from '../../company';
import { type Desk, Refusal, Reply, SERVICES } from '../../desk';
import type { ShiftBook } from '../scheduling';
import type { Ledger, Objection } from './ledger';
import { isAt, positionIn } from './places';
import { associateNamed, fieldsIn, storeNamed } from './requests';
import { toShift, toShifts } from './shifts';
import {
  clockStatusAfter,
  codeOf,
  MINUTE,
  PUNCH_KINDS,
  type Punch,
  type PunchKind,
  punchesOfDay,
  storeTime,
} from './timeCard';

const PUNCHES = `${SERVICES}/punch/microservice/v1/punches`;
const SHORTEST_BREAK_MINUTES = 30;
const MINORS_EARLIEST_MINUTES = 5;

const MESSAGES: Readonly<Record<Objection, string>> = {
  doesNotClock: 'genericError',
  future: 'futurePunchError',
  sameMinute: 'sameMinuteError',
  beforePrevious: 'previousPunchError',
  outOfSequence: 'genericError',
};

const TOO_SOON: Partial<Record<PunchKind, string>> = {
  clockIn: 'clockOutLockOut',
  mealEnd: 'mealConstraint',
};

/** A refusal names a message by the keys of the app's texts. */
function clockError(name: string, minutes?: number) {
  const key = (text: string) => `modalMessages.${name}.${text}`;
  const wait = minutes && { minutes, bodyText2: key('bodyText2') };
  return Reply.json(400, {
    clockError: { headerText: key('headerText'), bodyText1: key('bodyText1'), ...wait },
  });
}

/** Unlike the transporter, this service checks the place and the clock rules itself. */
export function addPunchService(desk: Desk, ledger: Ledger, schedules: ShiftBook) {
  // Status and last punch come from the ledger whatever day the time falls on; the time only picks
  // the punches that are grouped into shifts. A day without shifts still gets one, built from no
  // punches.
  function dayOf(person: Person, time: number) {
    const last = ledger.lastPunchOf(person);
    const shifts = toShifts(person, punchesOfDay(person, ledger.cardOf(person), time));
    return {
      clockStatus: Number(clockStatusAfter(last)),
      lastPunchType: codeOf(last.kind),
      lastPunchTime: new Date(last.time).toISOString(),
      punchButtonState: last.kind === 'clockOut' ? 'cin' : 'reg',
      ...ledger.outlookOf(person),
      shifts: shifts.length ? shifts : [toShift(person, [])],
    };
  }

  function brokenRule(person: Person, punch: Punch) {
    const objection = ledger.objectionTo(person, punch);
    if (objection) return clockError(MESSAGES[objection]);

    if (punch.kind === 'clockIn' && person.age < 18) {
      const shifts = schedules.shiftsOn(person, storeTime(person, punch.time));
      if (shifts.length === 0) return clockError('minorNoSchedule');
      const next = shifts.find(({ end }) => end.isAfter(punch.time));
      // A shift already under way gives a negative difference and passes. For a start at 09:00, a
      // punch at 08:55 is 5 minutes early and passes, while 08:54 is 6 minutes early and is
      // refused.
      if (!next || next.start.diff(punch.time, 'minutes') > MINORS_EARLIEST_MINUTES)
        return clockError('minorFiveMinutes');
    }

    const tooSoon = TOO_SOON[punch.kind];
    // After a clock out at 12:00, a clock in at 12:20 leaves 30 - 20 = 10 minutes, which the reply
    // carries; at 12:30 nothing is left and it passes.
    const minutesLeft =
      SHORTEST_BREAK_MINUTES - (punch.time - ledger.lastPunchOf(person, punch.time).time) / MINUTE;
    return tooSoon && minutesLeft > 0 ? clockError(tooSoon, minutesLeft) : undefined;
  }

  desk.route('GET', PUNCHES, request => {
    const query = fieldsIn(request.query);
    query.text('timeZone', /^\w+-/);
    return dayOf(associateNamed(request, request.headers['x-qin']), query.instant('time'));
  });

  desk.route('POST', PUNCHES, request => {
    const person = associateNamed(request, request.headers['x-qin']);
    const fields = fieldsIn(request.body);
    const kind = PUNCH_KINDS.find(candidate => codeOf(candidate) === fields.text('punchType'));
    if (!kind) throw new Refusal(400, 'punchType names no punch');
    // Dropping the seconds makes 09:15:42 count as 09:15 in the rules, the ledger and the reply.
    const time = storeTime(person, fields.instant('punchTime')).startOf('minute').valueOf();
    const store = fields.flag('isGeoVal')
      ? allStores.find(site => site.kind === 'store' && isAt(positionIn(request.body), site))
      : storeNamed(fields.number('siteNumber'));
    // Only the search by position can get here without a store, since storeNamed throws instead.
    if (!store) return clockError('proximityError');

    const punch: Punch = { kind, time, store: store.number, source: 'Me@Korvani' };
    const refusal = brokenRule(person, punch);
    if (refusal) return refusal;
    ledger.record(person, punch);
    return dayOf(person, time);
  });
}
