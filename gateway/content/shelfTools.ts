/** Shelf exceptions. `warningTimer` is in seconds. */
export const vantra = { enableRework: true, warningTimer: 10 };

export const managerApprovals = { enableIteminfo: true };
