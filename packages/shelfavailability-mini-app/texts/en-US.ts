/**
 * Holds the English texts, grouped by the part of the screen that shows them, and serves as the
 * pattern whose keys the Spanish table has to match. Code reaches a text by its dotted path, such
 * as `scanOutsFooter.snackbar`. Some paths are put together at run time: `useScanner` appends the
 * failure of a removal to `scanOutsScreen.`, so searching for the full key may not find its use.
 * Names in double braces are filled in by the caller, and a GTIN ending in 8905 puts 8905 into the
 * snackbar. Renaming one means changing both tables and the caller.
 */
export const enUS = {
  mainStack: { home: 'Shelf Availability', scanOuts: 'Scan Outs' },
  continueScanningBody: {
    baseText: 'First, locate out of stock items, then scan the shelf label to mark it as out.',
    scanButton: 'Start scanning',
  },
  summaryError: {
    message: "This week's outs could not be loaded. You can still scan.",
    tryAgain: 'Try again',
  },
  departmentOutsList: {
    inProgress: 'In progress',
    notStarted: 'Not started',
    continueScanning: 'Continue scanning',
    totalOuts: '{{totalOuts}} Total outs',
  },
  departmentOutsListHeader: { outsScanned: 'Outs scanned' },
  scannerInstructions: { scannerInstructions: 'Point at shelf label to scan' },
  scanOutsScreen: {
    invalidShelfLabel: "Oops, that doesn't look like a shelf label! Try again.",
    scanShelfLabel: 'Scan shelf label',
    notRemoved: 'The label could not be removed. Try again.',
    alreadySaved: 'This out is already saved and can no longer be removed.',
  },
  notSaved: {
    message: 'Your scans are not saved yet. Check your connection and try again.',
    leave: 'Leave without saving',
  },
  notCompleted: {
    message: 'Your scans were sent, but the session could not be finished. Try again.',
    leave: 'Leave without finishing',
  },
  upcItemList: {
    messageError: "We're unable to locate the item you just scanned. Try again later.",
    lookingUp: 'Looking up…',
    notFound: 'Not found. Scan it again.',
    label: 'Label: {{start}}',
  },
  unsent: {
    label: 'label {{value}}',
    outNotSaved: 'This out was not saved. Please scan the label again.',
    outs: 'your scanned outs',
    outsNotSaved: 'Not all were saved. Please scan these again: {{names}}',
  },
  scanOutsFooter: {
    snackbar: 'Label {{lastFourOfRemovedItem}} removed sucessfully',
    outsScanned: '{{outsScanned}} Outs scanned',
  },
  doneButton: { doneScanning: 'Done scanning' },
  doneScanningModal: {
    areYouDoneScanning: 'Are you done scanning?',
    progressWillBeSavedWhenExit: 'Your progress will be saved when you exit.',
    noContinue: 'No, continue',
  },
  labels: {
    close: 'Close',
    torchOn: 'Turn the light on',
    torchOff: 'Turn the light off',
    search: 'Search',
    remove: 'Remove {{name}}',
  },
};
