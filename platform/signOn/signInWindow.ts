import { openAuthSessionAsync } from 'expo-web-browser';
import type { SignInWindow } from './types';

export const openSignInWindow = (redirectUri: string): SignInWindow => ({
  redirectUri,
  async show(url) {
    // No cookie may outlive the window: the next person to hold the device is someone else.
    const result = await openAuthSessionAsync(url, redirectUri, { preferEphemeralSession: true });
    return result.type === 'success' ? result.url : undefined;
  },
  // The system's window comes with `show` and goes by itself.
  close() {},
});
