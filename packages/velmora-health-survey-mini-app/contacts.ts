import { setting } from '@velmora/env';

/** The numbers and pages that the guidance names. */
export const contacts = {
  informationLine: setting('associateInformationLine', '1-800-555-0142'),
  testingPage: setting('healthTestingPage', 'https://one.korvani.example/covid-testing'),
  transmissionPage: setting('healthTransmissionPage', 'https://health.agency.example/how-it-spreads'),
  riskAssessmentPage: setting('healthRiskAssessmentPage', 'https://health.agency.example/risk-assessment'),
  claimsAdministrator: setting('claimsAdministratorName', 'Morvath'),
  claimsPage: setting('claimsAdministratorPage', 'https://www.morvath.example'),
  claimsLine: setting('claimsAdministratorLine', '800-555-0177'),
};
