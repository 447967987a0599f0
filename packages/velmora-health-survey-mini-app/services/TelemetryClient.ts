import type { SSOUser } from '@velmora/global-store';
import { telemetry } from '@velmora/platform/telemetry';
import { encipherQin } from '@velmora/schedule-mini-app/data';
import { getSiteFromRedux } from './client';

type HealthEvent = 'SurveySubmitted' | 'SurveySubmitError' | 'SurveyV2Submitted' | 'QuestionV2SubmitError';

export const TelemetryClient = {
  AppName: 'HealthSurvey',

  /** The associate number leaves the device only enciphered. */
  logEvent(event: HealthEvent, user: SSOUser | null, params: Readonly<Record<string, string>> = {}) {
    telemetry.logEvent(TelemetryClient.AppName, event, {
      qin: user?.qin ? encipherQin(user.qin) : String(user?.qin),
      site: String(getSiteFromRedux(user)),
      ...params,
    });
  },
};
