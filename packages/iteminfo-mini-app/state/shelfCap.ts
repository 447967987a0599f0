/*
 * Keeps the state of a shelf capacity edit, from the request to the outcome for each position. A
 * request action marks the state as loading, and a success action brings a list that the reducer
 * turns into a record keyed by position. Selectors then ask that record whether everything
 * succeeded and which positions failed. The modal's title lives in the same state, so a full reset
 * restores it too.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import type { SeError } from '@velmora/platform/http';
import { TEXTS } from '../constants/texts';
import type { Id, ShelfCapAnswer, ShelfCapOutcome, ShelfCapReq } from '../services/wireFormats';
import { recordsOf } from '../utils/values';
import { actionTypes } from './actionTypes';
import { failed, type User, withError } from './lookup';

export const ShelfCapTypes = actionTypes(
  'RESET_SHELF_CAP',
  'RESET_SHELF_CAP_ERROR',
  'POST_SHELF_CAP_EDIT_REQUEST',
  'POST_SHELF_CAP_EDIT_SUCCESS',
  'POST_SHELF_CAP_EDIT_FAILURE',
  'UPDATE_SHELF_CAP_MODAL_TITTLE',
);
const Types = ShelfCapTypes;

export const ShelfCapActions = {
  ResetShelfCap: defineAction(Types.RESET_SHELF_CAP),
  ResetShelfCapError: defineAction(Types.RESET_SHELF_CAP_ERROR),
  ShelfCapEditRequest: defineAction(
    Types.POST_SHELF_CAP_EDIT_REQUEST,
    (primeGtin14: Id, user: User, payload: ShelfCapReq) => ({ primeGtin14, user, payload }),
  ),
  ShelfCapEditSuccess: defineAction(Types.POST_SHELF_CAP_EDIT_SUCCESS, (response: ShelfCapAnswer) => ({
    response,
  })),
  ShelfCapEditFailure: defineAction(Types.POST_SHELF_CAP_EDIT_FAILURE, withError),
  UpdateShelfCapModalTitle: defineAction(
    Types.UPDATE_SHELF_CAP_MODAL_TITTLE,
    (shelfCapModalTitle: string) => ({
      shelfCapModalTitle,
    }),
  ),
};

/** By position. */
export type ShelfCapOutcomes = Readonly<Record<number, ShelfCapOutcome>>;

/** In ascending order. */
export const failedPositionsOf = (outcomes: ShelfCapOutcomes | null) =>
  Object.entries(outcomes ?? {})
    .filter(([, { successful }]) => successful === false)
    .map(([position]) => Number(position))
    .sort((one, other) => one - other);

export interface ShelfCapState {
  /**
   * Starts as null and returns to it on a full reset. An empty record is something else: an answer
   * that held no entry with a position.
   */
  readonly data: ShelfCapOutcomes | null;
  readonly isLoading: boolean;
  readonly error: SeError | null;
  readonly modalTitle: string;
}

const initialShelfCap: ShelfCapState = {
  data: null,
  isLoading: false,
  error: null,
  modalTitle: TEXTS.EDIT_SHELF_CAP,
};

/**
 * Entries without a position, or with position 0, are dropped, and of two with the same position
 * the later one wins. Outcomes for 7 and 8 become a record with the keys 7 and 8.
 */
const byPosition = ({ outcomes }: ShelfCapAnswer): ShelfCapOutcomes =>
  Object.fromEntries(
    recordsOf(outcomes).flatMap(outcome => (outcome.position ? [[outcome.position, outcome]] : [])),
  );

export function shelfCapReducer(
  state = initialShelfCap,
  action: ActionOf<typeof ShelfCapActions>,
): ShelfCapState {
  switch (action.type) {
    case Types.RESET_SHELF_CAP:
      return initialShelfCap;
    case Types.UPDATE_SHELF_CAP_MODAL_TITTLE:
      return { ...state, modalTitle: action.shelfCapModalTitle };
    case Types.RESET_SHELF_CAP_ERROR:
      // Clears the error but keeps the outcomes and the title, unlike the full reset.
      return { ...state, isLoading: false, error: null };
    case Types.POST_SHELF_CAP_EDIT_REQUEST:
      // The outcomes and error of the previous edit stay readable until the next answer or a
      // reset.
      return { ...state, isLoading: true };
    case Types.POST_SHELF_CAP_EDIT_SUCCESS:
      return { ...state, data: byPosition(action.response), error: null, isLoading: false };
    case Types.POST_SHELF_CAP_EDIT_FAILURE:
      return failed(state, action.error);
    default:
      return state;
  }
}
