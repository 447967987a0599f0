/*
 * Runs the whole walkie-talkie against a fake server, device, push service and engine, and checks
 * when the engine runs, for whom and with which data. The tests act through store actions and
 * engine events, then look at the selectors and at what the fakes have recorded. Many use fake
 * timers to step over waits. Where the order of events matters, a test holds back a server answer
 * by keeping the `resolve` of its promise, lets something else happen, and answers afterwards.
 */
import { act } from '@testing-library/react-native';
import { appConfigActionCreators, StartupActionCreators, ssoActionCreators } from '@velmora/global-store';
import { files } from '@velmora/platform/files';
import { storage } from '@velmora/platform/storage';
import {
  aUser,
  fakeDevice,
  fakeFiles,
  fakePush,
  fakeServer,
  fakeWalkieTalkie,
} from '@velmora/platform/testing';
import { KVPTT, voiceFilePath } from '@velmora/platform/walkieTalkie';
import { KVNotification } from '@velmora/push-sdk';
import { SET_CONNECTIVITY } from '@velmora/settings-mini-app';
import { PunchActions } from '@velmora/time-clock-mini-app/data';
import { signInAs } from '@velmora/ui-components/testing';
import { findAssociateByBaseUserId, getPresence } from '../shared/people';
import { HOUR_MS } from '../shared/time';
import { AssociateActions, AssociateSelectors } from '../state/associates';
import { ConversationSelectors } from '../state/conversations';
import { DndSelectors, requestWalkieOff } from '../state/dnd';
import { GroupsActions } from '../state/groups';
import { NetworkActions } from '../state/network';
import { SpeechSelectors } from '../state/speech';
import { VoiceMessagingActions, VoiceMessagingSelectors } from '../state/voiceMessaging';
import {
  aColleague,
  aMessage,
  ana,
  answer,
  ben,
  dispatch,
  emit,
  enveloped,
  GROUPS,
  handOverTo,
  refuse,
  startWalkie,
  state,
  until,
  untilOnAir,
  walkieForEachTest,
} from '../testing/store';

walkieForEachTest();
// Only some tests switch to fake timers; left on, they would stall the waits of the next test that
// counts on real time.
afterEach(() => jest.useRealTimers());

/**
 * In these tests "1" is the status after a clock-in and "2" the one after a clock-out.
 */
const clock = (clockStatus: string) => dispatch(ssoActionCreators.clockCheckSuccess({ clockStatus }));
/**
 * As used below, "05" begins a meal, "06" ends it, and "02" is a clock-out.
 */
