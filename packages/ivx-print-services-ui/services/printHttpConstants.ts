/*
 * Builds the request paths of the print service from a country and a store, and for item lookups
 * from a GTIN too. Job paths are keyed by the display name of the label type, so
 * `submitForPrintService` finds its path with the type alone.
 */
import { path } from '@velmora/platform/http';
import { LabelTypes } from './labelTypes';

/**
 * `ending` is joined outside the `path` tag: its slashes must stay, and `ofItem` has already
 * escaped its own.
 */
const below =
  (ending: string, version = 'v1') =>
  (country: string, store: string) =>
    `${path`/api/${version}/countries/${country}/stores/${store}`}/${ending}`;

const ofItem = (ending: string) => (country: string, store: string, gtin: string) =>
  below(path`gtin/${gtin}/${ending}`)(country, store);

export const printHttpConstants = {
  fetchLabelTypesPath: below('application/itemInfo/labelDiscovery'),
  fetchModSectionsPath: ofItem('modSections'),
  fetchBclCasePackQtyPath: ofItem('casePackQuantities'),
  [LabelTypes.USEBY]: below('useBy'),
  [LabelTypes.BACKROOMV2]: below('backroomCaseLabel', 'v2'),
  [LabelTypes.REACT]: below('react'),
  [LabelTypes.CIRCLE]: below('circleJewelry'),
  [LabelTypes.NEW1LLAP]: below('portable/shelfLabel'),
  [LabelTypes.PORTPRO]: below('portable/produceLabel'),
  [LabelTypes.CLEARUOM]: below('portable/clearanceLabel'),
  [LabelTypes.CLEAR1X1]: below('portable/oneByOneLabel'),
  [LabelTypes.LBLINV]: below('portable/inventoryPrepLabel'),
  [LabelTypes.RASMU3PP]: below('portable/rollbackShelfLabel'),
};
