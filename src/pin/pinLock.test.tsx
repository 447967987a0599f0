/*
 * Drives the launched app with a fake device, sign-on and configuration, and checks by route name
 * when the PIN is demanded and what gets past it. Helpers first bring the app into a state: signed
 * in by password, locked at launch, or locked after idling. Both kinds of lock go through the same
 * tests, with the prompt's route name as a parameter. A second `launchApp` in a test finds what
 * the first one left on the device, and so plays a restart.
 */
import { CommonActions, StackActions } from '@react-navigation/native';
import { screen } from '@testing-library/react-native';
import { secureStorage } from '@velmora/platform/secureStorage';
import { KVSingleSignOn } from '@velmora/platform/signOn';
import { storage } from '@velmora/platform/storage';
import { fakeDevice, fakeRemoteConfig, fakeSignOn } from '@velmora/platform/testing';
import {
  ana,
  enterPin,
  type LaunchedApp,
  launchApp,
  launchUnlocked,
  loggedErrors,
  PIN,
  PIN_KEY,
  press,
  pressText,
  rememberAna,
  settle,
} from '../startup/testing/launchApp';

/**
 * The reset has to follow `rememberAna`: the PIN stays on the device while the session is gone, so
 * the launch stops at the sign-in button.
 */
async function signInWithPassword() {
  rememberAna();
  fakeSignOn.reset();
  fakeSignOn.userAtProvider = ana;
  const app = await launchApp();
  await press('retryButton');
  return app;
}

describe('at launch', () => {
  test('the password stands in for the PIN once', async () => {
    // `handlePinCode` removes the sign-in mark once it has let the person through, so the second
    // launch finds a PIN without a mark and asks for it.
    expect((await signInWithPassword()).route()).toBe('home');
    expect((await launchApp()).route()).toBe('PinAccessScreen');
  });

  test('a press of "Sign in" that no password followed does not', async () => {
    await launchApp();
    await press('retryButton');
    // Remembered only after the press, so that the next launch has a PIN to ask for and must not
    // take the bare press for a password.
    rememberAna();

    expect((await launchApp()).route()).toBe('PinAccessScreen');
  });

  test('a sign-in mark that can be neither read nor removed counts as absent', async () => {
    // Rejects for the mark's key alone; other keys resolve, and `getItem` then reads them from the
    // fake storage.
    const failForMark = async (key: string) => {
      if (key === 'velmora_sign_in') throw new Error('disk error');
    };
    jest
      .spyOn(storage, 'getItem')
      .mockImplementation(key => failForMark(key).then(() => fakeDevice.storage.get(key) ?? null));
    jest.spyOn(storage, 'removeItem').mockImplementation(failForMark);
    const app = await signInWithPassword();
    // The password was given, but without a readable mark the PIN is still demanded. The right PIN
    // must then lead home although removing the mark fails too.
    expect(app.route()).toBe('PinAccessScreen');

    await enterPin(PIN);

    expect(app.route()).toBe('home');
  });

  test('a stored PIN is asked for even when the configuration cannot be fetched', async () => {
    rememberAna();
    // The feature cannot be seen as enabled now, but the configuration error keeps `handlePinCode`
    // from returning early.
    fakeRemoteConfig.sections = () => Promise.reject(new Error('offline'));

    expect((await launchApp()).route()).toBe('PinAccessScreen');
  });

  test('no PIN is asked for when the feature is off', async () => {
    rememberAna();
    // Here the configuration does arrive and merely lacks the feature, so there is no error and
    // the PIN step is skipped.
    fakeRemoteConfig.sections = { core: {} };

    expect((await launchApp()).route()).toBe('home');
  });

  test('a PIN that cannot be read is replaced only after the password', async () => {
    rememberAna();
    // `getCurrentPinCode` turns the rejection into `false`. Without a fresh password that makes
    // `handlePinCode` throw; after one, the same `false` counts as no PIN and leads to creating
    // it.
    jest.spyOn(secureStorage, 'getItem').mockRejectedValue(new Error('key lost'));
    const app = await launchApp();
    expect(app.route()).toBe('login');
    expect(fakeSignOn.user).toBeUndefined();

    fakeSignOn.userAtProvider = ana;
    await press('retryButton');

    expect(app.route()).toBe('Core.CreatePINScreen');
  });
});

function lockAtLaunch() {
  rememberAna();
  return launchApp();
}

async function lockByIdling() {
  const app = await launchUnlocked();
  await app.goIdle();
  return app;
}

