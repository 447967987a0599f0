import { uuidV1 } from '@velmora/platform/random';
import type { ModularPosition, PositionEdit } from '../../services/wireFormats';
import type { ShelfCapOutcomes } from '../../state/shelfCap';

const UNKNOWN = -1;

/** A row of the edit form. */
export interface ShelfCapPosition {
  readonly key: string;
  readonly position: number;
  /** What the server holds. */
  readonly capacity: number;
  readonly updatedCapacity: number;
  readonly displayName: string;
  /** Whether the last submission of this position was saved. */
  readonly successUpdated?: boolean;
}

export const toRow = ({
  position = UNKNOWN,
  capacityCnt = UNKNOWN,
  displayName = '',
}: ModularPosition): ShelfCapPosition => ({
  key: uuidV1(),
  position,
  capacity: capacityCnt,
  updatedCapacity: capacityCnt,
  displayName,
});

export const editsOf = (rows: readonly ShelfCapPosition[]): PositionEdit[] =>
  rows
    .filter(({ capacity, updatedCapacity }) => updatedCapacity !== capacity)
    .map(({ position, updatedCapacity }) => ({ position, capacity: updatedCapacity }));

/** A row that was saved is no longer a change; one that failed still is, and goes out again. */
export const withOutcomes = (rows: readonly ShelfCapPosition[], outcomes: ShelfCapOutcomes) =>
  rows.map(row => {
    const outcome = outcomes[row.position];
    if (!outcome) return row;
    const successUpdated = Boolean(outcome.successful);
    return { ...row, successUpdated, capacity: successUpdated ? row.updatedCapacity : row.capacity };
  });
