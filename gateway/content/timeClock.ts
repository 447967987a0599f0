/** Every other setting keeps the app's own default. */
export const timeClock = {
  timeClockComponent: true,
  clockStatusNotifications: true,
  isTimeClockTabsVisible: true,
  isPunchLogVisible: true,
  isPunchEditVisible: true,
  isPunchHistoryVisible: true,
  isPunchAdjustmentVisible: true,
  isPunchAttestationVisible: true,
  isPunchMsReadEnabled: false,
  isPunchMsPostEnabled: false,
};

/**
 * Reading and creating are separate switches, so creating requests can be turned off here without
 * touching the other.
 */
export const tor = { timeOffRequestRead: true, timeOffRequestCreate: true };
