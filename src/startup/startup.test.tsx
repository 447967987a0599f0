/*
 * Runs the whole app from launch through sign-in, terms and PIN to the home screen, against a fake
 * device, sign-on and remote configuration. A test first sets up what the device and the sign-on
 * remember, then launches, and after that acts through presses, sign-on events or store actions.
 * Results are read from the current route, the store, the recorded actions and the fake device.
 * What is set before the launch matters, because the start-up flow reads it as the app starts.
 */
import { screen } from '@testing-library/react-native';
import { KVSingleSignOn } from '@velmora/platform/signOn';
import { storage } from '@velmora/platform/storage';
import { aUser, fakeDevice, fakeRemoteConfig, fakeSignOn } from '@velmora/platform/testing';
import {
  ana,
  ben,
  enterPin,
  launchApp,
  launchUnlocked,
  loggedErrors,
  PIN,
  press,
  rememberAna,
  settle,
} from './testing/launchApp';

/**
 * Both ids are NOT_FOUND, so the email address is all that tells one candidate from another.
 */
const candidate = (emailId: string) =>
  aUser({ userType: 'PRE_HIRE', userId: 'NOT_FOUND', siteId: 'NOT_FOUND', emailId });

test('the start holds the slices of the core, the settings, feedback and the onboarding, and of no other mini app', async () => {
  const app = await launchApp();

  const core =
    'auth user userSession site clockStatus locale versions appConfig deviceInfo rbac envConfig network pelko updateChecks navConfig permissions biometrics ssoFeedback appState';
  // The complete lists are compared, so a slice that a new import brings into the start fails here
  // just as a lost one does.
  expect(Object.keys(app.store.getState()).sort()).toEqual(
    [...core.split(' '), 'settings', 'settingsMiniApp', 'feedback', 'onvessa-mini-app'].sort(),
  );
});

test('with nobody signed in, the splash gives way to the sign-in screen', async () => {
  const app = await launchApp();

  expect(app.route()).toBe('login');
  expect(fakeDevice.splashShown).toBe(false);
});

test('a remembered user sees the splash, not the sign-in screen, while the configuration loads', async () => {
  rememberAna();
  // This promise never settles, so the configuration stays loading for the whole test.
  fakeRemoteConfig.sections = () => new Promise(() => {});
  await launchApp();

  expect(fakeDevice.splashShown).toBe(true);
});

test.each(['setEnv', 'setRedirectUri'] as const)('a failing %s opens the error report', async operation => {
  // Either rejection ends in the catch of initSso, which raises a sign-in error. Its text,
  // 'broken', is not one of the silent ones that only say nobody is signed in, so the error screen
  // opens.
  jest.spyOn(KVSingleSignOn, operation).mockRejectedValue(new Error('broken'));
  const app = await launchApp();

  expect(app.route()).toBe('Core.ErrorScreen');
  expect(fakeDevice.splashShown).toBe(false);
});

test('the mini apps hear the sign-in once, with the store number that was typed', async () => {
  fakeRemoteConfig.sections = {};
  fakeSignOn.user = aUser({ siteId: 'NOT_FOUND' });
  fakeSignOn.storeNumber = 5260;
  const app = await launchApp();
  await press('AgreeButton');
  // The saga takes LOAD_MINI_APPS once per sign-in, so a further one must not repeat the news.
  await settle(() => app.store.dispatch({ type: 'core/LOAD_MINI_APPS' }));

  // Counting starts at the first LOAD_MINI_APPS, because the sign-in and the typed store number
  // have caused sign-in actions before it.
  const heard = app.actions.slice(app.actions.findIndex(({ type }) => type === 'core/LOAD_MINI_APPS'));
  // The match also fixes the length and the order: one network update, then one sign-in, with the
  // number 5260 as a string.
  expect(heard.filter(({ type }) => /SIGN_IN_SUCCESS|UPDATE_NETWORK_TYPE/.test(type))).toMatchObject([
    { networkType: 'External' },
    { payload: { siteId: '5260' } },
  ]);
});

test('the splash does not hide the store-number question', async () => {
  fakeSignOn.user = aUser({ siteId: 'NOT_FOUND' });
  // The question is never answered, so the flow stays at it. The splash must have been hidden
  // before the question was put.
  jest.spyOn(KVSingleSignOn, 'promptUserForSite').mockReturnValue(new Promise(() => {}));
  await launchApp();

  expect(fakeDevice.splashShown).toBe(false);
});

test('a store-number question that fails ends in a sign-out, after which one can sign in again', async () => {
  fakeSignOn.user = aUser({ siteId: 'NOT_FOUND' });
  // The rejection reaches the catch of handleSignIn, which signs the person out rather than
  // leaving them stuck halfway.
  jest.spyOn(KVSingleSignOn, 'promptUserForSite').mockRejectedValue(new Error('broken'));
  const app = await launchApp();
  expect(fakeSignOn.user).toBeUndefined();

  // Ben can only reach the terms if loginFlow has gone back to waiting for a sign-in.
  await settle(() => fakeSignOn.signIn(ben));

  expect(app.route()).toBe('Core.TermsOfUse');
});

test('a sign-out at the terms ends that sign-in', async () => {
  fakeSignOn.user = ana;
  fakeRemoteConfig.sections = {};
  const app = await launchApp();

  await settle(fakeSignOn.signOut);
  // The acceptance arrives after the sign-out has cancelled the flow that waited for it, so it
  // must not lead anyone to the main screens.
  await settle(() => app.store.dispatch({ type: 'core/TERMS_OF_USE_ACCEPTED' }));

  expect(app.route()).toBe('login');
});

