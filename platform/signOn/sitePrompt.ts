import { createSignal } from '../emitter';
import type { SitePrompt } from './types';

const changes = createSignal();
let waiting: readonly { resolve(site: string): void; reject(error: Error): void }[] = [];

function setWaiting(next: typeof waiting) {
  const before = waiting;
  waiting = next;
  changes.send();
  return before;
}

export const askForSite = () =>
  new Promise<string>((resolve, reject) => setWaiting([...waiting, { resolve, reject }]));

/** The person who was asked has left: the next one must not answer in their name. */
export function withdrawSitePrompt() {
  for (const { reject } of setWaiting([])) reject(new Error('The store number was not entered'));
}

export const sitePrompt: SitePrompt = {
  isOpen: () => waiting.length > 0,
  subscribe: changes.listen,
  answer(site) {
    for (const { resolve } of setWaiting([])) resolve(site);
  },
};
