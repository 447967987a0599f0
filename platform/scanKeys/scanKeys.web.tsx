import type { ScanKeys } from './types';
import { createWedge } from './wedge';

type Field = HTMLInputElement | HTMLTextAreaElement;

/** They change another key, or are an input method at work. */
const HELPING_KEY = /^(Shift|Control|Alt|AltGraph|Meta|CapsLock|NumLock|Dead|Compose|Process|Unidentified)$/;
const TEXT_FIELD = /^(text|textarea|search|tel|url|email|password|number)$/;

const isField = (target: EventTarget | null): target is Field =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

const listeners = new Set<(code: string) => void>();
const feed = createWedge();
/** What the fields held before the present run of keys. */
const texts = new Map<Field, string>();

function putBack(text: string, field: Field) {
  if (field.value === text) return;
  // React takes no notice of a plain assignment.
  Object.getOwnPropertyDescriptor(Object.getPrototypeOf(field), 'value')?.set?.call(field, text);
  field.dispatchEvent(new Event('input', { bubbles: true }));
}

function onKey(event: KeyboardEvent) {
  const { key, target } = event;
  // A browser that fills in a form sends events without a key.
  if (!key || event.repeat || event.isComposing || HELPING_KEY.test(key)) return;
  const isShortcut = event.metaKey || (event.ctrlKey && !event.altKey);
  const prints = key.length === 1 && !isShortcut;
  // The event's own time: a busy page hands over a person's keys all at once.
  const { isFirst, fastGaps, code } = feed(prints || key === 'Enter' ? key : '', event.timeStamp);

  if (isFirst) texts.clear();
  if (isField(target) && !texts.has(target)) texts.set(target, target.value);
  const isTyping = isField(target) && TEXT_FIELD.test(target.type);
  if (key === 'Enter' && isTyping && 'takesScans' in target.dataset && listeners.size === 0) return;

  // Outside a text field there is nothing to type, and a space presses buttons too.
  const isScanned = isTyping ? fastGaps > 1 && !prints : fastGaps > 0;
  if (!isScanned && !code) return;
  event.preventDefault();
  event.stopPropagation();
  // A code that is too short for an item is a scan as well, once no hand could have typed it.
  if (key === 'Enter' && (code || fastGaps > 3)) texts.forEach(putBack);
  if (code) for (const listener of [...listeners]) listener(code);
}

// Always, and before anything else hears them: a printed code may hold Tab and Enter, which find and press buttons.
addEventListener('keydown', onKey, true);

export const scanKeys: ScanKeys = {
  listen(onCode) {
    listeners.add(onCode);
    return () => void listeners.delete(onCode);
  },
};

/** A page hears keys without a field. */
export const ScanKeysField = () => null;
