// The names in logs and telemetry. Dashboards count them, so their spelling stays.
export const MENU_OPENED = 'menu_opened';
/**
 * Shared by feature requests and problem reports; the field `feedbackType` tells them apart in the
 * log, but the telemetry event carries the name alone.
 */
export const GENERAL_SCREEN_OPENED = 'general_screen_opened';
/**
 * The outcome of loading the configuration is only logged, since that request does not set
 * `counted`.
 */
export const GET_WIDGET_CONFIG_SUCCESS = 'get_widget_config_success';
export const GET_WIDGET_CONFIG_FAILURE = 'get_widget_config_fail';
/**
 * Both logged and counted, for either kind of request.
 */
export const SUBMIT_FEEDBACK_SUCCESS = 'submit_feedback_success';
export const SUBMIT_FEEDBACK_FAILURE = 'submit_feedback_fail';

export const ASUS_SCREEN_OPENED = 'asus_screen_opened';
export const GET_ASUS_SURVEY_SUCCESS = 'get_asus_survey_success';
export const GET_ASUS_SURVEY_FAILURE = 'get_asus_survey_fail';
export const GET_SURVEY_SUCCESS = 'get_survey_success';
export const GET_SURVEY_FAILURE = 'get_survey_fail';
/**
 * The value says `survey` where the constant says `ASUS`, so search the logs for the value.
 */
export const SUBMIT_ASUS_SUCCESS = 'submit_survey_success';
export const SUBMIT_ASUS_FAILURE = 'submit_survey_fail';
export const ACKNOWLEDGE_SURVEY_SUCCESS = 'acknowledge_survey_success';
export const ACKNOWLEDGE_SURVEY_FAILURE = 'acknowledge_survey_fail';
export const GET_PENDING_SURVEY_SUCCESS = 'get_pending_survey_success';
export const GET_PENDING_SURVEY_FAILURE = 'get_pending_survey_fail';

export const PENDING_SURVEY_SAGA_FUNCTION_CALLED = 'pending_survey_saga_called';
/**
 * From here on, `SURVEYSAYS` and `SURVEY_SAYS` in a constant appear as `opinara` in its value.
 */
export const SURVEYSAYS_DIALOG_OPENED = 'opinara_dialog_opened';
export const SURVEYSAYS_SCREEN_OPENED = 'opinara_screen_opened';
export const GET_SURVEY_SAYS_STATUS_SUCCESS = 'get_opinara_status_success';
/**
 * This value and that of `GET_MERVANE_ASSOCIATE_FAILURE` end in `_failure`; the other failures
 * here end in `_fail`.
 */
export const GET_SURVEY_SAYS_STATUS_FAILURE = 'get_opinara_status_failure';
export const GET_MERVANE_ASSOCIATE_SUCCESS = 'get_mervane_associate_success';
export const GET_MERVANE_ASSOCIATE_FAILURE = 'get_mervane_associate_failure';
export const GET_SURVEY_SAYS_SURVEY_SUCCESS = 'get_opinara_survey_success';
export const GET_SURVEY_SAYS_SURVEY_FAILURE = 'get_opinara_survey_fail';
export const SUBMIT_SURVEY_SAYS_SURVEY_SUCCESS = 'submit_opinara_survey_success';
export const SUBMIT_SURVEY_SAYS_SURVEY_FAILURE = 'submit_opinara_survey_fail';
