/*
 * Reports sign-on events to telemetry and the log. The listener picks a reporter by the event's
 * action, and each reporter holds back for half a second so that a burst counts once. Sign-ins and
 * user changes share a reporter, which also checks the user record for missing properties.
 */
import { NOT_FOUND } from '@velmora/global-store';
import { logger } from '@velmora/logger';
import { telemetry } from '@velmora/platform/telemetry';
import {
  ASSOCIATE_USER_TYPE,
  PRE_HIRE_USER_TYPE,
  SSO_APP,
  type SSOEvent,
  SSOPingFedEvents,
  type SSOUser,
  ssoEventEmitter,
} from '@velmora/sso-connector';

const DEBOUNCE_MS = 500;

/** The same event may be announced several times in a row: only the last is reported. */
function debounced<Args extends unknown[]>(report: (...args: Args) => void) {
  // Each reporter has a timer of its own, so a sign-out does not cancel an error that is still
  // waiting to be reported.
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...args: Args) => {
    clearTimeout(timer);
    timer = setTimeout(() => report(...args), DEBOUNCE_MS);
  };
}

export function logNotFoundError({ domain, userType, siteId, countryCode, userId }: SSOUser) {
  // A user without a type is passed over too, since undefined does not equal the associate type.
  if (domain?.toUpperCase() === 'HOMEOFFICE' || userType?.toUpperCase() !== ASSOCIATE_USER_TYPE) return;
  // For the site and the country only the NOT_FOUND marker counts as missing; for the user id an
  // empty or undefined value does as well.
  if (userId && ![siteId, countryCode, userId].includes(NOT_FOUND)) return;
  // The log gets the state of the id, not the id itself.
  const userIdState = userId === NOT_FOUND ? NOT_FOUND : userId ? 'set' : 'unset';
  logger.error('Missing required properties on user object from SSO', {
    countryCode,
    siteId,
    domain,
    userIdState,
  });
}

const onError = debounced(({ error, stacktrace }: { error: unknown; stacktrace?: unknown }) => {
  // A sign-on module for iOS may wrap the error and its detail in one record.
  const wrapped = error as { Error?: unknown; DebugError?: unknown } | null | undefined;
  // A plain error such as 'first' has no Error property and is reported as it is; { Error: 'last',
  // DebugError: 'there' } gives 'last' and 'there'.
  const message = String(wrapped?.Error ?? error);
  const additional = String(wrapped?.DebugError ?? stacktrace ?? '');
  void telemetry.logEvent(SSO_APP, 'error_encountered', { error: message, additional });
  logger.error('Error event from SSO', { message, additional });
});

const onSignOut = debounced(() => {
  void telemetry.logEvent(SSO_APP, 'sign_out', {});
  logger.info('Sign out event from SSO');
});

/**
 * A change within 500 ms of a sign-in replaces it, and only 'change' is logged.
 */
const onSignIn = debounced((user: SSOUser, kind: 'sign in' | 'change') => {
  void telemetry.logEvent(SSO_APP, 'successful', { isPreHire: String(user.userType === PRE_HIRE_USER_TYPE) });
  logger.info(`User ${kind} succeeded`);
  logNotFoundError(user);
});

export function ssoTelemetryEventListener(event: SSOEvent) {
  const { types } = SSOPingFedEvents;
  // An event with another action falls through and is not reported.
  switch (event.action) {
    case types.error:
      return onError(event);
    case types.signedOut:
      return onSignOut();
    case types.authSuccess:
      return onSignIn(event, 'sign in');
    case types.userChanged:
      return onSignIn(event, 'change');
  }
}

export function addSSOListeners() {
  ssoEventEmitter.addListener(SSOPingFedEvents.name, ssoTelemetryEventListener);
}
