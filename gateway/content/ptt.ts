/** Every other setting keeps the app's own default. */
export const ptt = {
  enablePushToTalk: true,
  // A handheld in a pocket keeps hearing for a whole shift.
  maxPttConnectionMinutes: 600,
  pvqAppId: '8e1c4a6f-2b7d-4c93-a5e0-6f3d9b1c7a24',
  weeklySchedule: { enabled: true, displayForHOUsers: true, fallBackDisplaySalariedUsers: true },
};
