import { Constants } from '../constants';
import {
  type BclLabelType,
  BclLabelTypeConstants,
  type ModularLocation,
  needsLocations,
  needsQuantity,
} from '../services/labelTypes';
import type { PrintOrder } from '../services/printJob';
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
  /** What the open panel holds until its button is pressed. */
  readonly draft: Partial<PrintOrder>;
}

export const freshChoices = ({ modLocation, backroomCaseLabelId }: PrintParams): Choices => ({
  isLoading: false,
  isLocationsError: false,
  locations: modLocation ? [modLocation] : undefined,
  quantity: 0,
  bclLabelType: BclLabelTypeConstants.newLabel,
  labelId: backroomCaseLabelId,
  casePackOptions: [],
  draft: {},
});

interface Summary {
  readonly mapping?: { readonly contentText: string; readonly contentNum: number };
  readonly prompt?: string;
  readonly isComplete: boolean;
}

/** What the main sheet says of the choices, and whether they are enough to print. */
export function summarise(
  labelType: string | undefined,
  { quantity, locationList = [], locations = [], isLocationsError }: Choices,
): Summary {
  const asking = (contentText: string, contentNum: number, prompt: string) => ({
    mapping: { contentText, contentNum },
    prompt: contentNum > 0 ? undefined : prompt,
    isComplete: contentNum > 0,
  });

  if (needsQuantity(labelType)) return asking(Constants.quantity, quantity, Constants.quantityPrompt);
  if (!needsLocations(labelType)) return { isComplete: Boolean(labelType) };
  if (locationList.length > 1)
    return asking(Constants.locations, locations.length, Constants.locationsPrompt);
  return { prompt: isLocationsError ? Constants.locationsError : undefined, isComplete: true };
}
