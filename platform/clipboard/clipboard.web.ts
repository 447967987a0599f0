/*
 * Copies text in the browser, first through the clipboard API and, when that is missing or
 * refuses, through the older copy command.
 */
import type { Clipboard } from './types';

/** For pages served without TLS, which have no `navigator.clipboard`. */
function copyByCommand(text: string) {
  const supply = (event: ClipboardEvent) => {
    event.clipboardData?.setData('text/plain', text);
    // Without this the browser would copy the page's selection over our text.
    event.preventDefault();
  };
  document.addEventListener('copy', supply);
  const isCopied = document.execCommand('copy');
  document.removeEventListener('copy', supply);
  return isCopied;
}

export const clipboard: Clipboard = {
  async setString(text) {
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return copyByCommand(text);
    }
  },
};
