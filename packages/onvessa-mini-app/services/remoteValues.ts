import { setDefaults } from '@velmora/platform/remoteConfig';
import { getBenefitsMockJson } from '../content/benefits';
import { getCultureMockJson, getHistoryMockJson } from '../content/portal';
import { enUS } from '../texts/en-US';
import esMX from '../texts/es-MX';
import { ENV_CONFIG } from './client';

export const KV_CONFIG_APP_NAME = 'onvessa';

export const DEFAULT_CONFIG = {
  onvessa_home_en: { home: enUS.home },
  onvessa_benefits_en: getBenefitsMockJson('en-US'),
  onvessa_history_en: getHistoryMockJson('en-US'),
  onvessa_culture_en: getCultureMockJson('en-US'),
  onvessa_home_es: { home: esMX.home },
  onvessa_benefits_es: getBenefitsMockJson('es-MX'),
  onvessa_history_es: getHistoryMockJson('es-MX'),
  onvessa_culture_es: getCultureMockJson('es-MX'),
  onvessa_config: ENV_CONFIG,
};

/** The built-in content as remote values, which the company may then replace without a new version of the app. */
export const initKvConfig = () => setDefaults(KV_CONFIG_APP_NAME, DEFAULT_CONFIG);
