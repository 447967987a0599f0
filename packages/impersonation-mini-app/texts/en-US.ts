import { DOMAINS } from '../constants';

export const enUS = {
  screenTitle: 'Impersonation',
  startText: 'Start impersonation',
  exitText: 'Exit impersonation',
  primaryBtnTxt: 'Exit',
  secondaryBtnTxt: 'Cancel',
  invalidUserId: 'Invalid User ID',
  warningTxt: "Sorry, we're unable to impersonate. Please try again later.",
  invalidSiteId: 'Invalid Site ID',
  ...DOMAINS,
  allowGeoClk: 'Allow geo validation on clocking',
  mode: 'Impersonation mode',
  userId: 'User ID',
  siteId: 'Site ID',
  domain: 'Domain',
  close: 'Close',
  exitQuestion: 'Are you sure you want to exit impersonation mode?',
  notAllowed: 'Your account is not allowed to view the app as another associate.',
};
