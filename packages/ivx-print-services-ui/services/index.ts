export {
  BclLabelTypeConstants,
  LabelTypes,
  LocationDependentLabels,
  QuantityDependentLabels,
} from './labelTypes';
export { printHttpConstants } from './printHttpConstants';
export {
  fetchBclCasePackQty,
  fetchLabelTypes,
  fetchModSections,
  getLabelTypes,
  setPrintBaseUrl,
  submitForPrintService,
} from './printService';
export { printLoggingService, serviceError, telemetryService } from './reporting';
