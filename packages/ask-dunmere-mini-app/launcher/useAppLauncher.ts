/*
 * Sends the user to another app, or says in a dialog what is missing. A launcher tries its address
 * through launchApp; when nothing can open it, explain checks enrolment where that matters, has
 * getAppNotFoundDialogConfig word the dialog and navigates to it. useLaunchSalesFloor uses the
 * same launcher and adds only the address with the item inside.
 */
import { setting } from '@velmora/env';
import { navigate } from '@velmora/shared-navigation';
import { joined } from '../format/words';
import type { AlertDialogConfig, DialogButton } from '../routes';
import { logTelemtetryEvent } from '../services/reporting';
import { isEnrolledInByod, launchApp } from './launchApp';

export const BYOD_LEARN_BUTTON: DialogButton = {
  link: true,
  text: 'Learn More',
  onPress() {
    logTelemtetryEvent('byod_learn_more_pressed');
    void launchApp(setting('byodEnrollUrl', 'https://www.korvani.example/byod'));
  },
};

interface MissingApp {
  readonly appName?: string;
  readonly title?: string;
  readonly action?: string;
  readonly byodRequired?: boolean;
  readonly isEnrolled?: boolean;
}

export function getAppNotFoundDialogConfig(missing: MissingApp): AlertDialogConfig {
  // Defaults also replace an explicit undefined, so the launcher can pass on options that its
  // caller left out.
  const { appName, title = 'App not found', action = 'access this information' } = missing;
  if (!missing.byodRequired) {
    const message = joined(' ', 'You need to install the', appName, `app in order to ${action}.`);
    return { title, message, buttons: [{ text: 'OK' }] };
  }
  const enrol = `To ${action}, you'll need to enroll in Bring Your Own Device (BYOD).`;
  const download = ` If you're already enrolled in BYOD, please download the ${appName} app.`;
  // The text on how to enroll comes either way; only an enrolled phone is also told which app to
  // download.
  return { title, message: missing.isEnrolled ? enrol + download : enrol, buttons: [BYOD_LEARN_BUTTON] };
}

const showAlertDialog = (config: AlertDialogConfig) => navigate('AlertDialog', config);

export const useShowAlertDialog = () => showAlertDialog;

export interface LauncherOptions {
  readonly appName?: string;
  readonly alertTitle?: string;
  /** Completes "To …, you'll need to". */
  readonly alertAction?: string;
  readonly byodRequired?: boolean;
}

/** Opens an address in another app, or tells which app or enrolment is missing. */
export function useAppLauncher(
  url: string,
  { appName, alertTitle, alertAction, byodRequired }: LauncherOptions,
) {
  async function explain() {
    // Asked only once the launch has found no app, and only for an app that needs enrolment.
    const isEnrolled = byodRequired && (await isEnrolledInByod());
    const missing = { appName, title: alertTitle, action: alertAction, byodRequired, isEnrolled };
    showAlertDialog(getAppNotFoundDialogConfig(missing));
    logTelemtetryEvent('app_launcher_failed', { appName });
  }

  return async () => {
    if (await launchApp(url, explain)) logTelemtetryEvent('app_launcher_success', { appName });
  };
}

const PARENT_APP = 'Ask Dunmere (KV)';

/** Hands an item to the inventory app. */
export function useLaunchSalesFloor(itemNbr: string | number) {
  const lookup = { navToState: 'item-lookup', itemNbr };
  const parentAppData = {
    title: PARENT_APP,
    isExternal: true,
    parentAppName: PARENT_APP,
    ...lookup,
    parentAppCustomUrlScheme: setting('urlScheme', 'velmora'),
  };
  // Encoding keeps the JSON whole as a single query value. A number stays bare in it: 570005001
  // gives "itemNbr":570005001, while a string would arrive in quotes.
  const handOver = encodeURIComponent(
    JSON.stringify({ ...lookup, parentAppName: PARENT_APP, parentAppData }),
  );
  return useAppLauncher(`invmgmt://?dataFromParentApp=${handOver}`, {
    appName: 'Inventory Management',
    byodRequired: true,
  });
}
