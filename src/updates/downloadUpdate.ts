/*
 * Passes on the download address for the device's system, which is undefined when none was
 * published.
 */
import type { UpdateInfo } from '@velmora/global-store';
import { device } from '@velmora/platform/device';
import { onDownloadPress } from '../appBlocking/onDownloadPress';

export async function downloadUpdate(update: UpdateInfo | null | undefined) {
  await onDownloadPress(device.os === 'ios' ? update?.ipaURL : update?.apkURL);
}
