export const TIME_FORMAT_AM_PM = 'h:mma';
export const TZ_SIMPLE_LOWERCASE = 'z';
export const TZ_SIMPLE_UPPERCASE = 'Z';
export const FULL_MONTH = 'MM';
export const FULL_YEAR = 'YYYY';
export const MONTH_YEAR = 'MMM YYYY';
export const YEAR_MONTH = 'YYYY-MM';
export const MONTH_DAY = 'MM/DD';
export const FULL_MONTH_DAY = 'dddd, MMMM D';
export const SHORT_MONTH_DAY = 'ddd, MMM D';
export const SIMPLE_DATE = 'YYYYMMDD';
export const SIMPLE_DATE_DASHES = 'YYYY-MM-DD';
/** The same in the letters of the calendar's own dates. */
export const SIMPLE_DATE_DASHES_LOWERCASE = 'yyyy-MM-dd';
export const MONTH_DAY_YEAR_COMMA = 'MMM DD, YYYY';
export const FULL_DATE_HOUR_MINUTE = 'MM/DD/YY hh:mma';
export const FULL_DATE_HOUR_MINUTE_SIMPLE = 'MM/DD/YY h:mma';
export const FULL_DATE_HOUR_MINUTE_SIMPLE_TZ = 'MM/DD/YY h:mma (z)';

// What the services write and read. Reading is lenient: text after the last field is ignored.
export const SEND_PUNCH_TIMESTAMP_FORMAT = 'YYYYMMDDHHmmss';
/** Only for reading, where "hh" without a marker takes the hours 0 to 23. */
export const PUNCH_API_TIME_FORMAT = 'YYYY-MM-DD hh:mm:ss';
export const DATE_FORMAT_NO_TZ = 'YYYY-MM-DD[T]HH:mm:ss';
export const DATE_FORMAT_WITH_SPACE = 'YYYY-MM-DD HH:mm:ss';
export const SHIFT_TIME_FORMAT = 'YYYY-MM-DDTH:mm:ss';
export const LAST_CLOCK_STATUS_SUCCESS_TIME_FORMAT = 'YYYY-MM-DDTHH:mm:ssZ';
/** The hyphen swallows the sign of a negative offset, so such a value is read as the device's wall clock. */
export const LINKED_TIME_FORMAT = 'YYYY-MM-DDTHH:mm:ss.SSS-Z';
export const SUBMIT_TOR_TIME_FORMAT = 'YYYY-MM-DDTHH:mm:ss.SSSZ';
export const TOR_INBOX_TIME_FORMAT = 'YYYY-MM-DD HH:mm:ss.SSS';
export const SCHEDULE_ITEM_TIME_FORMAT = 'YYYY-MM-DDTHH:mm';
export const JSON_STRING_NO_MS_TZ = 'YYYY-MM-DDTHH:mm:ssZ';
