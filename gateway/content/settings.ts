/** Every row of the settings menu, and where its two links lead. */
export const settings = {
  enableDataSaver: true,
  enableLanguageChange: true,
  enablePushNotifications: true,
  enableChangePin: true,
  enableTimeClock: true,
  enable3rdPartyNotices: true,
  enableAppVersions: true,
  enableTermsOfUse: true,
  enableSpeedTest: true,
  enablePrivacyPolicy: true,
  urlSpeedTest: 'https://speed.korvani.example/',
  urlPrivacyPolicy: 'https://www.korvani.example/associate-privacy',
};
