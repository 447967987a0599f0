import type { ScanKeys } from './types';
import { createWedge } from './wedge';

/** Only the closing Enter shows that the keys were a scan. By then a focused field holds them. */
function takeBack(code: string, field: EventTarget | null) {
  if (!(field instanceof HTMLInputElement || field instanceof HTMLTextAreaElement)) return;
  const at = field.value.lastIndexOf(code);
  if (at < 0) return;
  field.setRangeText('', at, at + code.length);
  field.dispatchEvent(new Event('input', { bubbles: true }));
}

export const scanKeys: ScanKeys = {
  listen(onCode) {
    const feed = createWedge();
    const onKey = (event: KeyboardEvent) => {
      // The event's own time: a busy page hands over a person's keys all at once.
      const code = event.repeat ? undefined : feed(event.key ?? '', event.timeStamp);
      if (!code) return;
      // Else the closing Enter would press the button that has the focus.
      event.preventDefault();
      event.stopPropagation();
      takeBack(code, event.target);
      onCode(code);
    };
    // Capturing, because text fields keep their keys to themselves.
    addEventListener('keydown', onKey, true);
    return () => removeEventListener('keydown', onKey, true);
  },
};

/** A page hears keys without a field. */
export const ScanKeysField = () => null;
