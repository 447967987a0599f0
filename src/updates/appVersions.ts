import { versionsActions } from '@velmora/global-store';
import { device } from '@velmora/platform/device';
import { onTextsInitialized } from '@velmora/texts';
import { t } from '../texts';
import { LISTED_PACKAGES } from './listedPackages';

// Not `localeCompare`: its first use loads the collation tables, and this runs during the start.
const byTitle = (a: { title: string }, b: { title: string }) =>
  a.title.toLowerCase() < b.title.toLowerCase() ? -1 : 1;

function setupAppVersions() {
  versionsActions.versionsFetchProgress();
  try {
    const packages = LISTED_PACKAGES.map(([titleKey, { version }]) => ({
      // Mini apps look themselves up by the name under which the company publishes them.
      packageName: titleKey.slice('appNames.'.length),
      title: t(titleKey),
      version,
    })).sort(byTitle);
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
