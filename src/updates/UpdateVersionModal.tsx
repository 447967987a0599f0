import { useSelector } from '@velmora/global-store';
import { lazyScreen } from '@velmora/shared-navigation';
import { getShouldPromptForUpdate } from './updateCheckState';

const UpdatePrompt = lazyScreen(async () => (await import('./UpdatePrompt')).UpdatePrompt);

/** Lies above every screen while an update is being offered. */
export function UpdateVersionModal() {
  return useSelector(getShouldPromptForUpdate) ? <UpdatePrompt /> : null;
}
