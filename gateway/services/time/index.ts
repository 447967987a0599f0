import type { Company, Person } from '../../company';
import type { Desk } from '../../desk';
import type { Push } from '../push';
import type { ShiftBook } from '../scheduling';
import { addClockAuthentication } from './clockAuthentication';
import { createLedger } from './ledger';
import { addPlaces } from './places';
import { addPunchLog } from './punchLog';
import { addPunchService } from './punchService';
import { addStoreClock } from './storeClock';
import {
  clockStatusAfter,
  clocksIn,
  homeStoreOf,
  PUNCH_NUMBERS,
  type PunchKind,
  storeTime,
} from './timeCard';
import { addTimeOff } from './timeOff';
import { createTimeOffBook } from './timeOffBook';
import { createTimesheet } from './timesheet';
import { addTransporter } from './transporter';

/** Time and attendance. However a punch comes in, it goes into one ledger, from which every service answers. */
export function addTime(desk: Desk, push: Push, schedules: ShiftBook, company: Company) {
  const ledger = createLedger(desk.clock, (person, punch) =>
    push.send(person, {
      customData: {
        category: 'YMK-ClockStatus',
        clockStatus: clockStatusAfter(punch),
        lastPunchType: String(PUNCH_NUMBERS[punch.kind]),
      },
    }),
  );

  addStoreClock(desk);
  addClockAuthentication(desk, ledger);
  addTransporter(desk, ledger);
  addPunchService(desk, ledger, schedules);
  addPunchLog(desk, ledger, createTimesheet(desk.clock, ledger));
  const timeOff = createTimeOffBook(desk.clock, company, schedules);
  addTimeOff(desk, timeOff);
  addPlaces(desk);

  return {
    timeOff,
    setSchedule: schedules.setSchedule,
    shiftsOn: schedules.shiftsOn,

    /** Null for someone who does not clock. */
    storePunchOf: (person: Person) => (clocksIn(person) ? ledger.standingOf(person) : null),

    /** Oldest first, beginning with the shift that the person worked the day before, or after an edit with their past weeks. */
    punchesOf: (person: Person) => ledger.cardOf(person),

    /** A punch at the clock on the store's wall: now, or at an earlier time such as "2027-03-02 09:00". */
    punchAtStoreClock(person: Person, kind: PunchKind, at: number | string = desk.clock.now()) {
      const time = storeTime(person, at).startOf('minute').valueOf();
      const objection = ledger.record(person, {
        kind,
        time,
        store: homeStoreOf(person).number,
        source: 'Physical Clocks',
      });
      if (objection)
        throw new Error(`The store's clock refused the ${kind} of ${person.login}: ${objection}`);
    },
  };
}
