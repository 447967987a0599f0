/*
 * Builds the view of single days from the ledger's punches and adds what the associate has said
 * about them. Punches stay in the ledger; only attestations and settled histories are kept here,
 * by person and day. Every view goes through `punchesOn`, so shifts over midnight are closed alike
 * in the list, the details and the history. Settling a day writes to the ledger first and then
 * fixes the history.
 */
import type { Moment } from '@velmora/dates';
import type { Person } from '../../company';
import type { Clock } from '../../desk';
import type { Ledger } from './ledger';
import { fullName } from './pastWeeks';
import { hoursOf, toShifts } from './shifts';
import { carriesOver, type Punch, punchesOfDay, storeTime } from './timeCard';

/** Older days are paid, and only the payroll office can change them. */
const OPEN_DAYS = 14;

type Change = { readonly reason: string; readonly by: string; readonly time: number };

/**
 * Weeks start on Saturday: from a Saturday nothing is subtracted, from a Sunday one day, from a
 * Friday six. The clone matters because these operations change a moment in place.
 */
export const weekStartOf = (day: Moment) =>
  day
    .clone()
    .startOf('day')
    .subtract((day.day() + 1) % 7, 'days');

/** The ledger day by day, with what the associate has said about each. */
export function createTimesheet(clock: Clock, ledger: Ledger) {
  // A missing entry means that the associate has said nothing, which differs from a stored false.
  const attestations = new Map<string, boolean>();
  const histories = new Map<string, readonly object[]>();
  const keyOf = (person: Person, day: Moment) => `${person.qin} ${day.format('YYYY-MM-DD')}`;
  const todayOf = (person: Person) => storeTime(person, clock.now()).startOf('day');

  /** A shift that runs over midnight is ended there by a punch of the system's own. */
  function punchesOn(person: Person, day: Moment): Punch[] {
    // The whole card is needed, because whether a shift is open at midnight depends on the punches
    // of the days around it.
    const card = ledger.wholeCardOf(person);
    const punches = punchesOfDay(person, card, day.valueOf());
    const last = punches.at(-1);
    const midnight = day.clone().startOf('day').add(1, 'day').valueOf();
    // Nothing is added to an empty day, after a meal start, which has already ended the work,
    // before midnight has come, or when no shift runs on.
    if (!last || last.kind === 'mealStart' || midnight > clock.now() || !carriesOver(card, midnight))
      return punches;
    // A millisecond before midnight keeps the punch within its own day. The hours do not suffer,
    // since minutes are rounded: from 22:00 it still makes 2 hours.
    return [
      ...punches,
      { kind: 'clockOut', time: midnight - 1, store: last.store, source: 'System Generated' },
    ];
  }

  const adjustmentOf = (punches: readonly Punch[]) => punches.find(punch => punch.adjustment)?.adjustment;

  const entryOf = (person: Person, punchStatus: string, punches: readonly Punch[], change?: Change) => ({
    punchStatus,
    reason: change?.reason ?? null,
    adjustedBy: change?.by ?? null,
    adjustTime: change ? new Date(change.time).toISOString() : null,
    shifts: toShifts(person, punches),
  });

  /** Newest first. Until the associate changes a day, its punches tell all of its history. */
  function historyOf(person: Person, day: Moment) {
    const punches = punchesOn(person, day);
    const adjustment = adjustmentOf(punches);
    // Undoes a manager's move for the older entry: the former time comes back and the mark of the
    // adjustment is dropped.
    const asPunched = punches.map(({ adjustment: moved, ...punch }) => ({
      ...punch,
      time: moved?.formerTime ?? punch.time,
    }));
    return (
      histories.get(keyOf(person, day)) ?? [
        ...(adjustment ? [entryOf(person, 'edited', punches, adjustment)] : []),
        ...(punches.length ? [entryOf(person, 'punches', asPunched)] : []),
      ]
    );
  }

  // Today has age 0 and the fourteenth day back is still open; days to come have a negative age
  // and are closed.
  const isOpen = (person: Person, day: Moment) => {
    const age = todayOf(person).diff(day.clone().startOf('day'), 'days');
    return age >= 0 && age <= OPEN_DAYS;
  };

  return {
    isOpen,
    todayOf,
    punchesOn,
    historyOf,

    dayOf(person: Person, day: Moment) {
      const punches = punchesOn(person, day);
      const isEdited = !!adjustmentOf(punches);
      // Age outranks an unanswered adjustment as the reason shown. An empty open day can be added
      // to but not edited.
      const hindrance = !isOpen(person, day) ? 'OldPunches' : isEdited && 'RevAdj';
      const editHindrance = hindrance || (punches.length === 0 && 'NoPunches');
      return {
        date: day.format('YYYY-MM-DD'),
        shifts: toShifts(person, punches),
        hasPunches: punches.length > 0,
        isEditable: !editHindrance,
        isAddable: !hindrance,
        editDisabledText: editHindrance ? `buttons.disabledEditButton${editHindrance}` : undefined,
        addDisabledText: hindrance ? `buttons.disabledAddButton${hindrance}` : undefined,
        isEdited,
        isAttested:
          attestations.get(keyOf(person, day)) ?? (!isEdited && day.isBefore(weekStartOf(todayOf(person)))),
        numHoursWorked: hoursOf(punches),
      };
    },

    // The summary line takes its start and end from the first shift only, even if the day has
    // several.
    detailsOf(person: Person, day: Moment) {
      const punches = punchesOn(person, day);
      const adjustment = adjustmentOf(punches);
      const entry = entryOf(
        person,
        adjustment ? 'edited' : punches.length ? 'punches' : 'nopunch',
        punches,
        adjustment,
      );
      return { ...entry, punchLogItemStartEndTime: entry.shifts[0]?.startEndTime ?? null };
    },

    attest: (person: Person, day: Moment, isAttested: boolean) =>
      void attestations.set(keyOf(person, day), isAttested),

    /** The associate's word on a day, which settles an adjustment: with a reason a change, without one agreement. */
    settle(person: Person, day: Moment, card: readonly Punch[], reason?: string) {
      // Read before the ledger is rewritten, because the entries for the manager's move are
      // derived from the adjustments that the rewrite removes.
      const history = historyOf(person, day);
      ledger.rewrite(
        person,
        card.map(punch =>
          punch.adjustment && day.isSame(punch.time, 'day') ? { ...punch, adjustment: undefined } : punch,
        ),
      );
      // The punches are read again here, so the new entry shows the card as rewritten. Without a
      // reason no entry is added.
      const change =
        reason &&
        entryOf(person, 'edited', punchesOn(person, day), {
          reason,
          by: fullName(person),
          time: clock.now(),
        });
      // From here on the stored history answers for the day, and later punches no longer alter it.
      histories.set(keyOf(person, day), change ? [change, ...history] : history);
    },
  };
}

export type Timesheet = ReturnType<typeof createTimesheet>;
