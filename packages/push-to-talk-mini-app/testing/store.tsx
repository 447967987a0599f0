/*
 * Prepares a fake server, sample people and groups, and helpers with which tests start the
 * mini-app, drive it and wait for it. walkieForEachTest registers answers that succeed. A test
 * then starts either the workflows alone or a rendered screen, and goes on through dispatch, emit
 * and until. The helpers share one store, one server and one walkie-talkie, and state changes go
 * through act so that React has settled before a test looks.
 */
import { act, waitFor } from '@testing-library/react-native';
import { getStore, type PlainAction, StartupActionCreators, ssoActionCreators } from '@velmora/global-store';
import { aUser, fakeServer, fakeWalkieTalkie } from '@velmora/platform/testing';
import { KVPTT } from '@velmora/platform/walkieTalkie';
import { renderMiniApp, type Situation, signInAs, startMiniApp } from '@velmora/ui-components/testing';
import { Components, PushToTalkMiniApp, Selectors } from '../index';
import type { DirectoryAssociate } from '../shared/types';

export const ana = aUser({ jobCode: '00-0470' });
/**
 * Has the userId that aColleague makes from 'bokafor', so he can sign in and is also found in the
 * default roster.
 */
export const ben = aUser({
  userId: 'bokafor.s00100',
  qin: '2',
  displayName: 'Ben Okafor',
  jobCode: '00-0201',
});

/**
 * Takes the bare id: 'cdiaz' becomes 'cdiaz.s00100'. Only the first two words of the name are
 * used. The fields in more replace whole defaults, so a punch or imPresence given there is not
 * merged with the one above.
 */
export function aColleague(userId: string, name: string, more: DirectoryAssociate = {}): DirectoryAssociate {
  const [firstName, lastName] = name.split(' ');
  return {
    userId: `${userId}.s00100`,
    firstName,
    lastName,
    payType: 'H',
    jobCategoryCodeDesc: 'Cashier',
    imPresence: { status: 'Online', groups: [2] },
    punch: { clockStatus: '1' },
    ...more,
  };
}

/**
 * Group 2 is the one to which default colleagues and the default presence answer belong.
 */
export const GROUPS = [
  { groupId: 1, groupName: 'Talk to All', sortOrder: 0, isStoreGroup: true },
  { groupId: 2, groupName: 'Front End', sortOrder: 1 },
  { groupId: 3, groupName: 'Stocking', sortOrder: 2 },
];

/**
 * metadata is a JSON string, so an override has to be a string too. The id 'a' gives the sound
 * 'sound-a' of 7000 milliseconds.
 */
export const aMessage = (id: string, fields: object = {}) => ({
  voiceMessageId: id,
  fromUser: 'cdiaz',
  createdAt: Date.now(),
  metadata: JSON.stringify({ uuid: `sound-${id}`, duration: 7000 }),
  isRead: false,
  ...fields,
});

/**
 * Puts the response under the operation's own name. The roster's answer goes without this
 * wrapping, as a bare list.
 */
export const enveloped = (operation: string, response?: unknown) => ({
  data: { [operation]: { success: true, response } },
});
export const answer = (operation: string, response?: unknown) =>
  fakeServer.answer({ operation }, enveloped(operation, response));
/** With a status that is not tried again. */
export const refuse = (operation: string) => fakeServer.fail({ operation }, 400);

/**
 * Ana comes first whatever is passed; without arguments she is the whole roster.
 */
export function serveRoster(...colleagues: DirectoryAssociate[]) {
  const searchAssociates = [aColleague('areyes', 'Ana Reyes'), ...colleagues];
  fakeServer.answer({ operation: 'searchAssociates' }, { data: { searchAssociates } });
}

/** For a test file: before each test, a store in which all goes well. */
export function walkieForEachTest() {
  // Registers hooks with the test runner, so walkieForEachTest belongs at the top of a file or in
  // a describe block, not inside a test.
  beforeEach(() => {
    serveRoster(aColleague('bokafor', 'Ben Okafor'), aColleague('cdiaz', 'Cruz Diaz'));
    answer('getAllGroups', GROUPS);
    answer('getPresenceByUserInStore', [{ imPresence: 'Online', groups: [2] }]);
    answer('getSasToken', 'sig=first');
    answer('getAllIncomingVoiceMessages', []);
    answer('createVoiceMessage', [{ voiceMessageId: 'new' }]);
    answer('markVoiceMessageAsRead', [{ voiceMessageId: 'read' }]);
    answer('setActiveGroup');
    answer('leaveActiveGroup');
    // Upload and download share a path and are told apart by the method. The sound is served as
    // base64 text.
    fakeServer.answer({ url: '/azure/', method: 'PUT' }, () => fakeServer.reply(201));
    fakeServer.answer({ url: '/azure/', method: 'GET' }, btoa('RIFF and some sound'));
  });
  afterEach(() => act(KVPTT.destroy));
}

export const state = () => getStore().getState();
/**
 * The void keeps the result of dispatch from act, which would turn asynchronous if it were handed
 * a promise.
 */
export const dispatch = (action: PlainAction) => act(() => void getStore().dispatch(action));
/**
 * Waits up to 30 seconds. A test needs a longer timeout of its own to use all of that.
 */
export const until = (check: () => unknown) =>
  waitFor(() => expect(check()).toBeTruthy(), { timeout: 30_000 });
export const untilOnAir = () => until(() => Selectors.SpeechSelectors.isPTTAvailable(state()));
export const emit: typeof fakeWalkieTalkie.emit = (name, event) =>
  act(() => fakeWalkieTalkie.emit(name, event));

/**
 * Situations are spread over this one level deep. A test that passes its own config replaces all
 * of it and has to repeat enablePushToTalk to keep it.
 */
const AT_WORK = { user: ana, clockStatus: '1', config: { ptt: { enablePushToTalk: true } } };

/** The workflows alone. */
export const startWalkie = (situation: Situation = {}) => startMiniApp({ ...AT_WORK, ...situation });

/** The next person signs in, passes the PIN and is clocked in. */
export function handOverTo(user: typeof ana) {
  act(() => signInAs(user));
  dispatch(StartupActionCreators.loadMiniApps());
  dispatch(ssoActionCreators.clockCheckSuccess({ clockStatus: AT_WORK.clockStatus }));
}

/**
 * Spread in after the situation, so a test cannot replace these routes through it.
 */
const routes = {
  PttGroupPreview: Components.GroupPreviewScreen,
  PttSearchScreen: Components.SearchScreen,
  PttTalkDialog: Components.DialogScreen,
  PttJoinGroupDialog: Components.JoinGroupScreen,
  PTTDndConfirmation: Components.DndConfirmationScreen,
  PttVmOnboarding: Components.VmOnboardingScreen,
  PttVoiceMessaging: Components.VoiceMessagingScreen,
};

/** The tab, or another screen, with the routes that open above it. */
export const renderWalkie = (situation: Situation = {}, Screen: React.ComponentType = PushToTalkMiniApp) =>
  renderMiniApp(Screen, { ...AT_WORK, ...situation, name: 'myTeam', routes });
