import { openAuthSessionAsync } from 'expo-web-browser';
import type { SignInWindow } from './types';

export const openSignInWindow = (redirectUri: string): SignInWindow => ({
  redirectUri,
  async show(url) {
    // No cookie should outlive the window: the next person to hold the device is someone else. Only iOS can do that.
    // On Android it is an ordinary browser tab, and the provider ends its session as docs/settings.md says.
    const result = await openAuthSessionAsync(url, redirectUri, { preferEphemeralSession: true });
    return result.type === 'success' ? result.url : undefined;
  },
  // The system's window comes with `show` and goes by itself.
  close() {},
});