const punch = (type: '02' | '05' | '06') => dispatch(PunchActions.setLastPunchType(type, null));
const ownEntry = () => AssociateSelectors.getCurrentAssociate(state());
const hearCruz = () => emit('receivedConversation', { userId: 'CDIAZ', groupId: -1, isStore: false });
const recentCalls = () => ConversationSelectors.getRecentConversations(state());
/**
 * Needs fake timers. The asynchronous variant also lets promises settle between the timers, which
 * the sagas need to get on.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

test('a shift: nothing runs before the clock-in or after the clock-out, and all of it again at the next', async () => {
  await startWalkie({ clockStatus: '2' });
  await until(ownEntry);
  dispatch(AssociateActions.associateListRequest());
  // Not even an explicit request for the roster gets through before the clock-in.
  expect(AssociateSelectors.isFetchingAssociateList(state())).toBe(false);
  expect(fakeServer.requests()).toEqual([]);

  // The second round shows that a stop leaves nothing behind that would prevent the next start.
  for (const round of [1, 2]) {
    clock('1');
    await untilOnAir();
    // The fake keeps the calls of both rounds, so the first is at index 0 and the second at 1.
    // Each entry is the list of arguments of one call.
    expect(fakeWalkieTalkie.callsOf('joinGroup')[round - 1]).toEqual([
      { groupsToSubscribe: [2], joiningNewGroups: false },
    ]);
    hearCruz();
    // One in the second round as well, so the call of the former shift does not add to it.
    expect(recentCalls()).toHaveLength(1);

    clock('2');
    await until(() => !fakeWalkieTalkie.running);
    expect(ownEntry()).toMatchObject({ clockedIn: false });
    expect(SpeechSelectors.isInitialized(state())).toBe(false);
  }
});

describe('an app that is faster than the first clock status', () => {
  const untold = { clockStatus: undefined };
  const rosters = () => fakeServer.requests({ operation: 'searchAssociates' });

  test('neither loads nor starts anything for whoever is yet to clock in', async () => {
    jest.useFakeTimers();
    // Watched as a call, because `running` would not show an engine that was started and stopped
    // again.
    const init = jest.spyOn(KVPTT, 'init');
    await startWalkie(untold);
    await pass(3000);
    clock('2');
    // As long as the wait that runs out in the next test, so a start that merely came late would
    // be noticed here.
    await pass(10_000);

    expect(fakeServer.requests()).toEqual([]);
    expect(init).not.toHaveBeenCalled();
    expect(ownEntry()).toMatchObject({ clockedIn: false });
  });

  test('goes on air once as soon as it comes, or without it when it takes long', async () => {
    jest.useFakeTimers();
    await startWalkie(untold);
    await pass(3000);
    clock('1');
    await pass(1000);
    expect(fakeWalkieTalkie.running).toBeDefined();
    // A single roster request shows that the status and the waiting did not each begin a set-up.
    expect(rosters()).toHaveLength(1);

    // The second half starts anew and never gets a status: after ten seconds the engine runs all
    // the same.
    await startWalkie(untold);
    await pass(10_000);
    expect(fakeWalkieTalkie.running).toBeDefined();
  });

  test('does not keep a salaried associate waiting', async () => {
    jest.useFakeTimers();
    await startWalkie({ ...untold, user: { ...ana, employeeType: 'S' } });
    // Shorter than the three seconds that pass without a start in the first test of this group.
    await pass(1000);
    expect(fakeWalkieTalkie.running).toBeDefined();
  });
});

test('a clock-out while the set-up waits for its answers leaves the engine off', async () => {
  jest.useFakeTimers();
  let answerGroups = (_: unknown) => {};
  // Holds back the list of groups, so that the clock-out falls into the middle of the set-up.
  fakeServer.answer({ operation: 'getAllGroups' }, () => new Promise(resolve => (answerGroups = resolve)));
  await startWalkie();
  await pass(100);

  clock('2');
  await pass(100);
  // The answer comes when nobody is clocked in any more. A set-up that had not been broken off
  // would now go on to start the engine.
  answerGroups(enveloped('getAllGroups', []));
  await pass(1000);

  expect(fakeWalkieTalkie.running).toBeUndefined();
  expect(ownEntry()).toMatchObject({ clockedIn: false });
});

// The punch and the clock status can come in either order. With the status first, the engine must
// not stop in the moment before the punch explains it.
test.each([
  ['on this device', () => [punch('05'), clock('2')]],
  ["at the store's clock", () => [clock('2'), punch('05')]],
])('a meal punched %s keeps the engine running, until it ends in a clock-out', async (_, startMeal) => {
  jest.useFakeTimers();
  await startWalkie();
  await untilOnAir();

  startMeal();
  await pass(100);
  // The person counts as clocked out during a meal, so `clockedIn` alone cannot decide whether the
  // engine runs.
  expect(ownEntry()).toMatchObject({ isAtMeal: true, clockedIn: false });
  expect(fakeWalkieTalkie.running).toBeDefined();

  punch('02');
  // Checked without letting time pass: the status is "2" already, and with the meal over nothing
  // keeps the engine running.
  expect(fakeWalkieTalkie.running).toBeUndefined();
});

test('an app that was started during a meal goes on air when the meal ends', async () => {
  await startWalkie({ clockStatus: '2' });
  await until(ownEntry);
  punch('05');
  punch('06');
  clock('1');
  await untilOnAir();
});

test('a salaried associate keeps the walkie-talkie when clocked out, and a repeated sign-in does not restart it', async () => {
  jest.useFakeTimers();
  const coach = { ...ana, employeeType: 'S' };
  await startWalkie({ user: coach });
  await untilOnAir();
  // Kept for comparison by identity: a restart would put another object in its place, even with
  // equal settings.
  const { running } = fakeWalkieTalkie;

  clock('2');
  dispatch(ssoActionCreators.signInSuccess(coach));
  await pass(1000);

  expect(fakeWalkieTalkie.running).toBe(running);
});

test('the next person gets nothing of the former one, also from late answers, and hears only after the PIN', async () => {
  jest.useFakeTimers();
  answer('getAllIncomingVoiceMessages', [aMessage('hers')]);
  await startWalkie();
  await untilOnAir();
  hearCruz();
  dispatch(VoiceMessagingActions.startRecording());
  dispatch(VoiceMessagingActions.stopRecording());
  // The recording has to be stored before the change of person, or the check for left files below
  // would prove nothing.
  await until(() => fakeFiles.stored.size);
  let answerList = (_: unknown) => {};
  // A second fetch of the first person's messages, which is answered only when the next person is
  // on air.
  fakeServer.answer(
    { operation: 'getAllIncomingVoiceMessages' },
    () => new Promise(resolve => (answerList = resolve)),
  );
  dispatch(VoiceMessagingActions.fetchVoiceMessages());
  await pass(100);

  act(() => signInAs(ben));
  await pass(1000);
  // Signing in is not enough: the engine stays off until the mini apps are loaded.
  expect(fakeWalkieTalkie.running).toBeUndefined();
  expect(fakeFiles.stored.size).toBe(0);
  // Searching the state as text finds a trace in any part of it, such as a message, a caller or
  // the name of a voice file.
  expect(JSON.stringify(state().ptt)).not.toMatch(/hers|sig=|cdiaz|\.wav/);

  answer('getAllIncomingVoiceMessages', []);
  dispatch(StartupActionCreators.loadMiniApps());
  await untilOnAir();
  // The former person's answer arrives in the next one's session and must be dropped, not shown as
  // hers or his.
  answerList(enveloped('getAllIncomingVoiceMessages', [aMessage('hers')]));
  await pass(100);
  expect(fakeWalkieTalkie.running?.user.userId).toBe('bokafor');
  expect(VoiceMessagingSelectors.getAllMessages(state())).toEqual([]);
});

test('a clock check or a network event while the line is still connecting does not start it all again', async () => {
  jest.useFakeTimers();
  // The data saver has to be on, because connectivity does not forbid the network without it.
  await startWalkie({ config: { ptt: { enablePushToTalk: true }, settings: { enableDataSaver: true } } });
  await untilOnAir();
  // The engine has been started but has no line, a state that must not be mistaken for one that
  // still needs a set-up.
  emit('isPTTAvailable', { available: false });

  clock('1');
  dispatch({ type: SET_CONNECTIVITY, payload: true } as { type: string });
  await pass(2000);

  // Each set-up asks for the groups, so one request means one set-up.
  expect(fakeServer.requests({ operation: 'getAllGroups' })).toHaveLength(1);
});

test("a group that the assistant joined before the list came does not keep out the person's own", async () => {
  // With the list refused, the engine goes on air without any home group.
  refuse('getAllGroups');
  await startWalkie();
  await untilOnAir();
  // Makes a home group of one that the presence record does not name, posted as not new, so the
  // server is not asked.
  dispatch(GroupsActions.postPttHomeGroups(GROUPS.slice(2), false));
  answer('getAllGroups', GROUPS);

  dispatch(GroupsActions.pttGroupsRequest());

  // Home groups exist and the line is up, so `loadActiveGroups` must have its post subscribe group
  // 2 itself instead of leaving that to the first subscription.
  await until(() => JSON.stringify(fakeWalkieTalkie.callsOf('joinGroup')).includes('[2]'));
});

test('without a store number there is no set-up', async () => {
  await startWalkie({ user: aUser({ siteId: 'NOT_FOUND' }) });
  // No answer will come that could end the loading, so it must not be left on.
  expect(SpeechSelectors.isDataLoading(state())).toBe(false);
});

test.each([
  ['Ben', ben, 0],
  ['the same person', ana, 1],
])('of the voice files that %s left before the app started, %i stay', async (_who, former, count) => {
  await startWalkie({ user: former });
  await untilOnAir();
  await files.write(voiceFilePath('left'), new Uint8Array(1));

  // The second start is for the default user, who in the second row is also the one who left the
  // file.
  await startWalkie();
  await untilOnAir();

  expect(fakeFiles.stored.size).toBe(count);
});

describe('a reloaded roster', () => {
  // Hides the imported user of the same name: here it looks up the current roster entry anew at
  // each call.
  const ben = () => findAssociateByBaseUserId('bokafor', AssociateSelectors.getAssociates(state()));
  // The engine's event has the id in upper case and the roster has it in lower case; both must
  // lead to the same person.
  const hearBen = () => emit('updatePresence', { userId: 'BOKAFOR', status: 'busy' });

  /** What happens before it is asked for, and while it is on its way. */
  async function reload(before: () => void, meanwhile: () => void) {
    await startWalkie();
    await untilOnAir();
    before();
    let answerRoster = (_: unknown) => {};
    fakeServer.answer(
      { operation: 'searchAssociates' },
      () => new Promise(resolve => (answerRoster = resolve)),
    );
    dispatch(AssociateActions.associateListRequest());
    // The start has already made the first request, so the reload is the second.
    await until(() => fakeServer.requests({ operation: 'searchAssociates' }).length > 1);
    meanwhile();
    // The server's view in both tests: Ben is offline and belongs to group 2 only.
    const gone = aColleague('bokafor', 'Ben Okafor', { imPresence: { status: 'Offline', groups: [2] } });
    answerRoster({ data: { searchAssociates: [aColleague('areyes', 'Ana Reyes'), gone] } });
    await until(() => !AssociateSelectors.isFetchingAssociateList(state()));
  }

  test('tells that somebody has gone, whom the line said to be there', async () => {
    await reload(hearBen, () => {});
    expect(getPresence(ben())).toBe('Offline');
  });

  test('is older than what was heard and punched while it was on its way', async () => {
    await reload(
      () => {},
      () => {
        hearBen();
        emit('updateActiveGroup', { userId: 'BOKAFOR', action: 'join-group', groupId: [3] });
        punch('05');
        clock('2');
      },
    );
    expect(getPresence(ben())).toBe('Busy');
    // Group 2 comes from the answer, and 3 from the event that was heard before the answer
    // arrived.
    expect(ben()?.groups).toEqual([2, 3]);
    expect(ownEntry()).toMatchObject({ isAtMeal: true, clockedIn: false });
  });
});

