/** The values of `clockStatus.data.clockStatus`. */
export const ClockStatus = { clockedIn: '1', clockedOut: '2', indeterminate: '9' } as const;
