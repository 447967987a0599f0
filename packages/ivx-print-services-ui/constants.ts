/**
 * Holds the fixed texts, the colours and a few values of the print sheet. `CASE_PACK_ERROR` is an
 * inner marker: `mapPrintError` compares a message with it and gives the readable
 * `Constants.casePackError` in its place. The other failure texts are picked there too.
 */
export const PRINT_TOAST_DURATION = 5000;
/**
 * Matched by strict equality in `mapPrintError`. A message that merely contains this marker gets
 * the general failure text.
 */
export const CASE_PACK_ERROR = 'CASE_PACK_ERROR';

/**
 * The sheet's tests find buttons, fields and messages by these words, so a change of wording has
 * to be made there too. Some entries have a space at an end, as `enterMac` and `macAddress` do;
 * trimming them changes the text when it is joined to another.
 */
export const Constants = {
  title: 'Print Settings',
  close: 'Close',
  back: 'Back',
  print: 'Print',
  continue: 'Continue',
  confirm: 'Confirm',
  submit: 'Submit',
  cancel: 'Cancel',
  edit: 'Edit',
  tryAgain: 'Try again',

  printSuccess: 'Submit Print Success',
  printFailed: 'Submit Print Failed',
  notPrinted: 'The label could not be printed. Please try again.',
  details: 'Details',
  unknownPrinter: 'Error looking up printer by MAC',
  casePackError: 'Error getting case pack quantities. Please try again.',
  otherError: 'Printing failed!',
  noLabelTypes: 'The label types could not be loaded.',

  labelType: 'Document / Label type',
  selectType: 'Select a type',
  newLabel: 'Print new label',
  reprintLabel: 'Reprint Label',
  newOrReprint: 'Print new or reprint existing label',

  locations: 'Modular locations',
  locationsTitle: 'Select Modular Locations',
  locationsPrompt: 'Select modular locations to print.',
  locationsError: 'Additional locations of this item are not available at this time.',
  noLocations: 'There is no Mod location.',
  allLocations: 'All locations',

  quantity: 'Quantity',
  quantityTitle: 'Select Quantity',
  quantityPrompt: 'Select quantity to print.',
  decrementHint: 'decrements quantity by one(1)',
  incrementHint: 'increments quantity by one(1)',
  upc: 'UPC:',
  itemNumber: 'Item Number:',

  labelId: 'label ID',
  enterLabelId: 'Enter label ID',
  lastLabelId: 'Last printed label ID',
  selectCasePackPrompt: 'Select a case pack quantity for the label you want to print',
  selectCasePack: 'Select a case pack quantity',
  enterCasePackPrompt: 'Enter a case pack quantity for the label you want to print',
  enterCasePack: 'Enter the case pack quantity',

  printer: 'Printer',
  macAddress: 'Mac Address: ',
  scanPrinterId: 'Scan the printer ID located on the printer',
  scanPrinter: 'Scan Printer',
  unableToScan: 'Unable to scan printer? ',
  editMac: 'Edit MAC address',
  enterMac: ' Enter MAC address',
  invalidMac: 'Enter a valid mac address',
} as const;

/**
 * Keyed by what a colour tells, so that a state keeps one colour wherever it is used.
 */
export const Colors = {
  completedStep: '#5fb446',
  openStep: '#000',
  errorIcon: '#C81920',
  invalid: '#CC0033',
  valid: '#555555',
  atLimit: '#babbbe',
} as const;
