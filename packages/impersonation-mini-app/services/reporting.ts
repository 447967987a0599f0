import { DefaultLogger } from '@velmora/logger';
import { telemetry } from '@velmora/platform/telemetry';
import { APP_NAME } from '../constants';

export const logger = DefaultLogger.clone({}, { id: 'impersonation-mini-app' });

export const logEvent = (name: string, employeeType = '', domain = '') =>
  telemetry.logEvent(APP_NAME, name, { associate_type: employeeType, domain });
