import type { UpdateInfo } from '@velmora/global-store';

/** A browser installs nothing: loading the page again brings the published version. */
export async function downloadUpdate(_update: UpdateInfo | null | undefined) {
  window.location.reload();
}
