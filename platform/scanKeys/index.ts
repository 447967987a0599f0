// A handheld's scanner types its codes like a keyboard, into whatever has the focus. Here they are told from a
// person's keys, in one way for browsers and phones (`recogniser`), and handed on from one place (`codes`).
//
// - A mini app that wants scans listens to `KVBarcodeScanner` of `platform/barcodeScanner`, never here.
// - A text field is an `Input` or a `TextField` of the design system, which keep codes out of what people type by
//   `useTypedText`. One that asks for a code has the property `takesScans`.
// - The app's root and every window over it begin with a `ScanKeysField`, without which a phone hears no keys.
export { ScanKeysField, scanKeys } from './scanKeys';
export type { TypedText } from './types';
export { useTypedText } from './useTypedText';
