import { createWedge } from '../scanKeys/wedge';
import { guessSymbology } from './guessSymbology';
import { withoutPadding } from './withoutPadding';

/**
 * On a phone, a scanner's keys go to the text field that has the focus, and no connection hears them.
 * Such a field reports each new text here, and asks on its submit key whether the text ends in a scan.
 */
export function watchField() {
  let feed = createWedge();
  let known = '';

  return {
    noteText(text: string) {
      if (text.startsWith(known)) for (const key of text.slice(known.length)) feed(key, Date.now());
      else feed = createWedge();
      known = text;
    },

    /** Gives the scan, and what the field held before it. */
    takeScan() {
      const code = feed('Enter', Date.now()).code ?? '';
      // Only digits: a word that the keyboard completes arrives as fast as a code.
      if (!/^\d+$/.test(code)) return undefined;
      const value = withoutPadding(code);
      return { scan: { value, type: guessSymbology(value) }, draft: known.slice(0, -code.length) };
    },
  };
}
