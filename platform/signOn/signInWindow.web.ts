/*
 * Shows the provider's page in a pop-up, opened blank at once and sent to its address by `show`.
 * The answer comes back as a message, and `show` resolves with it, or with undefined once the
 * pop-up is closed.
 */
import type { SignInWindow } from './types';

const WIDTH = 420;
const HEIGHT = 720;
const CLOSED_CHECK_MS = 250;

/** Call it before any wait: a browser only opens a window in direct answer to a press. */
export function openSignInWindow(_appRedirectUri: string): SignInWindow {
  const left = screenX + (outerWidth - WIDTH) / 2;
  const top = screenY + (outerHeight - HEIGHT) / 2;
  const popup = open('', '_blank', `popup,width=${WIDTH},height=${HEIGHT},left=${left},top=${top}`);
  if (!popup) throw new Error('The browser blocked the sign-in window. Allow pop-ups for this site.');

  return {
    redirectUri: `${location.origin}/SSOLogin.html`,
    show: url =>
      new Promise(resolve => {
        const finish = (answer?: string) => {
          clearInterval(closedCheck);
          removeEventListener('message', onMessage);
          resolve(answer);
        };
        const onMessage = ({ source, origin, data }: MessageEvent) => {
          // Other windows can post messages too, so the sender must be this pop-up, back on the
          // site's own origin.
          if (source === popup && origin === location.origin && typeof data?.signOnAnswer === 'string')
            finish(data.signOnAnswer);
        };
        const closedCheck = setInterval(() => popup.closed && finish(), CLOSED_CHECK_MS);
        addEventListener('message', onMessage);
        // If it was closed before `show`, the next check, within about 250 ms, resolves with
        // undefined.
        if (!popup.closed) popup.location.replace(url);
      }),
    close: () => popup.close(),
  };
}
