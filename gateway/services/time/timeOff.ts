/*
 * Serves time off as linked data, turning the book's records into nodes and posted nodes into
 * wishes for the book. A posted request passes through the check of the person, the reading of the
 * node, the pay type and the age of the day before the book takes it, so a refused one leaves no
 * trace. Nodes point to reasons, statuses and objections by number, and the table routes at the
 * end give the texts for those numbers.
 */
import { type Person, people } from '../../company';
import { type Desk, Refusal, SERVICES, type SignedRequest } from '../../desk';
import { CONTEXT, EMPLOYEE_PREFIX, employeeReference, LINKED_TIME } from './clockAuthentication';
import { associateNamed, fieldsIn } from './requests';
import { clocksIn, storeTime } from './timeCard';
import {
  DAY,
  KINDS,
  OBJECTIONS,
  REASONS,
  STATUSES,
  type TimeOff,
  type TimeOffBook,
  type Wish,
} from './timeOffBook';

const ROOT = `${SERVICES}/ymk/rest/v1/linked`;
const MIDNIGHT = /^\d{4}-\d\d-\d\dT00:00:00$/;
/**
 * Counted in days at the person's store, the limit included: on the 10th, the 3rd is still
 * accepted and the 2nd is refused.
 */
const DAYS_BACK = 7;

const linked = (nodes: readonly object[]) => ({ ...CONTEXT, '@graph': nodes });
/**
 * Looks a table up backwards, from text to number: APPROVED gives 2002. A text that is absent or
 * unknown gives 0, so a request without an objection carries validateRsn:0.
 */
const numberIn = (table: object, text: string | undefined) =>
  Object.entries(table).find(([, value]) => value === text)?.[0] ?? 0;

function employeeNamed(request: SignedRequest, reference: string | undefined) {
  return associateNamed(request, reference?.replace(`emp:${EMPLOYEE_PREFIX}`, ''));
}

/**
 * The index is the request's place in the person's whole book. Requests are only ever appended
 * there, so an id keeps naming the same request.
 */
function toNode(person: Person, request: TimeOff, index: number) {
  const written = (time: number) => storeTime(person, time).format(LINKED_TIME);
  // A request holds a day and a length but no hours, so it is shown as starting at 9:00: 480
  // minutes end at 17:00.
  const start = storeTime(person, `${request.day} 09:00`);
  // A cancelled request counts as undecided here, since no manager answered it.
  const isDecided = request.status === 'APPROVED' || request.status === 'REJECTED';
  return {
    '@id': `ptoRqst:${person.qin}${index}`,
    emp: employeeReference(person),
    tcode: request.tcode,
    timeoffMinQty: request.minutes,
    timeoffReason: `timeoffReason:${request.reason}`,
    timeoffStartDate: start.format(LINKED_TIME),
    timeoffEndDate: start.clone().add(request.minutes, 'minutes').format(LINKED_TIME),
    timeoffStatus: `timeoffStatus:${numberIn(STATUSES, request.status)}`,
    validateRsn: `validateRsn:${numberIn(OBJECTIONS, request.objection)}`,
    timeoffValidateEmp: isDecided ? employeeReference(people.manager) : 'emp:0',
    createTime: written(request.created),
    lastUpdateTime: written(request.updated),
    etoUpdateTime: written(request.updated),
  };
}

/**
 * The end date must be well formed but is otherwise unused: a wish covers one day, and its length
 * comes from the minutes, from 0 up to 840.
 */
function readWish(node: unknown): Wish {
  const fields = fieldsIn(node);
  const tcode = fields.text('tcode');
  const reason = Number(fields.text('timeoffReason', /^timeoffReason:\d+$/).split(':')[1]);
  const minutes = fields.number('timeoffMinQty');
  fields.text('timeoffEndDate', MIDNIGHT);
  if (!(tcode in KINDS) || !(reason in REASONS)) throw new Refusal(400, 'No such type or reason');
  if (minutes < 0 || minutes > 14 * 60) throw new Refusal(400, 'That is no part of a working day');
  return {
    day: fields.text('timeoffStartDate', MIDNIGHT).slice(0, DAY.length),
    tcode,
    minutes,
    reason,
  } as Wish;
}

