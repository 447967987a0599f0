import { ssoActions } from '@velmora/global-store';
import { type SSOEvent, ssoEventEmitter } from '@velmora/platform/signOn';
import { getFreshAccessToken } from './accessToken';
import { SSOPingFedEvents } from './constants';

const { name, types } = SSOPingFedEvents;

interface ClockStatusHolder {
  readonly clockStatus?: string;
}

export const needNotClock = ({ clockStatus }: ClockStatusHolder) => clockStatus === 'NOT_REQUIRED';

/** Someone who need not clock counts as clocked in. */
export const reportClockStatus = (holder: ClockStatusHolder) =>
  ssoActions.clockCheckSuccess({ clockStatus: needNotClock(holder) ? '1' : holder.clockStatus });

function onEvent(event: SSOEvent) {
  switch (event.action) {
    case types.authSuccess:
    case types.userChanged:
      ssoActions.signInSuccess(event);
      reportClockStatus(event);
      // The sign-in stands without it, and the next request asks again.
      getFreshAccessToken().catch(() => {});
      break;
    case types.signedOut:
      ssoActions.signOutSuccess();
      break;
    case types.clockStatusChange:
      reportClockStatus(event);
      break;
    case types.error:
      ssoActions.signInError(event.error);
      break;
  }
}

/** Turns the sign-on module's events into actions. Returns the way to stop. */
export const initPingFedAuthEventHandlers = () => ssoEventEmitter.addListener(name, onEvent).remove;
