/*
 * Shows an alert as a modal dialog element built afresh for each call. The button row is made
 * first, each button holding the dialog it has to close; then title, message and row go in, and
 * the dialog joins the body before it is opened, as showModal throws on a detached element.
 * Closing it removes it from the page.
 */
import type { AlertButton, Alerts } from './types';

function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, style: string, text = '') {
  const made = document.createElement(tag);
  made.style.cssText = style;
  made.textContent = text;
  return made;
}

function button({ text, style, onPress }: AlertButton, dialog: HTMLDialogElement) {
  const color = style === 'destructive' ? '#c41a1f' : '#0063c2';
  const made = element(
    'button',
    `min-height:48px;min-width:64px;padding:0 16px;border:0;background:none;font:inherit;font-weight:700;color:${color}`,
    text,
  );
  made.onclick = () => {
    // Closed first, so that a handler that throws cannot leave the dialog up.
    dialog.close();
    onPress?.();
  };
  return made;
}

// The browser's own alert stops every timer of the page, the store's clock among them, and has one button only.
export const alerts: Alerts = {
  alert(title, message, buttons = [{ text: 'OK' }]) {
    const dialog = element(
      'dialog',
      'width:272px;padding:24px 24px 8px;border:0;border-radius:12px;font:16px/24px Tarnel,sans-serif;color:#2e2f32;box-shadow:0 0 0 100vmax #0006',
    );
    dialog.role = 'alertdialog';
    dialog.ariaLabel = title;
    const row = element('div', 'display:flex;flex-wrap:wrap;justify-content:flex-end;margin:8px -16px 0 0');
    row.append(...buttons.map(each => button(each, dialog)));
    dialog.append(element('h2', 'margin:0;font-size:18px', title));
    if (message) dialog.append(element('p', 'margin:8px 0 0;white-space:pre-line', message));
    dialog.append(row);
    // Escape would otherwise close the dialog without running the onPress of a button.
    dialog.oncancel = event => event.preventDefault();
    dialog.onclose = () => dialog.remove();
    document.body.append(dialog);
    dialog.showModal();
  },
};
