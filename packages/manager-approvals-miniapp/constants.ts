export const REDUX_KEY = 'managerApprovals';
export const ANALYTICS_LOG_KEY = 'ma';
export const APP_I18N_NAMESPACE = 'manager_approvals';

export const MANAGER_APPROVALS_ORCH_URL_PATH = 'api-proxy/service/manager/approvals-orchestrator/v1';
export const ENV_DEV = 'dev';
export const ENV_PROD = 'prod';

// What the role permissions call the first screen. It goes by the employee type instead.
export const RBAC_KEY = 'rbac';
export const PVQ_LANDING_PAGE_PERMISSION = '/type_summary_landing_page';
export const ALLOW = 'ALLOW';

export const FINALIZATION_BATCH_SIZE = 3;

export const COUNT_MANAGER_APPROVALS = 'ON_HAND_ADJUSTMENT';
export const ON_HAND_ADJUSTMENT = COUNT_MANAGER_APPROVALS;
export const MANUAL_ORDER_APPROVALS = 'MANUAL_ORDER';
export const STORE_PRICE_CHANGE_APPROVALS = 'SIPC_APPROVAL';

export const APPROVE = 'Approve';
export const DENY = 'Deny';
export const APROBAR = 'Aprobar';
export const RECHAZAR = 'Rechazar';
export const NO_ACTION = 'No Action';
/** The choices whose amounts enter the review's totals. */
export const POSITIVE_ACTIONS: readonly string[] = [APPROVE];

/** The information entry that is a card's title. */
export const ITEM_DESCRIPTION = 'itemDescription';
/** The entries that have no row of their own. */
export const EXCLUDED_METADATA_INFORMATION: readonly string[] = [ITEM_DESCRIPTION];
export const LOOKUP_ITEM = 'lookupItem';

// How an information entry's value is shown, and whether it enters the review's totals.
export const CURRENCY = 'CURRENCY';
export const DATE_TIME = 'DATE_TIME';
export const TIME = 'TIME';
export const AGGREGATE_ABSOLUTE = 'AGGREGATE_ABSOLUTE';
export const AGGREGATE_ABSOLUTE_SUM = 'AGGREGATE_ABSOLUTE_SUM';
/** A row with one of these is bold. */
export const SPECIAL_STYLE_CASES: readonly string[] = [AGGREGATE_ABSOLUTE_SUM];

// The two cells of a review row.
export const LEFT = 'left';
export const RIGHT = 'right';

export const HOMEOFFICE = 'Homeoffice';