test("a clock check does not break off a shared account's set-up", async () => {
  const serviceAccountRoster = { associates: [aColleague('cdiaz', 'Cruz Diaz')], groups: [] };
  let answerPresence = (_: unknown) => {};
  jest.useFakeTimers();
  fakeServer.answer(
    { operation: 'getPresenceByUserInStore' },
    () => new Promise(resolve => (answerPresence = resolve)),
  );
  const ptt = { enablePushToTalk: true, serviceAccountUsers: 'areyes', serviceAccountRoster };
  // The account is named among the service accounts and starts although the status is "2", so no
  // clock-in is needed.
  await startWalkie({ clockStatus: '2', config: { ptt } });
  await pass(100);

  // Repeats the same status while the set-up waits for the presence. If that broke it off, the
  // engine would not start after the answer.
  clock('2');
  await pass(100);
  answerPresence(enveloped('getPresenceByUserInStore', []));

  await untilOnAir();
});

// The hours lie close to both sides of a limit: 17.4 still keep the engine off, 17.6 no longer do.
// Without a time, or with another presence, it starts switched on.
test.each([
  ['Dnd', 17.4, true],
  ['Do Not Disturb', 17.6, false],
  ['Dnd', undefined, false],
  ['Offline', 1, false],
])(
  'with the presence %s since %s hours, the engine starts switched off: %s',
  async (imPresence, hours, isOff) => {
    // Undefined hours stay undefined here, which stands for a presence without a time of change.
    const lastPresenceChangeDate = hours && new Date(Date.now() - hours * HOUR_MS);
    answer('getPresenceByUserInStore', [{ imPresence, lastPresenceChangeDate, groups: [] }]);
    await startWalkie();
    await untilOnAir();
    expect(fakeWalkieTalkie.running?.dndActive).toBe(isOff);
  },
);

