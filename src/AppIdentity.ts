export const AppIdentity = { name: 'Velmora', displayName: 'Velmora' } as const;

/** The app name under which the shell's own telemetry events are recorded. */
export const APP_NAME = 'core';
