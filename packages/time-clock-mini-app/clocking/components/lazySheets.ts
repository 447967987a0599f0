import { lazyScreen } from '@velmora/shared-navigation';

// These bring much of the punch log along, which the home tab can do without.

export const PunchAdjustDialog = lazyScreen(
  async () => (await import('./PunchAdjustDialog')).PunchAdjustDialog,
);

export const BeforeLastClockOut = lazyScreen(
  async () => (await import('../../attestation/components/BeforeLastClockOut')).BeforeLastClockOut,
);