test('a walkie-talkie that is off stays off when the presence service fails in a second set-up', async () => {
  answer('getPresenceByUserInStore', [{ imPresence: 'Dnd', lastPresenceChangeDate: new Date(), groups: [] }]);
  await startWalkie();
  await untilOnAir();
  const { running } = fakeWalkieTalkie;

  refuse('getPresenceByUserInStore');
  dispatch(NetworkActions.networkRetry());
  // The second set-up destroys the old engine first, so the wait is for one that both exists and
  // is a different object.
  await until(() => fakeWalkieTalkie.running && fakeWalkieTalkie.running !== running);

  // With no answer from the service, the state in the store has to hold.
  expect(fakeWalkieTalkie.running?.dndActive).toBe(true);
});

test('the switch works when its warning cannot be stored, and holds through a second set-up', async () => {
  await startWalkie();
  await untilOnAir();
  // Rejects just the next write; later ones work again.
  jest.spyOn(storage, 'setItem').mockRejectedValueOnce(new Error('The disk is full'));

  dispatch(requestWalkieOff(true));
  await until(() => DndSelectors.getDndModeActive(state()));

  // A second set-up starts a new engine, which has to get the switched-off state from the start.
  dispatch(NetworkActions.networkRetry());
  await until(() => fakeWalkieTalkie.running?.dndActive);
});

