/*
 * Answers the time clock's lookup of an associate and the linked user and employee records. Each
 * route first settles whom the request is about, then builds its answer from that person's record;
 * the clock lookup adds their standing and punches from the ledger. Nothing here changes a punch.
 */
import { birthDate, type Person, people } from '../../company';
import { type Desk, SERVICES } from '../../desk';
import type { Ledger } from './ledger';
import { fullName } from './pastWeeks';
import { associateNamed, fieldsIn } from './requests';
import { PUNCH_NUMBERS, punchesOfDay, readerOf, storeTime, WALL_CLOCK } from './timeCard';

const ROOT = `${SERVICES}/ZQCLOCKAUTH/EXTERNAL/v1`;
const BUSINESS_UNITS = { store: 'S', 'distribution center': 'D', homeoffice: 'H' };
export const LINKED_TIME = 'YYYY-MM-DDTHH:mm:ss.SSSZ';
export const CONTEXT = { '@context': '../context_616.jsonld' };

/** An employee id is the associate number behind this. */
export const EMPLOYEE_PREFIX = '7';

/**
 * With the prefix 7, a qin of 123 gives "emp:7123".
 */
export const employeeReference = ({ qin }: Person) => `emp:${EMPLOYEE_PREFIX}${qin}`;

/** An associate's punches of the last days, and their linked user and employee records. */
export function addClockAuthentication(desk: Desk, ledger: Ledger) {
  desk.route('GET', `${ROOT}/facade/timeClock/authenticate`, request => {
    const person = associateNamed(request, request.headers.qinstr);
    const query = fieldsIn(request.query);
    // The timestamp carries no zone and is read as the person's store time.
    const until = storeTime(person, query.text('currentTimeStamp', /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/));
    // One or two digits, so from 0 to 99 days.
    const daysBack = Number(query.text('previousPunchIntervalInDays', /^\d\d?$/));
    // One moment for each day, oldest first, with the current day included: 2 days back gives
    // three entries, subtracting 2, 1 and 0. The clone is needed because subtract changes the
    // moment it is called on.
    const days = Array.from({ length: daysBack + 1 }, (_, index) =>
      until
        .clone()
        .subtract(daysBack - index, 'days')
        .valueOf(),
    );
    // Takes two fields by name, so the standing's clockStatus stays out of the answer.
    const { lastPunchType, lastPunchTime } = ledger.standingOf(person);
    return {
      qin: person.qin,
      firstName: person.firstName,
      lastName: person.lastName,
      basicEmployeeData: { businessUnit: BUSINESS_UNITS[person.domain], payType: person.payType },
      lastPunchType,
      lastPunchTime,
      ...ledger.outlookOf(person),
      currentPunches: days
        .flatMap(day => punchesOfDay(person, ledger.cardOf(person), day))
        .map(punch => ({
          date: storeTime(person, punch.time).format(WALL_CLOCK),
          punchType: PUNCH_NUMBERS[punch.kind],
          isPhantomPunch: punch.source === 'System Generated',
          isEstimatedPunch: false,
          isEdit: false,
          extraData: punch.extraData,
          readerName: readerOf(punch),
        })),
    };
  });

  desk.route('GET', `${ROOT}/linked/qrx/`, request => {
    const person = associateNamed(request, request.headers.empname);
    return {
      ...CONTEXT,
      paidTimeOffRequests: `../ptoRqst/?emp=${employeeReference(person)}`,
      '@graph': [{ emp: employeeReference(person), qrxName: person.qin, qrxEmail: person.email }],
    };
  });

  // The prefix is part of the path, so the parameter holds the bare qin.
  desk.route('GET', `${ROOT}/linked/emp/${EMPLOYEE_PREFIX}:qin`, request => {
    // Anyone may read the name of the manager who answered their request.
    const isManager =
      request.params.qin === people.manager.qin &&
      request.person.qin !== people.manager.qin &&
      !request.impersonating;
    // This answer has the reference and the name but no birth date or pay type. The manager's own
    // request, and one made while impersonating, go on to the ordinary lookup below.
    if (isManager)
      return {
        ...CONTEXT,
        '@graph': [{ '@id': employeeReference(people.manager), empFullname: fullName(people.manager) }],
      };
    const person = associateNamed(request, request.params.qin);
    // The name is "Last, First" here, unlike the manager's "First Last" above.
    const employee = {
      '@id': employeeReference(person),
      empFullname: `${person.lastName}, ${person.firstName}`,
      empBirthDate: storeTime(person, birthDate(person, desk.clock.now())).format(LINKED_TIME),
      empVal5: BUSINESS_UNITS[person.domain],
      empVal6: person.payType,
    };
    return { ...CONTEXT, '@graph': [employee] };
  });
}
