/**
 * Turns lists of names into lookup objects in which key and value are the same string, so
 * `ChatMessageTypes.TEXT` is 'TEXT'. The `const` type parameter keeps the literal names, which
 * lets types be derived from the lists and makes a misspelt name a compile error. Keys keep the
 * order of the list, and a name given twice would appear once, at its first place.
 */
const byName = <const Name extends string>(names: readonly Name[]) =>
  Object.fromEntries(names.map(name => [name, name])) as { readonly [One in Name]: One };

/** Each request tells the service, in this order, that we can show these. The spelling is the service's. */
export const ChatMessageTypes = byName([
  'ACTION_LIST',
  'ANNIVERSARY_LIST',
  'ASSOC_WEEK_SCHEDULE',
  'BIRTHDAY_LIST',
  'CALL_INS_LIST',
  'CATEGORY_MOD_SUMMARY',
  'CAPABILITIES_CARD',
  'CAPABILITIES_V3',
  'JXT_METRICS',
  'CORONAVIRUS_INFO',
  'DEPT_MOD_SUMMARY',
  'DEPT_SALES_CARD',
  'DEPT_SINGLE_DAY_SCHED',
  'DIRECT_REQUEST_CHIP',
  'EMAIL_CARD',
  'FEEDBACK_CHIP',
  'FEEDBACK_PROMPT_CARD',
  'INFO_MEDIA_LIST',
  'ITEM_LOCATION',
  'LAUNCH_APP_CHIP',
  'LOADING',
  'MATCHING_ASSOC_LIST',
  'MATCHING_ITEM_LIST',
  'MATCHING_SINGLE_ROW_LIST',
  'MOD_CHIP',
  'NAVIGATE_CHIP',
  'NOT_CONNECTED_CARD',
  'OCCURENCE_LIST',
  'QGL_CHECKIN_ADOPTION_CARD',
  'QGL_GROCERY_DELIVERY_CARD',
  'QGL_OPERATIONAL_EFFICIENCY_CARD',
  'QGL_SALES_CARD',
  'QGL_WAIT_TIME_CARD',
  'ELVO_CARD',
  'OUTS_CARD',
  'OVERTIME_DETAIL_CARD',
  'OVERTIME_LIST_CARD',
  'PHONE_MESSAGE',
  'PUSH_TO_TALK',
  'PUSH_TO_TALK_GROUP',
  'PUSH_TO_TALK_LEAVE_GROUP',
  'SINGLE_DAY_SCHEDULE',
  'STORE_SALES_CARD',
  'TEXT',
  'TOP_CATEGORIES',
  'TOP_ITEMS',
  'TRAINING_CARD',
  'VPI_RANK',
  'VPI_SUGGESTED_LIST',
  'VPI_TOP_10',
  'WELCOME',
]);

/** How a question was asked. For telemetry only. */
export const ChatSourceTypes = byName(['TEXT', 'VOICE', 'SUGGESTION', 'RETRY', 'INTERNAL', 'BARCODE_SCAN']);
/**
 * Follows the list above: a name added there is accepted here without further change.
 */
export type ChatSource = keyof typeof ChatSourceTypes;

/**
 * `createUserMessage` and `createSystemMessage` stamp one of these on a message after spreading
 * its fields, so a `userType` among those fields is overwritten.
 */
export const ChatUserTypes = byName(['USER', 'SYSTEM']);
export const ChatResponseTypes = byName(['TERMINAL', 'NON_TERMINAL']);
