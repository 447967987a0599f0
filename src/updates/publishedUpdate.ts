import { type GlobalState, getCoreAppConfig, type UpdateInfo } from '@velmora/global-store';

declare module '@velmora/global-store' {
  interface CoreAppConfig {
    readonly velmoraUpdates?: { readonly versionNumber?: string; readonly forceUpdate?: boolean };
    /** Each entry holds its `platform` and, under each version number, the download address. */
    readonly urlUpdatesList?: readonly Readonly<Record<string, string | undefined>>[];
    readonly versionReleaseNotes?: Readonly<Record<string, UpdateInfo['releaseNotes']>>;
  }
}

/** The newest published version, gathered from the three keys of the remote configuration that speak of it. */
export function getFormattedUpdateInfo(state: GlobalState): UpdateInfo {
  const { velmoraUpdates, urlUpdatesList = [], versionReleaseNotes } = getCoreAppConfig(state) ?? {};
  const { versionNumber, forceUpdate } = velmoraUpdates ?? {};
  if (!versionNumber) return {};
  const addresses = urlUpdatesList.map(entry => [
    entry.platform === 'ios' ? 'ipaURL' : 'apkURL',
    entry[versionNumber],
  ]);
  return {
    releaseNotes: versionReleaseNotes?.[versionNumber] ?? {},
    versionNumber,
    forceUpdate,
    ...Object.fromEntries(addresses),
  };
}
