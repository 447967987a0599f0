/*
 * Carries out a pressed menu entry and records it. `runEntry` chooses by action type: a route goes
 * to the `navigate` callback, while web and app links go through `openLink`, which asks the device
 * first and then opens the address, shows a notice or does nothing. The press is recorded before
 * the action, and telemetry errors are caught so that they cannot stop it.
 */
import type { GlobalNavMenuItem } from '@velmora/config-components';
import { logger } from '@velmora/logger';
import { links } from '@velmora/platform/links';
import { type TelemetryFields, telemetry } from '@velmora/platform/telemetry';
import { APP_NAME } from '../constants';
import { openAddress } from '../utils/openAddress';
import { getActionType, getDisplayTitle, isAllowed } from './menuEntries';
import { DEVICE_TYPES, type GlobalNavigationProps, type MenuNotice } from './types';

/**
 * Describes the moment of the press: `openLink` still judges by this `clockIn` after waiting for
 * the device.
 */
export interface MenuContext extends Pick<GlobalNavigationProps, 'deviceType' | 'navigate'> {
  readonly locale: string;
  readonly clockIn: boolean;
  readonly showNotice: (notice: MenuNotice) => void;
}

// Telemetry puts the app name before an event's name, and allows 39 characters for both.
const MAX_TITLE_LENGTH = 39 - APP_NAME.length;

const NOTICE_EVENTS = {
  byod: 'byod_modal_shown',
  download: 'install_app_modal_shown',
  clockIn: 'clock_out_modal_shown',
};

const logUnrecorded = () => logger.debug('error logging events');

export function recordMenuEvent(
  { deviceType, clockIn }: MenuContext,
  event: string,
  fields?: TelemetryFields,
) {
  try {
    // Device and clock state follow the spread, so `fields` cannot replace them.
    telemetry.logEvent(APP_NAME, event, { ...fields, deviceType, clock_status: clockIn });
  } catch {
    logUnrecorded();
  }
}

function recordPress(menu: MenuContext, name: string, suffix: string, navigationType: string) {
  // Without a name the event would consist of the suffix alone, so none is sent.
  if (name) recordMenuEvent(menu, name + suffix, { navigation_type: navigationType });
  else logUnrecorded();
}

/**
 * Undefined means that no notice is shown, as on a kiosk.
 */
function remedyForMissingApp(deviceType: string | undefined) {
  if (deviceType === DEVICE_TYPES.PERSONAL) return 'byod';
  if (deviceType === DEVICE_TYPES.BYOD || deviceType === DEVICE_TYPES.COPE) return 'download';
  return undefined;
}

async function openLink(menu: MenuContext, address: string, entry: GlobalNavMenuItem) {
  // "unknown" is truthy, so the answer is compared with `true` here and "unknown" is dealt with
  // before `canOpen` is used as a condition.
  const canOpen = await links.canOpenURL(address).catch(() => 'unknown' as const);
  if (canOpen === true && isAllowed(entry, menu.clockIn)) return openAddress(address);
  if (getActionType(entry) !== 'DEEPLINK') return;

  const appName = getDisplayTitle(entry, menu.locale);
  if (canOpen === 'unknown') return menu.showNotice({ kind: 'download', appName });

  // An address that can open gets this far only when the clock check above refused it.
  const kind = canOpen ? 'clockIn' : remedyForMissingApp(menu.deviceType);
  if (!kind) return;
  menu.showNotice({ kind, appName });
  recordMenuEvent(menu, NOTICE_EVENTS[kind], { feature_app: appName });
}

/** Does what a pressed entry stands for, or tells the user why it cannot be done. */
export async function runEntry(menu: MenuContext, entry: GlobalNavMenuItem) {
  const title = getDisplayTitle(entry, menu.locale);
  const value = entry.action?.value ?? '';

  switch (getActionType(entry)) {
    case 'BROWSE':
      recordPress(menu, value, '_clicked', 'browse');
      return openLink(menu, value, entry);
    case 'DEEPLINK':
      recordPress(menu, title.replace(/\s+/g, '-').slice(0, MAX_TITLE_LENGTH), '__clicked', 'deeplink');
      return openLink(menu, value, entry);
    case 'NAVIGATE':
      // Recorded even if the clock check then refuses the entry.
      recordPress(menu, value, '__clicked', 'in_app_navigate');
      if (isAllowed(entry, menu.clockIn)) return menu.navigate?.(value, entry.action?.metaData);
      return menu.showNotice({ kind: 'clockIn', appName: title });
  }
}
