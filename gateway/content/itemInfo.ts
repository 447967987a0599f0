/** Annual events are off unless the configuration switches them on. */
export const itemInfo = { enableAlertAnnualEvents: true, infoLevelLogs: true };

/** Without `messages`, the app shows its own. */
export const counts = {};