describe('also while the line is lost, the engine stops for', () => {
  test('a remote switch, and starts again with it', async () => {
    jest.useFakeTimers();
    const switchTo = (enablePushToTalk: boolean) =>
      dispatch(appConfigActionCreators.appConfigBackgroundRefresh({ ptt: { enablePushToTalk } } as object));
    await startWalkie();
    await untilOnAir();
    // The engine is still initialized but not available, so a stop that went by availability would
    // pass it over.
    emit('isPTTAvailable', { available: false });

    switchTo(false);
    // As long as the settle time of `watchDLXFlags`, before which a changed switch has no effect.
    await pass(30_000);
    expect(fakeWalkieTalkie.running).toBeUndefined();

    switchTo(true);
    await pass(30_000);
    await untilOnAir();
  });

  test('the data saver, and starts again on Wi-Fi', async () => {
    jest.useFakeTimers();
    const allowNetwork = (payload: boolean) =>
      dispatch({ type: SET_CONNECTIVITY, payload } as { type: string });
    await startWalkie({ config: { ptt: { enablePushToTalk: true }, settings: { enableDataSaver: true } } });
    await untilOnAir();
    emit('isPTTAvailable', { available: false });

    // With the data saver on, a connectivity of false forbids the network, and true allows it
    // again.
    allowNetwork(false);
    await pass(1100);
    expect(fakeWalkieTalkie.running).toBeUndefined();

    allowNetwork(true);
    await pass(1100);
    await untilOnAir();
  });
});

