import type { Capture } from './types';

async function pictureOf(element: HTMLElement) {
  // The library that repaints the page on a canvas is large, and few people ever need it.
  const { captureRef } = await import('react-native-view-shot');

  // It turns the soft shadow of a round corner into a grey frame. The copy that it paints is made within the call,
  // so the page itself never shows without its shadows.
  const noShadows = document.createElement('style');
  noShadows.textContent = '* { box-shadow: none !important }';
  document.head.append(noShadows);
  try {
    return captureRef(element, { format: 'jpg', quality: 0.8, result: 'data-uri' });
  } finally {
    noShadows.remove();
  }
}

export const capture: Capture = {
  screen: () => pictureOf(document.body),

  async view(view) {
    const element = view as unknown as HTMLElement;
    if (element.querySelector('iframe')) throw new Error('A page in a frame cannot be captured');
    return pictureOf(element);
  },

  // The picture lives in its address, and goes with it.
  release() {},

  async attach(form, field, address, fileName) {
    form.append(field, await (await fetch(address)).blob(), fileName);
  },
};
