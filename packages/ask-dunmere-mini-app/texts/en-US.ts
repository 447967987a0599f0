/**
 * Holds the English texts, grouped by the screen or feature that shows them, and serves as the
 * model for translations: `es-MX.ts` is typed against its keys, so a key added, renamed or removed
 * here has to be matched in each group translated there. Under `storeMap`, title and message share
 * the keys `error` and `remodel`, so that one reason can select both; a new reason needs an entry
 * in each. The mark `{{printer}}` in the print notice is a placeholder, and a translation has to
 * repeat it with the same spelling.
 */
export const enUS = {
  navigation: {
    Chat: 'Ask Dunmere',
    CallInDetails: 'Call In Details',
    DiscoverScreen: 'Ask Dunmere Overview',
    DiscoverDrilldownScreen: 'Example Questions',
    EditImage: 'Edit Screenshot',
    ItemDetails: 'Item Details',
    ModListScreen: 'Modular List',
    ModPdfPrintScreen: 'Print Documents',
    ModPdfScreen: 'Modular Details',
    NearbyAvailability: 'Nearby Store Availability',
    responseFeedback: 'Feedback',
    ScannerScreen: 'Scan Item',
    ScannerHelpScreen: 'Scanner Help',
  },
  chatControls: { speak: 'Speak', search: 'Search', scan: 'Scan' },
  scannerHelpScreen: {
    title: 'What can I scan?',
    barCodeTitle: 'Barcodes',
    barCodeSubTitle:
      'Scan item barcodes, item shelf labels or GTIN barcodes to check prices, locations, inventory and lookup item information.',
    scanAisleTitle: 'Aisle location labels',
    scanAisleSubTitle:
      'Looking for modular info? Scan aisle location labels to look up current and upcoming mods.',
    tipsTitle: 'Scanner tips',
    tipsText:
      "Hold the camera steady, and center the code you're scanning. Try turning on the flash if it's too dark to scan.",
  },
  scannerScreen: {
    subTitleText: 'Scan an item, case and shelf label to get more information',
    titleText: 'Scan items and more',
  },
  fallbackMessageCard: {
    title: 'Sorry...',
    subTitle:
      "There was an issue showing this information. We're aware of the issue and are looking into it.",
    action: 'Try again',
  },
  feedback: {
    name: 'your feedback',
    tryAgain: 'Your feedback did not get through. Check your connection, then try again.',
    notSent: 'It did not get through. You can send it again from the chat of Ask Dunmere.',
  },
  print: {
    name: 'your documents',
    notConfirmed: 'The printer "{{printer}}" did not confirm them. Check it, then print them again.',
  },
  storeMap: {
    unavailableTitle: { error: 'Map unavailable', remodel: 'Store remodel' },
    unavailableMessage: {
      error:
        'This store map is currently unavailable, but you can still search inventory and check item locations.',
      remodel: 'Store maps are unavailable during remodels.',
    },
  },
  speech: {
    unavailable: "Voice input isn't available on this device. You can type your question instead.",
    offline: 'Voice input needs a better connection. Try again, or type your question.',
    denied: 'To ask by voice, allow the microphone in your settings. You can also type your question.',
  },
  /** What a screen reader says for controls without a text. */
  labels: {
    back: 'Back',
    close: 'Close',
    send: 'Send',
    stopListening: 'Stop listening',
    discover: 'What you can ask',
    flash: 'Flash',
    typing: 'Dunmere is typing',
    storeMap: 'Store map',
  },
};
