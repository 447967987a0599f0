/**
 * Holds the English texts of the time clock and time off features in one nested object, which also
 * sets the shape for translations. The index derives TimeClockTextKey from its type, and a text is
 * looked up by its dotted path: 'buttons.cancelText' gives 'Cancel'. English is imported directly,
 * while Spanish is loaded on demand. This constant is the body of ten modal messages that differ
 * just in their headers, so a change here shows in all ten.
 */
const connectivityText =
  'There may be a connectivity issue. Please refresh the screen or contact field support.';

/**
 * Renaming a key changes TimeClockTextKey and the shape asked of es-MX, so callers and the
 * translation must follow. There is no 'as const', so values are typed as plain strings and
 * translations may differ. Entries with equal English, such as clockIn and clockInButton, must
 * stay apart: Spanish has 'Inicio del turno' for one and 'Iniciar turno' for the other. Some
 * bodies are halves of a sentence: clockOutLockOut leaves room for a number, as in 'You have
 * another 5 minute(s) before you are able to clock in again', and torRequestOverride's first half
 * ends in a space.
 */
export const enUS = {
  clocking: {
    title: {
      timeClock: 'Time Clock',
      punchLog: 'Punch Log',
      today: 'Today',
      korvaniTime: 'Korvani time',
      widgetIcon: 'Time clock',
      reason: 'Reason',
      adjustedBy: 'Adjusted by',
    },
    punchType: {
      clockIn: 'Clock in',
      clockOut: 'Clock out',
      mealStart: 'Meal start',
      mealEnd: 'Meal end',
      mealStartOptional: 'Meal start (optional)',
      mealEndOptional: 'Meal end (optional)',
      clockInButton: 'Clock in',
      clockOutButton: 'Clock out',
      mealStartButton: 'Meal start',
      mealEndButton: 'Meal end',
    },
    clockStatus: {
      clockedIn: 'Clocked in',
      clockedOut: 'Clocked out',
      onMeal: 'On meal',
    },
    punchContainer: {
      systemGenerated: 'System generated',
      errorText:
        'The time clock punch activity is not available at this time. You are still able to log punches from this app, using the buttons below.',
    },
    punchLog: {
      noPunchActivity: 'No punch activity',
      punchLogOffClockTitle: 'View Punch Log',
      punchLogOffClockMessage: 'To access Punch log you need to be on the clock',
    },
    punchAdjustReasons: {
      invalid: 'Invalid reason value',
    },
    widget: {
      clockStatusText: 'Current status',
      unavailableText: 'Unavailable',
      disabledText: 'Activate your time clock',
      updateSettingText: 'Update settings',
      noNetworkConnection: 'To activate your time clock in this app you must be connected to the Internet',
      permissionsDeclined:
        'To activate your time clock in this app you must allow notifications and enable your location on this device',
      locationDeclined:
        'To activate your time clock in this app you must enable your location on this device',
      notificationDeclined:
        'To activate your time clock in this app you must allow notifications on this device',
      unknownStatus: 'Unable to determine clocking status.',
      statusRequestFailure: 'Clocking status may not be up to date',
    },
    unknown: {
      overnight: 'Overnight',
      sorry: 'Sorry',
    },
  },
  tor: {
    torTitle: 'Time Off Requests',
    widgetIcon: 'Time off requests',
    inboxError: "Sorry, we're unable to retrieve the notification details",
    newTor: 'Request time off',
    torSubmissionScreen: {
      reasons: {
        '1006': 'School Activities',
        '1007': 'Legal Proceedings',
        '1008': 'Family Obligations',
        '1009': 'Donor Activities',
        '1011': 'Other',
        '1016': 'Medical/Other Appointment',
        '1017': 'Personal',
        '1018': 'Sick',
        '1019': 'Family Care',
        '1020': 'Vacation',
        '1021': 'Holiday',
      },
      types: {
        pto: 'Paid Time Off (PTO)',
        ppto: 'Protected Paid Time Off (PPTO)',
        uto: 'Unpaid Time Off',
      },
    },
  },
  dateAndTimes: {
    week: 'Week',
    satCaps: 'SAT',
    sunCaps: 'SUN',
    monCaps: 'MON',
    tueCaps: 'TUE',
    wedCaps: 'WED',
    thuCaps: 'THU',
    friCaps: 'FRI',
    saturday: 'Saturday',
    sunday: 'Sunday',
    monday: 'Monday',
    tuesday: 'Tuesday',
    wednesday: 'Wednesday',
    thursday: 'Thursday',
    friday: 'Friday',
    january: 'January',
    february: 'February',
    march: 'March',
    april: 'April',
    may: 'May',
    june: 'June',
    july: 'July',
    august: 'August',
    september: 'September',
    october: 'October',
    november: 'November',
    december: 'December',
    secondsSmall: 's',
    hourSmall: 'h',
    hoursBig: 'hours',
    minutesBig: 'minutes',
  },
  buttons: {
    primaryButtonText: 'Confirm',
    secondaryButtonText: 'Adjust time',
    atText: 'at',
    cancelText: 'Cancel',
    titleText: 'Adjust Time',
    confirmText: 'Done',
    viewTimeClock: 'View time clock',
    addTimeText: 'Add time',
    editButton: 'Edit',
    back: 'Back',
    close: 'Close',
    refresh: 'Refresh',
  },
  modalMessages: {
    defaultModalMessage: {
      headerText: '',
      bodyText1: '',
      bodyText2: '',
      buttonText: '',
    },
    missingMealStart: {
      headerText: 'You are missing your meal start time',
      bodyText1: 'Would you like to enter it now?',
      buttonText: 'Meal start',
    },
    torRequestOverride: {
      headerText: 'Request override',
      bodyText1: 'You have selected at least one day that already has a Time Off Request scheduled. ',
      bodyText2:
        'Submitting a new request for these days will override the current requests. Do you want to continue?',
      buttonText: 'Continue',
      buttonText2: 'Reselect dates',
    },
    missingMealEnd: {
      headerText: 'You are missing your meal end time',
      bodyText1: 'Would you like to enter it now?',
      buttonText: 'Meal end',
    },
    systemError: {
      headerText: 'System error',
      bodyText1: connectivityText,
    },
    punchSendFailure: {
      headerText: 'Unable to send punch',
      bodyText1: connectivityText,
    },
    genericError: {
      headerText: 'There was an error',
      bodyText1: connectivityText,
    },
    missingQinClocking: {
      headerText: 'Punch failed. Missing QIN',
      bodyText1: connectivityText,
    },
    missingStoreNumberClocking: {
      headerText: 'Punch failed. Missing Store Number',
      bodyText1: connectivityText,
    },
    missingPunchTypeClocking: {
      headerText: 'Punch failed. Missing Punch Type',
      bodyText1: connectivityText,
    },
    missingPunchTimeClocking: {
      headerText: 'Punch failed. Missing Punch Time',
      bodyText1: connectivityText,
    },
    missingBusinessUnitClocking: {
      headerText: 'Punch failed. Missing Business Unit',
      bodyText1: connectivityText,
    },
    proximityError: {
      headerText: 'Proximity error',
      bodyText1: 'You are required to be near the store to perform clocking functions, please try again.',
    },
    locationServicesError: {
      headerText: 'Location services error',
      bodyText1:
        'The app encountered a problem trying to communicate with the location services, please try again.\nIf the problem persists use the Time Clock application (TCA) or a store time clock.',
    },
    locationUserDeclineError: {
      headerText: 'Enable location settings',
      bodyText1: 'Please go to the Me@Korvani settings on your device and enable location services.',
    },
    locationMockedError: {
      headerText: 'Geo-spoofing software detected',
      bodyText1: 'Please disable this software to use the time clock',
    },
    timeZoneError: {
      headerText: 'Unable to get Time zone',
      bodyText1: connectivityText,
    },
    sameMinuteError: {
      headerText: 'Alert',
      bodyText1: 'Punch cannot be within the same minute as the previous punch.',
    },
    futurePunchError: {
      headerText: 'Alert',
      bodyText1: 'Punch cannot be in the future.',
    },
    previousPunchError: {
      headerText: 'Punch sequence error',
      bodyText1: 'Punch must be after the previous punch.',
    },
    missingPunches: {
      headerText: 'Missing punches',
      bodyText1:
        'You have one or more missing punches. Please go to punch log to enter your missing punch(es). If you are unable to enter your missing punch(es), please contact your manager.',
    },
    clockServiceUnavailable: {
      headerText: 'Clock service alert',
      bodyText1: 'Please try again.',
    },
    minorNoSchedule: {
      headerText: 'Check your schedule',
      bodyText1: 'You are not scheduled to work within the next 5 minutes or you are not scheduled today.',
    },
    minorFiveMinutes: {
      headerText: 'Check your schedule',
      bodyText1: 'No shift found within the next 5 minutes.',
    },
    scheduleCheck: {
      headerText: 'Check your schedule',
      bodyText1:
        'You are not scheduled to work within the next 15 minutes or you are not scheduled today. Would you like to clock in?',
      buttonText: 'Clock in',
    },
    clockOutLockOut: {
      headerText: 'Punch failed',
      bodyText1: 'You have another',
      bodyText2: 'minute(s) before you are able to clock in again',
    },
    mealConstraint: {
      headerText: 'Punch failed',
      bodyText1: 'You have another',
      bodyText2: 'minute(s) before you are able to end your meal break',
    },
    noKorvaniTime: {
      headerText: 'Unable to get Korvani Time',
      bodyText1: connectivityText,
    },
    salariedAssociateRestriction: {
      headerText: 'Unable to Request',
      bodyText1:
        'Salaried associates are not authorized to use this system for submitting time off requests. This functionality is for hourly associate use only.',
    },
  },
  general: {
    error: 'Something went wrong, please try again later',
  },
};
