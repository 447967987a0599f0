export const enUS = {
  common: {
    errorFallback: 'Something went wrong',
    version: 'version',
    close: 'Close',
  },
  mainScreen: {
    settings: 'Settings',
    language: 'Language',
    push_notifications: 'Push notifications',
    change_pin: 'Change PIN',
    versions: 'App version',
    terms_of_use: 'Terms of use',
    '3rd_party_notices': '3rd party notices',
    privacy_policy: 'Privacy policy',
    speed_test: 'Internet speed test',
    timeclock: 'Timeclock',
    cellular_saver: 'Data saver',
  },
  screenTitle: {
    settings: 'Settings',
    language: 'Language',
    push_notifications: 'Push Notifications',
    versions: 'App Version',
    terms_of_use: 'Terms Of Use',
    '3rd_party_notices': '3rd Party Notices',
    privacy_policy: 'Privacy Policy',
    timeclock: 'Timeclock',
    cellular_saver: 'Data saver',
  },
  language: {
    title: 'Select your default language preference',
  },
  notifications: {
    pushNotificationsOn: 'Push notifications on',
    pushNotificationsOff: 'Push notifications off',
    shiftModification: {
      title: 'Shift modifications',
      desc: 'Any change to my schedule',
    },
    shiftSwap: {
      title: 'Shift swaps',
      desc: 'Approved, denied, and cancelled requests.',
    },
    timeOff: {
      title: 'Time off requests',
      desc: 'Approval or denial of a request',
    },
    notReceivingNotifications:
      'Turn on to recieve push notifications for shift modifications, shift swaps, and time off requests',
    receivingNotifications:
      'Turn off to disable push notifications for shift modifications, shift swaps, and time off requests',
    pushNotificationWarning:
      "Sorry, we're currently unable to update your push notifications settings. Please try again later.",
  },
  timeClock: {
    'sound-on': {
      title: 'Timeclock sounds on',
      desc: 'Turn off to disable sounds and vibration when clocking in, starting and ending meals, and clocking out',
      snackbarTitle: 'Timeclock sounds turned on',
    },
    'sound-off': {
      title: 'Timeclock sounds off',
      desc: 'Turn on to enable sounds and vibration when clocking in, starting and ending meals, and clocking out',
      snackbarTitle: 'Timeclock sounds turned off',
    },
  },
  pushNotificationWarning:
    "Sorry, we're currently unable to update your push notifications settings. Please try again later.",
  termsOfUseWarning: 'Sorry, terms of use is currently unavailable. Please try again later.',
  thirdPartyIntroduction:
    'Me@Korvani includes work by others. We thank its authors, whose notices and licenses follow.',
  thirdPartyWarning: 'Sorry, 3rd party notices is currently unavailable. Please try again later.',
  versionWarning: 'Sorry, versions is currently unavailable. Please try again later.',
  impersonation: {
    mode: 'Impersonation mode',
  },
  dataSaverOn: 'Data saver on',
  dataSaverOff: 'Data saver off',
  turnOnDataSaver: 'Me@Korvani is allowed to use your cellular data plan when WiFi is not available.',
  turnOffDataSaver: 'Me@Korvani is only allowed to use WiFi and will restrict cellular data plan usage.',
  saverOnSnackbarMsg: 'Data saver is on, Me@Korvani is restricted to Wi-fi for data.',
  saverOffSnackbarMsg: 'Data saver is off, Me@Korvani is allowed to use your cellular plan for data.',
};
