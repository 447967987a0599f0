export const REDUX_KEY = 'managerApprovals';
export const ANALYTICS_LOG_KEY = 'ma';
export const APP_I18N_NAMESPACE = 'manager_approvals';

export const FINALIZATION_BATCH_SIZE = 3;

export const COUNT_MANAGER_APPROVALS = 'ON_HAND_ADJUSTMENT';
export const MANUAL_ORDER_APPROVALS = 'MANUAL_ORDER';
export const STORE_PRICE_CHANGE_APPROVALS = 'SIPC_APPROVAL';

export const APPROVE = 'Approve';
export const DENY = 'Deny';
export const NO_ACTION = 'No Action';

/** The information entry that is a card's title. */
export const ITEM_DESCRIPTION = 'itemDescription';

// How an information entry's value is shown, and whether it enters the review's totals.
export const CURRENCY = 'CURRENCY';
export const DATE_TIME = 'DATE_TIME';
export const TIME = 'TIME';
export const AGGREGATE_ABSOLUTE = 'AGGREGATE_ABSOLUTE';
export const AGGREGATE_ABSOLUTE_SUM = 'AGGREGATE_ABSOLUTE_SUM';

export const HOMEOFFICE = 'Homeoffice';