test('an engine whose code arrives after the data saver has cut in does not stay on', async () => {
  jest.useFakeTimers();
  // Kept before the spy takes its place, so that the delayed call can still start the fake engine.
  const { init } = KVPTT;
  let arrive = () => {};
  jest.spyOn(KVPTT, 'init').mockImplementationOnce(async (...settings) => {
    await new Promise<void>(resolve => (arrive = resolve));
    await init(...settings);
  });
  await startWalkie({ config: { ptt: { enablePushToTalk: true }, settings: { enableDataSaver: true } } });
  // The network may only be forbidden once init is under way; earlier, the first check would
  // already prevent the start.
  await until(() => jest.mocked(KVPTT.init).mock.calls.length);
  dispatch({ type: SET_CONNECTIVITY, payload: false } as { type: string });
  await pass(1100);

  arrive();

  await until(() => SpeechSelectors.isInitialized(state()));
  // The init did succeed. It is the second look at the network in `initPushToTalk` that stops the
  // engine again.
  expect(fakeWalkieTalkie.running).toBeUndefined();
});

describe('pushes and links', () => {
  const opened = () => ConversationSelectors.getCurrentConversation(state());
  const talkLink = (userid: string) =>
    `velmora://ptt/talk?conversation=${encodeURIComponent(JSON.stringify({ userid }))}`;

  test('the launch link is followed once, and a malformed link stops nothing', async () => {
    // The id has capitals and a suffix after a dot, yet the conversation must open with "cdiaz".
    fakeDevice.launchLink = talkLink('CDiaz.s00100');
    await startWalkie();
    await until(() => opened()?.associate?.userId === 'cdiaz');

    // A new person brings a new set-up, which must not follow the launch link a second time.
    handOverTo(ben);
    await untilOnAir();
    // The third holds an incomplete UTF-8 sequence, on which `decodeURIComponent` throws. Three of
    // the four are logged as malformed, and none opens a conversation.
    for (const link of ['ptt/talk', 'ptt/talk?conversation=null', 'ptt/talk?conversation=%E0', 'PTT/talk'])
      act(() => fakeDevice.openLink(`velmora://${link}`));
    expect(opened()).toBeNull();
    expect(fakeDevice.logs.filter(({ message }) => message === 'A malformed link was dropped')).toHaveLength(
      3,
    );

    // Shows that links are still listened to after the malformed ones, and that the id of a group
    // opens the group.
    act(() => fakeDevice.openLink(talkLink('3')));
    expect(opened()).toMatchObject({ groupInfo: { groupName: 'Stocking' }, initType: 'pushNotification' });
  });

  test('a message that is announced after the clock-out does not take the others off the tab', async () => {
    answer('getAllIncomingVoiceMessages', [aMessage('old')]);
    await startWalkie();
    await untilOnAir();
    clock('2');
    await until(() => !fakeWalkieTalkie.running);

    const customData = { category: 'pushtotalk', senderid: 'cdiaz', isVoiceMessage: 'true' };
    act(() => fakePush.deliver('onForegroundNotification', { customData }));
    // The engine is the last to get the push, and it is off.
    await until(() => fakeDevice.telemetry.some(({ name }) => name === 'process_ptt_push_failure'));

    // The message that was loaded before the clock-out still counts as unread.
    expect(VoiceMessagingSelectors.getUnreadVoiceMessagesCount(state())).toBe(1);
  });

  test('pushes are declined while signed out, and afterwards still come before later listeners', async () => {
    await startWalkie();
    // Registered after the walkie-talkie's own listener, it gets a push only when that one
    // declines.
    const inbox = jest.fn(() => true);
    const { remove } = KVNotification.addListener('onBackgroundNotification', inbox);
    const customData = { category: 'pushtotalk', senderid: 'cdiaz' };
    const push = () => act(() => fakePush.deliver('onBackgroundNotification', { customData }));

    act(() => signInAs(null));
    push();
    expect(inbox).toHaveBeenCalledTimes(1);

    handOverTo(ben);
    await untilOnAir();
    push();
    remove();
    // Still the one call from the time of the sign-out: this push was taken before it got to the
    // inbox.
    expect(inbox).toHaveBeenCalledTimes(1);
    expect(opened()?.associate?.userId).toBe('cdiaz');
    // One call in all, so the push that came while signed out did not get to the engine later
    // either.
    expect(fakeWalkieTalkie.callsOf('processPushNotification')).toEqual([[{ customData }]]);
  });
});
