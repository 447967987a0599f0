/*
 * Holds the answer of the carry lookup next to its loading and error flags. A request clears the
 * previous answer before success or failure fills in the outcome, so nothing of one item is left
 * when the next is asked for.
 */
import { type ActionOf, defineAction } from '@velmora/global-store';
import type { Id } from '../services/wireFormats';
import { actionTypes } from './actionTypes';
import { failed, type Lookup, type User, withError } from './lookup';

export const CarryInfoTypes = actionTypes(
  'RESET_CARRY_INFO',
  'GET_CARRY_INFO_REQUEST',
  'GET_CARRY_INFO_SUCCESS',
  'GET_CARRY_INFO_FAILURE',
);

export const CarryInfoActions = {
  resetCarryInfo: defineAction(CarryInfoTypes.RESET_CARRY_INFO),
  fetchCarryInfoRequest: defineAction(
    CarryInfoTypes.GET_CARRY_INFO_REQUEST,
    (user: User, itemNumber: Id) => ({
      user,
      itemNumber,
    }),
  ),
  fetchCarryInfoSuccess: defineAction(CarryInfoTypes.GET_CARRY_INFO_SUCCESS, (carryInfo: object) => ({
    carryInfo,
  })),
  fetchCarryInfoFailure: defineAction(CarryInfoTypes.GET_CARRY_INFO_FAILURE, withError),
};

/** Whether the store carries the item. Only the alerts of the answer reach the screen. */
export interface CarryInfo extends Omit<Lookup, 'success'> {
  readonly carryOption?: string;
  readonly getcarriedStatus?: string;
}

/**
 * `isLoading` is true from the start and after a reset, so a lookup not yet sent looks the same as
 * one under way.
 */
const initialCarryInfo: CarryInfo = { carryOption: '', getcarriedStatus: '', isLoading: true, error: false };

export function carryInfoReducer(
  state = initialCarryInfo,
  action: ActionOf<typeof CarryInfoActions>,
): CarryInfo {
  switch (action.type) {
    case CarryInfoTypes.RESET_CARRY_INFO:
    case CarryInfoTypes.GET_CARRY_INFO_REQUEST:
      return initialCarryInfo;
    case CarryInfoTypes.GET_CARRY_INFO_SUCCESS:
      // The flags come after the spread, so fields of the same name in the answer cannot override
      // them. The old state is not merged in: what the answer leaves out is undefined, not ''.
      return { ...action.carryInfo, isLoading: false, error: false };
    case CarryInfoTypes.GET_CARRY_INFO_FAILURE:
      return failed(initialCarryInfo, action.error);
    default:
      return state;
  }
}
