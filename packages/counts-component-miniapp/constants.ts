export const REDUX_KEY = 'countsComponent';
export const ANALYTICS_LOG_KEY = 'counts';
export const APP_I18N_NAMESPACE = 'counts_component';

const TEST_ID = 'counts';

/** Never a label as well: a screen reader would say the id in place of the text. */
export const testId = (suffix = '') => ({ testID: `${TEST_ID}-${suffix}` });
