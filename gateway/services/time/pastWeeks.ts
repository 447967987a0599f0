import { type Person, people } from '../../company';
import { homeStoreOf, MINUTE, type Punch, type PunchKind, storeTime } from './timeCard';

const DAYS = 42;
const FORGOTTEN_CLOCK_OUT = 2;
const ADJUSTED = 3;

const isDayOff = (daysAgo: number) => daysAgo % 7 === 4 || daysAgo % 7 === 5;

export const fullName = ({ firstName, lastName }: Person) => `${firstName} ${lastName}`;

/**
 * What a person punched before yesterday: five days a week from about nine to half past five. The day before
 * yesterday they forgot to clock out, and on the day before that a manager has moved their clock out.
 */
export function pastWeeks(person: Person, yesterday: number): Punch[] {
  const store = homeStoreOf(person).number;

  function shiftOf(daysAgo: number): Punch[] {
    const nine = storeTime(person, yesterday)
      .subtract(daysAgo - 1, 'days')
      .startOf('day')
      .hour(9)
      .valueOf();
    const late = daysAgo > ADJUSTED ? ((daysAgo * 5) % 9) - 4 : 0;
    const at = (kind: PunchKind, minutes: number): Punch => ({
      kind,
      time: nine + minutes * MINUTE,
      store,
      source: daysAgo % 3 === 1 ? 'Me@Korvani' : 'Physical Clocks',
    });
    const untilAfterMeal = [at('clockIn', late), at('mealStart', 240 + late), at('mealEnd', 270 + late)];
    const clockOut = at('clockOut', 510 - late);
    if (daysAgo === FORGOTTEN_CLOCK_OUT) return untilAfterMeal;
    if (daysAgo !== ADJUSTED) return [...untilAfterMeal, clockOut];

    const adjustment = {
      formerTime: clockOut.time,
      reason: 'ETARS_CLOCK_OUT_PUNCH_CORRECTION',
      by: fullName(people.manager),
      time: nine + 23 * 60 * MINUTE,
    };
    return [...untilAfterMeal, { ...at('clockOut', 480), source: 'YMK Portal', adjustment }];
  }

  return Array.from({ length: DAYS - 1 }, (_, index) => DAYS - index)
    .filter(daysAgo => !isDayOff(daysAgo))
    .flatMap(shiftOf);
}
