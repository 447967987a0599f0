import { codes } from './codes';
import { createRecogniser } from './recogniser';
import type { ScanKeys } from './types';

type Field = HTMLInputElement | HTMLTextAreaElement;

/** They change another key, or are an input method at work. */
const HELPING_KEY = /^(Shift|Control|Alt|AltGraph|Meta|CapsLock|NumLock|Dead|Compose|Process|Unidentified)$/;
/** Inputs that nobody types in. */
const BUTTON = /^(button|submit|reset|image|checkbox|radio|file|color|range)$/;

const isTextField = (target: EventTarget | null): target is Field =>
  target instanceof HTMLTextAreaElement || (target instanceof HTMLInputElement && !BUTTON.test(target.type));

const recognise = createRecogniser({ hasKeyTimes: true });
/** What the fields held before the keys that may be a code. */
const drafts = new Map<Field, Pick<Field, 'value' | 'selectionStart' | 'selectionEnd'>>();

function putBack({ value, selectionStart, selectionEnd }: Partial<Field>, field: Field) {
  if (field.value !== value) {
    // React takes no notice of a plain assignment.
    Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), 'value')?.set?.call(field, value);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  }
  // Fields for numbers, times and the like have no cursor to set.
  if (selectionStart != null) field.setSelectionRange(selectionStart, selectionEnd ?? selectionStart);
}

function onKey(event: KeyboardEvent) {
  const { key, target } = event;
  // A browser that fills in a form sends events without a key.
  if (!key || event.isComposing || HELPING_KEY.test(key)) return;
  // A finger that stays on a key: no scan is under way.
  if (event.repeat) return void recognise('', event.timeStamp);
  const isShortcut = event.metaKey || (event.ctrlKey && !event.altKey);
  const prints = key.length === 1 && !isShortcut;
  // The event's own time: a busy page hands over a person's keys all at once.
  const { startsCode, fastGaps, code } = recognise(prints || key === 'Enter' ? key : '', event.timeStamp);

  if (startsCode) drafts.clear();
  const isTyping = isTextField(target);
  if (isTyping && !drafts.has(target)) {
    const { value, selectionStart, selectionEnd } = target;
    drafts.set(target, { value, selectionStart, selectionEnd });
  }
  if (key === 'Enter' && isTyping && 'takesScans' in target.dataset && !codes.hasListener()) return;

  // Outside a text field there is nothing to type, and a space presses buttons too.
  const isScanned = isTyping ? fastGaps > 1 && !prints : fastGaps > 0;
  if (!isScanned && !code) return;
  event.preventDefault();
  event.stopPropagation();
  if (!code) return;
  drafts.forEach(putBack);
  // The code may have begun with a Tab, which led on to another field.
  const [field] = drafts.keys();
  field?.focus();
  codes.send(code);
}

// Always, and before anything else hears them: a printed code may hold Tab and Enter, which find and press buttons.
addEventListener('keydown', onKey, true);

export const scanKeys: ScanKeys = { listen: codes.listen };

/** A page hears keys without a field. */
export const ScanKeysField = () => null;
