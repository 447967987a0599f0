import { sitePrompt } from '@velmora/platform/signOn';
import { lazyScreen } from '@velmora/shared-navigation';
import { useSyncExternalStore } from 'react';

const StoreNumberWindow = lazyScreen(async () => (await import('./StoreNumberWindow')).StoreNumberWindow);

/** Covers the app while the sign-on asks for a store number. */
export function SitePrompt() {
  const isOpen = useSyncExternalStore(sitePrompt.subscribe, sitePrompt.isOpen);
  return isOpen ? <StoreNumberWindow /> : null;
}