describe.each([
  ['the launch prompt', 'PinAccessScreen', lockAtLaunch],
  ['the idle prompt', 'Core.PinAccessModal', lockByIdling],
])('%s', (_, prompt, lock) => {
  // The CHANGE and CREATE entries aim at the prompt's own route. If their params got through, the
  // route name would still match, and only the check for "Enter your PIN" would notice.
  const detours: ((app: LaunchedApp) => void)[] = [
    app => app.navigateByName('main'),
    app => app.navigateByName('home'),
    app => app.dispatch(StackActions.push('main')),
    app => app.dispatch(StackActions.replace('main')),
    app => app.dispatch(CommonActions.reset({ routes: [{ name: 'main' }] })),
    app => app.reset({ routes: [{ name: 'main' }] }),
    app => app.navigateByName(prompt, { flow: 'CHANGE' }),
    app => app.navigateByName(prompt, { flow: 'CREATE' }),
    app => app.navigateByName('login'),
    app => app.navigateByName('OnvessaMiniApp'),
    app => app.navContainerProps.ref.canGoBack() && app.goBack(),
  ];

  test('cannot be left by navigating or by the back key', async () => {
    const app = await lock();
    // `true` means the app handled the key itself.
    expect(fakeDevice.pressBack()).toBe(true);

    for (const detour of detours) {
      await settle(() => detour(app));
      // The detour's source is compared along with the route, so that a failure shows which detour
      // got through.
      expect([String(detour), app.route()]).toEqual([String(detour), prompt]);
      expect(screen.getByText('Enter your PIN')).toBeOnTheScreen();
    }
  });

  test('holds a link until the PIN is given', async () => {
    const app = await lock();
    // Nothing moves yet, but the request is kept and carried out after the unlock, which is why
    // the PIN leads to `payslip` and not to `home`.
    await settle(() => app.navigateByName('main', { screen: 'payslip' }));
    expect(app.route()).toBe(prompt);

    await enterPin(PIN);

    expect(app.route()).toBe('payslip');
  });

  test('does not hand a held link to the next sign-in', async () => {
    const app = await lock();
    await settle(() => app.navigateByName('payslip'));
    // Signing out from the prompt has to drop the held request, or the next sign-in would end on
    // `payslip`.
    await press('signOutLink');

    fakeSignOn.userAtProvider = ana;
    await press('retryButton');

    expect(app.route()).toBe('home');
  });

  test('is back after the app was switched off and on', async () => {
    const app = await lock();
    await app.switchApp(false);
    expect(app.route()).toBe('Core.appBlock');

    await app.switchApp(true);
    // Switching on repeats the launch step, so the idle variant comes back as the launch prompt
    // too.
    expect(app.route()).toBe('PinAccessScreen');

    await enterPin(PIN);
    expect(app.route()).toBe('home');
  });
});

test('a second idle report opens no second prompt, and the PIN returns to the same screen', async () => {
  const app = await launchUnlocked();
  await settle(() => app.navigateByName('payslip'));
  await app.goIdle();
  // `pinPromptFlow` is still waiting inside `handlePinPrompt` and takes no new request until the
  // PIN matches, so this report is lost.
  await app.goIdle();

  await enterPin(PIN);

  expect(app.route()).toBe('payslip');
});

test('three wrong PINs remove the PIN and end on the sign-in screen', async () => {
  rememberAna();
  const app = await launchApp();

  await enterPin('1357');
  // Three entries are allowed: the first miss leaves 3 - 1 = 2, the second 3 - 2 = 1, and the
  // third opens the dialog.
  expect(screen.getByText('You have 2 more attempts')).toBeVisible();
  await enterPin('1357');
  expect(screen.getByText('You have 1 more attempt')).toBeVisible();
  await enterPin('1357');
  // The RETRY_FAILURE dialog has no `onClose`, so a tap beside it must leave `gotItButton` in
  // place.
  await press('touchable-backdrop');
  await press('gotItButton');

  expect(app.route()).toBe('login');
  expect(fakeDevice.secrets.has(PIN_KEY)).toBe(false);
});

test('"Forgot PIN?" with a sign-out that fails does not let the next launch choose a new PIN', async () => {
  jest.spyOn(KVSingleSignOn, 'signOut').mockRejectedValue(new Error('broken'));
  const app = await lockAtLaunch();

  await pressText('Forgot PIN?');
  await press('gotItButton');

  expect(app.route()).toBe('login');
  // Were the PIN cleared although the sign-out failed, this launch could find a session without a
  // PIN and offer to create one.
  expect((await launchApp()).route()).toBe('PinAccessScreen');
});

describe('changing the PIN', () => {
  // Starts unlocked and types the new PIN twice, to choose and to confirm it.
  async function changePin() {
    const app = await launchUnlocked();
    await settle(() => app.navigateByName('PinAccessScreen', { flow: 'CHANGE' }));
    await enterPin('1397');
    await press('nextButton');
    await enterPin('1397');
    await press('confirmButton');
    return app;
  }

  test('stores the new one and goes back', async () => {
    const app = await changePin();
    await press('okayButton');

    expect(fakeDevice.secrets.get(PIN_KEY)).toBe('1397');
    expect(app.route()).toBe('home');
    // The quotes make the search match the PIN as a whole string value, not the same digits inside
    // a longer number.
    expect(JSON.stringify([fakeDevice.logs, fakeDevice.telemetry, app.actions])).not.toContain('"1397"');
  });

  test('says when it cannot be stored, and can then be confirmed again', async () => {
    // Only the first write fails, so the second press of `confirmButton` stores the PIN and must
    // also take the error text away.
    jest.spyOn(secureStorage, 'setItem').mockRejectedValueOnce(new Error('disk full'));
    await changePin();

    expect(screen.getByText('Your device could not save the PIN. Its storage may be full.')).toBeVisible();
    expect(screen.queryByText('PIN created successfully')).toBeNull();
    expect(loggedErrors()).toContain('error while storing pin');

    await press('confirmButton');
    expect(screen.getByText('PIN created successfully')).toBeVisible();
    expect(screen.queryByText(/could not save/)).toBeNull();
  });
});
