import { moment } from '@velmora/dates';
import { type Person, stores } from '../../company';

export type PunchKind = 'clockIn' | 'clockOut' | 'mealStart' | 'mealEnd';

export interface Punch {
  readonly kind: PunchKind;
  /** A whole minute, in milliseconds since the epoch. */
  readonly time: number;
  /** The number of the store at which it was made. */
  readonly store: string;
  readonly source: 'Me@Korvani' | 'Physical Clocks' | 'YMK Portal' | 'System Generated';
  readonly extraData?: string;
  /** A manager has moved it, and the associate has not answered yet. */
  readonly adjustment?: {
    readonly formerTime: number;
    readonly reason: string;
    readonly by: string;
    readonly time: number;
  };
}

export const PUNCH_NUMBERS = { clockIn: 1, clockOut: 2, mealStart: 5, mealEnd: 6 } as const;
export const PUNCH_KINDS = Object.keys(PUNCH_NUMBERS) as PunchKind[];
export const codeOf = (kind: PunchKind) => `0${PUNCH_NUMBERS[kind]}`;

/** What may follow a punch; the first is what the services expect. */
export const NEXT_PUNCHES: Readonly<Record<PunchKind, readonly [PunchKind, ...PunchKind[]]>> = {
  clockIn: ['mealStart', 'clockOut'],
  mealStart: ['mealEnd'],
  mealEnd: ['clockOut', 'mealStart'],
  clockOut: ['clockIn'],
};

export const MINUTE = 60_000;
export const WALL_CLOCK = 'YYYY-MM-DD HH:mm:ss';

export const homeStoreOf = (person: Person) => person.store ?? stores.supercenter;

/** An instant, or a wall-clock text, at the person's store. */
export const storeTime = (person: Person, time: number | string) =>
  moment.tz(time, homeStoreOf(person).timeZone);

export const clocksIn = (person: Person) => person.payType === 'H' && person.userType === 'ASSOCIATE';

export const clockStatusAfter = ({ kind }: Punch) => (kind === 'clockIn' || kind === 'mealEnd' ? '1' : '2');

/** Whether a shift is open at this time. One that the next clock in shows to lack its clock out is not. */
export function carriesOver(card: readonly Punch[], time: number) {
  const before = card.findLast(punch => punch.time < time);
  return !!before && before.kind !== 'clockOut' && card.find(punch => punch.time >= time)?.kind !== 'clockIn';
}

/** The punches of one day. A shift that runs over midnight is carried into it by punches of the system's own. */
export function punchesOfDay(person: Person, card: readonly Punch[], time: number): Punch[] {
  const start = storeTime(person, time).startOf('day').valueOf();
  const end = storeTime(person, time).endOf('day').valueOf();
  const before = card.findLast(punch => punch.time < start);
  const carried: Punch[] = [];
  if (before && carriesOver(card, start)) {
    const origin = { store: before.store, source: 'System Generated' } as const;
    carried.push({ ...origin, kind: 'clockIn', time: start });
    if (before.kind === 'mealStart') carried.push({ ...origin, kind: 'mealStart', time: start + 1000 });
  }
  return [...carried, ...card.filter(punch => punch.time >= start && punch.time <= end)];
}

export const readerOf = ({ store }: Punch) => `HBX95.S${store.padStart(5, '0')}.US`;
