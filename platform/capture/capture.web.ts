import type { Capture } from './types';

async function pictureOf(element: HTMLElement) {
  // The library that repaints the page on a canvas is large, and few people ever need it.
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(element, { format: 'jpg', quality: 0.8, result: 'data-uri' });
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
