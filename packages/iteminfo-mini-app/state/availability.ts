/*
 * Names the three stages of an availability lookup as prefixed action types.
 */
import { actionTypes } from './actionTypes';

export const AvailabilityTypes = actionTypes(
  'GET_AVAILABILITY_REQUEST',
  'GET_AVAILABILITY_SUCCESS',
  'GET_AVAILABILITY_FAILURE',
);
