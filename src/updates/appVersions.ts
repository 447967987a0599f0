import { versionsActions } from '@velmora/global-store';
import { device } from '@velmora/platform/device';
import { onTextsInitialized } from '@velmora/texts';
import { t } from '../texts';
import { LISTED_PACKAGES } from './listedPackages';

function setupAppVersions() {
  versionsActions.versionsFetchProgress();
  try {
    const packages = LISTED_PACKAGES.map(([titleKey, { name, version }]) => ({
      packageName: name,
      title: t(titleKey),
      version,
    })).sort((a, b) => a.title.localeCompare(b.title));
    versionsActions.versionsFetchSuccess([
      { title: t('appNames.core'), version: device.appVersion, data: packages },
    ]);
  } catch (error) {
    versionsActions.versionsFetchError(error);
  }
}

export function initAppVersions() {
  onTextsInitialized(setupAppVersions);
}
