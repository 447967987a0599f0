/**
 * Fixes the names used around sign-on: the event channel, the actions that `eventHandlers.ts`
 * switches on, the environments, user types and telemetry app name.
 */
export const SSOPingFedEvents = {
  name: 'ssoUserAuthentication',
  types: {
    authSuccess: 'ssoAuthSuccess',
    userChanged: 'ssoUserChanged',
    error: 'ssoErrorMessage',
    signedOut: 'ssoUserSignedOut',
    clockStatusChange: 'ssoClockedStatusChange',
  },
} as const;

export const SSOEnv = { DEV: 'DEV', CERT: 'CERT', PROD: 'PROD' } as const;

export const ASSOCIATE_USER_TYPE = 'ASSOCIATE';
export const PRE_HIRE_USER_TYPE = 'PRE_HIRE';

/** The app name of sign-on events in the telemetry. */
export const SSO_APP = 'sso';