/** The linked-data service: balances, requests, and the tables that requests refer to. */
export function addTimeOff(desk: Desk, book: TimeOffBook) {
  desk.route('GET', `${ROOT}/isMobileTorEligible`, request =>
    linked([{ isMobileTorEligible: clocksIn(associateNamed(request, request.headers.qin)) }]),
  );

  desk.route('GET', `${ROOT}/balances`, request => {
    const person = associateNamed(request, request.headers.qin);
    // Pending requests can push the hours below zero, which is shown as 0. A kind without a
    // balance has infinite hours and is left out. For a new book, paid time off shows 56: 64 less
    // the 8 of an earlier approved request.
    const balances = Object.entries(KINDS).flatMap(([tcode, { balance }]) => {
      const hours = Math.max(book.hoursLeft(person, tcode as Wish['tcode']), 0);
      return balance ? [{ tcode: balance.code, balance: Number(hours.toFixed(2)) }] : [];
    });
    // No kind of request draws on these two, so their figures stay fixed.
    const untouched = [
      { tcode: '10138', balance: 12.5 },
      { tcode: '10139', balance: 0 },
    ];
    return linked([
      { [fieldsIn(request.query).text('date', /^\d{4}-\d\d-\d\d$/)]: [...balances, ...untouched] },
    ]);
  });

  desk.route('GET', `${ROOT}/ptoRqst/`, request => {
    const person = employeeNamed(request, request.query.emp);
    const today = storeTime(person, desk.clock.now()).format(DAY);
    // The comparison of days is made first and its result then matched with the flag, so today
    // belongs to the upcoming requests. Filtering inside the walk keeps each index that of the
    // full book, whichever half is asked for.
    const nodes = (clocksIn(person) ? book.requestsOf(person) : []).flatMap((held, index) =>
      held.day < today === (request.query.previous === 'true') ? [toNode(person, held, index)] : [],
    );
    return {
      ...linked(nodes),
      previousTimeOffRequests: `?emp=${employeeReference(person)}&previous=true`,
      allTimeOffTypes: '../tofftyp',
      allTimeoffReasons: '../timeoffReason',
      allTimeoffStatuses: '../timeoffStatus',
    };
  });

  desk.route('POST', `${ROOT}/ptoRqst`, request => {
    // Only the first node is read; it is also what the answer echoes, as it was sent and without
    // the status.
    const [node] = fieldsIn(request.body).list('@graph');
    const person = employeeNamed(request, fieldsIn(node).text('emp'));
    const wish = readWish(node);
    if (!clocksIn(person)) throw new Refusal(403, 'Only hourly associates request time off here');
    if (wish.day < storeTime(person, desk.clock.now()).subtract(DAYS_BACK, 'days').format(DAY))
      throw new Refusal(400, 'That day is too long ago');
    book.add(person, wish);
    return linked([node as object]);
  });

  // The ids follow the order of the table, from 10050 to 10052, so reordering the kinds would
  // change them.
  desk.route('GET', `${ROOT}/tofftyp`, () =>
    linked(
      Object.entries(KINDS).map(([tcode, { name }], index) => ({
        '@id': `tofftyp:${10050 + index}`,
        tcode,
        tofftypDesc: name,
      })),
    ),
  );
  for (const [name, table] of Object.entries({
    timeoffReason: REASONS,
    timeoffStatus: STATUSES,
    validateRsn: OBJECTIONS,
  })) {
    desk.route('GET', `${ROOT}/${name}`, () =>
      linked(Object.entries(table).map(([id, text]) => ({ '@id': `${name}:${id}`, [`${name}Desc`]: text }))),
    );
  }
}
