import { WALKIE_TALKIE_APP_ID } from '../services/rbac';

/** Every other setting keeps the app's own default. */
export const ptt = {
  enablePushToTalk: true,
  // A handheld in a pocket keeps hearing for a whole shift.
  maxPttConnectionMinutes: 600,
  pvqAppId: WALKIE_TALKIE_APP_ID,
  weeklySchedule: { enabled: true, displayForHOUsers: true, fallBackDisplaySalariedUsers: true },
};
