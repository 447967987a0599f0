/*
 * Defines the state that the sheet keeps for a label type, its starting value, and the summary
 * that the main sheet derives from it. Neither function keeps anything between calls, so starting
 * over takes no more than a new freshChoices.
 */
import { Constants } from '../constants';
import {
  type BclLabelType,
  BclLabelTypeConstants,
  type ModularLocation,
  needsLocations,
  needsQuantity,
} from '../services/labelTypes';
import type { PrintParams } from './types';

/** What has been found out and chosen for one label type of one item. */
export interface Choices {
  readonly panel?: 'locations' | 'quantity' | 'reprint' | 'casePack';
  readonly isLoading: boolean;
  readonly errorMessage?: string;
  readonly locationList?: readonly ModularLocation[];
  readonly isLocationsError: boolean;
  readonly locations?: readonly ModularLocation[];
  readonly quantity: number;
  readonly bclLabelType: BclLabelType;
  readonly labelId?: string;
  readonly casePackOptions: readonly number[];
}

export const freshChoices = ({ modLocation, backroomCaseLabelId }: PrintParams): Choices => ({
  isLoading: false,
  isLocationsError: false,
  locations: modLocation ? [modLocation] : undefined,
  quantity: 0,
  bclLabelType: BclLabelTypeConstants.newLabel,
  labelId: backroomCaseLabelId,
  casePackOptions: [],
});

interface Summary {
  readonly mapping?: { readonly text: string; readonly count: number };
  readonly isPrompting: boolean;
  readonly isComplete: boolean;
}

/** What the main sheet says of the choices, and whether they are enough to print. */
export function summarise(
  labelType: string | undefined,
  { quantity, locationList = [], locations = [], isLocationsError }: Choices,
): Summary {
  const needing = (text: string, count: number) => ({
    mapping: { text, count },
    isPrompting: count <= 0,
    isComplete: count > 0,
  });

  if (needsQuantity(labelType)) return needing(Constants.quantity, quantity);
  if (!needsLocations(labelType)) return { isPrompting: false, isComplete: Boolean(labelType) };
  // With several locations at least one must be ticked: 3 listed and 0 ticked gives a count of 0,
  // which prompts and blocks printing.
  if (locationList.length > 1) return needing(Constants.locations, locations.length);
  // With one location or none listed, printing stays possible, even after a failed search. The
  // failure only brings up the prompt.
  return { isPrompting: isLocationsError, isComplete: true };
}