test('a storage failure at sign-out does not keep the next person from signing in', async () => {
  const app = await launchUnlocked();
  // handleSignOut is forked from loginFlow, and an error that escaped it would end the loop as
  // well. It catches its own errors, so the loop is still there for Ben.
  jest.spyOn(storage, 'removeItem').mockRejectedValue(new Error('disk full'));

  await settle(fakeSignOn.signOut);
  await settle(() => fakeSignOn.signIn(ben));

  expect(app.route()).toBe('Core.TermsOfUse');
});

test('a device that is full lets people in', async () => {
  fakeDevice.storageSpace = 0;
  fakeSignOn.userAtProvider = ana;
  const app = await launchApp();
  await press('retryButton');
  await press('AgreeButton');
  await press('createPIN');
  await enterPin(PIN);
  await press('nextButton');
  // The new PIN is entered a second time to confirm it.
  await enterPin(PIN);
  await press('confirmButton');
  await press('okayButton');
  expect(app.route()).toBe('home');

  await settle(() => fakeDevice.moveTo('background'));
  await settle(() => fakeDevice.moveTo('active'));
  expect(app.route()).toBe('home');
  // The route alone would not show a saga that died while the home screen stayed up, so the log is
  // checked too.
  expect(loggedErrors()).not.toContain('Caught exception in saga');
});

test('someone who takes over without a sign-out gets their own terms and PIN', async () => {
  const app = await launchUnlocked();
  // The same person is announced again. waitForDeparture finds no difference and goes on waiting,
  // so Ana keeps her place.
  await settle(() => fakeSignOn.announce({ ...ana, action: 'ssoUserChanged' }));
  expect(app.route()).toBe('home');

  // Ben differs from the person remembered, so loginFlow cancels Ana's flow and starts his at
  // once, without waiting for another sign-in. Nothing is stored for him, hence the terms and then
  // a new PIN.
  await settle(() => fakeSignOn.announce({ ...ben, action: 'ssoUserChanged' }));
  await press('AgreeButton');

  expect(app.route()).toBe('Core.CreatePINScreen');
});

test('each candidate agrees to the terms, and none needs a store number or a PIN', async () => {
  fakeSignOn.user = candidate('kim@mail.example');
  const app = await launchApp();
  await press('AgreeButton');
  expect(app.route()).toBe('home');

  await settle(fakeSignOn.signOut);
  // Lee has the same user id as Kim, 'NOT_FOUND'. An agreement remembered by that id alone would
  // let Lee skip the terms.
  await settle(() => fakeSignOn.signIn(candidate('lee@mail.example')));

  expect(app.route()).toBe('Core.TermsOfUse');
});

describe('a stored impersonation', () => {
  // Two entries make up a stored impersonation: this session, which names the support user, and
  // the record of the person being viewed.
  const session = JSON.stringify({ impersonator: ana, impersonatee: { token: '' } });

  beforeEach(() => {
    rememberAna();
    fakeDevice.storage.set('impersonation', JSON.stringify({ ...ben, clockStatus: '1' }));
    fakeDevice.storage.set('impersonation-reducer', session);
  });

  test("goes on after the support user's own PIN", async () => {
    const app = await launchApp();
    // The PIN pad greets Ana, whose PIN is stored, although the app is about to be used as Ben.
    expect(screen.getByText('Hi Ana Reyes')).toBeVisible();

    await enterPin(PIN);

    expect(app.route()).toBe('home');
    expect(app.store.getState().user).toMatchObject({ impersonated: true, data: { userId: ben.userId } });
  });

  test('of someone without a store number does not make them the signed-in user', async () => {
    fakeDevice.storage.set('impersonation', JSON.stringify({ ...ben, siteId: 'NOT_FOUND' }));
    // An answer lies ready in case the store-number question is put. It would arrive as a sign-in
    // and replace the impersonation, so handleSiteIdPrompt must skip the question.
    fakeSignOn.storeNumber = 5260;
    const app = await launchApp();

    expect(screen.getByText('Hi Ana Reyes')).toBeVisible();
    expect(app.store.getState().user.impersonated).toBe(true);
  });

  // Both cases leave nobody whose PIN could be asked, so checkPreviousImpersonation signs out,
  // clears what is stored and does not go on to ask the sign-on.
  test.each([
    ['whose impersonator cannot be read', () => fakeDevice.storage.set('impersonation-reducer', '{')],
    ['with nobody signed in', () => fakeSignOn.reset()],
  ])('%s is cleared, and ends on the sign-in screen', async (_, spoil) => {
    spoil();
    const app = await launchApp();

    expect(app.route()).toBe('login');
    expect(fakeDevice.splashShown).toBe(false);
    expect(fakeSignOn.user).toBeUndefined();
    // The prefix covers both entries, the viewed person and the session.
    expect([...fakeDevice.storage.keys()].filter(key => key.startsWith('impersonation'))).toEqual([]);
  });

  test('that is no JSON leaves the support user as themselves', async () => {
    // Here the viewed person's record is broken, not the session. No impersonation is restored, so
    // the start goes on to the usual sign-on and Ana meets her own PIN pad.
    fakeDevice.storage.set('impersonation', '{');
    const app = await launchApp();

    expect(app.route()).toBe('PinAccessScreen');
    expect(app.store.getState().user.impersonated).toBe(false);
  });
});
