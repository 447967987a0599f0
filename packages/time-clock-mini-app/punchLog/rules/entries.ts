import type { Moment } from '@velmora/dates';
import { isMealPunch, type PunchRecord, type PunchType } from '../../shared/punchCodes';
import { isSamePunch } from '../../shared/shifts';
import { enterTime } from './punchEdits';
import type { PunchLists } from './wholeShift';

type Punches = readonly PunchRecord[];

/**
 * A punch that was chosen on a day's card. By the time its new one is entered, or saved, the card may have been loaded
 * anew: with a shift from the night before, or with punches that another device has changed.
 */
export interface Choice {
  readonly punch: PunchRecord;
  /** The type of a meal punch that may be a new one. */
  readonly type?: PunchType;
  /** The shifts of the card as it was loaded then, and which of them it is. */
  readonly loaded: PunchLists;
  readonly shift: number;
}

export interface Entry extends Choice {
  readonly clockTime: Moment;
}

/** The one whose time lies nearest. */
function findNearest<Item>(
  items: readonly Item[],
  timeOf: (item: Item) => Moment | null | undefined,
  time?: Moment | null,
) {
  const distance = (item: Item) => Math.abs(Number(timeOf(item)) - Number(time));
  return [...items].sort((one, other) => distance(one) - distance(other))[0];
}

const countCommon = (one: Punches, other: Punches) =>
  one.filter(punch => other.some(candidate => isSamePunch(punch, candidate))).length;

function findShift({ loaded, shift }: Choice, card: PunchLists) {
  const former = loaded[shift] ?? [];
  const others = loaded.filter(punches => punches !== former);
  const beginningOf = (punches: Punches) => punches.find(({ punchTime }) => punchTime)?.punchTime;
  // Where the card has one shift more by now, both may have begun at midnight.
  const [same = []] = [...card].sort((one, two) => countCommon(two, former) - countCommon(one, former));
  if (countCommon(same, former) > 0) return same;
  return findNearest(
    card.filter(punches => !others.some(other => countCommon(punches, other) > 0)),
    beginningOf,
    beginningOf(former),
  );
}

/** Gives -1 for a missing meal punch where another device has entered one by now: then there is one more. */
function findPunch({ punch }: Choice, punches: Punches) {
  const ofType = punches.filter(({ punchType }) => punchType === punch.punchType);
  const isMissingMeal = !punch.punchTime && isMealPunch(punch);
  const found =
    ofType.find(candidate => isSamePunch(candidate, punch)) ??
    (isMissingMeal
      ? ofType.find(({ punchTime }) => !punchTime)
      : findNearest(ofType, ({ punchTime }) => punchTime, punch.punchTime));
  return found ? punches.indexOf(found) : -1;
}

/** The shifts of a card with one more entry. Throws an error whose message is a text key when it cannot be. */
export function enterInto(card: PunchLists, loaded: PunchLists, entry: Entry, mode: 'add' | 'edit') {
  const found = findShift(entry, loaded);
  return card.map((punches, shift) => {
    if (loaded[shift] !== found) return punches;
    const index = findPunch(entry, punches);
    const type = index < 0 ? entry.punch.punchType : entry.type;
    return enterTime(punches, index, type, mode, entry.clockTime);
  });
}
