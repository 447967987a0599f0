/*
 * Drives the tab as a person would: each test renders it against a fake server, device and
 * walkie-talkie, presses buttons and checks texts, recorded calls or the store. `answer`, `refuse`
 * and `serveRoster` set what the server will say, so they have to precede the step that asks for
 * it. `emit` brings events from the walkie-talkie, and `dispatch` changes the store directly. Many
 * tests start from `openRoster`, which returns when loading has settled; those about the first
 * choice of groups or a failed set-up call `renderWalkie` themselves.
 */
import { act, configure, fireEvent, screen, within } from '@testing-library/react-native';
import { ssoActionCreators } from '@velmora/global-store';
import { aUser, fakeDevice, fakeServer, fakeWalkieTalkie } from '@velmora/platform/testing';
import { goBack, navigate } from '@velmora/shared-navigation';
import { useState } from 'react';
import { Button } from 'react-native';
import { Toast } from '../components/Toast';
import { JoinGroupDialog } from '../groups/JoinGroupDialog';
import { Components, type ConverseTalkCardProps } from '../index';
import type { PttAssociate, PttGroup } from '../shared/types';
import { AssociateActions, AssociateSelectors } from '../state/associates';
import { ConversationSelectors } from '../state/conversations';
import { FilterActions } from '../state/filter';
import { GroupsActions } from '../state/groups';
import {
  aColleague,
  answer,
  dispatch,
  emit,
  enveloped,
  GROUPS,
  refuse,
  renderWalkie,
  serveRoster,
  state,
  until,
  untilOnAir,
  walkieForEachTest,
} from '../testing/store';

// Each row renders one of these, so they tell which rows rendered.
const mockRendered: unknown[] = [];
// Jest lifts this call above the imports and lets the factory use only outer variables whose names
// begin with `mock`, so `mockRendered` must keep its prefix. The rest of Avatar stays real.
jest.mock('../components/Avatar', () => ({
  ...jest.requireActual('../components/Avatar'),
  // `void` turns the result of `push` into undefined, so the indicator draws nothing and only
  // leaves its user id behind.
  ClockedInIndicator: ({ associate }: { associate?: PttAssociate }) =>
    void mockRendered.push(associate?.userId),
}));

// An upper limit for `findBy` queries, not a delay: they return as soon as the element is there.
configure({ asyncUtilTimeout: 30_000 });
walkieForEachTest();

// Both keys are set, so no test starts with these two still to be displayed. The key of the DND
// warning is left out: one test presses `Got It` for that reason, and another sets the key itself.
beforeEach(() => {
  for (const key of ['pttOnboarding', 'pttSpotlight'])
    fakeDevice.storage.set(`${key}HasBeenDisplayed`, 'true');
});

/**
 * `findByRole` waits for the button but fails if several match, so a name has to be unique among
 * what is on screen.
 */
const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }));
const untilRosterRests = () => until(() => !AssociateSelectors.isFetchingAssociateList(state()));

/**
 * The order matters. The last wait passes at once if no fetch has begun, so callbacks that are
 * already queued get a turn through `setImmediate` first.
 */
async function openRoster() {
  const app = await renderWalkie();
  await untilOnAir();
  await screen.findByText('Show all groups');
  await act(() => new Promise(resolve => setImmediate(resolve)));
  await untilRosterRests();
  return app;
}

test('of a roster of 400 few rows are rendered, and a presence event renders one again', async () => {
  const cashiers = Array.from({ length: 400 }, (_, at) => aColleague(`c${at}`, `Cashier ${1000 + at}`));
  serveRoster(...cashiers);
  await openRoster();
  expect(screen.getAllByTestId('associateRow')).toHaveLength(15);

  // Emptied in place, because the mock goes on pushing into this same array.
  mockRendered.length = 0;
  // The event names `C3.s00100` while the row is `c3`, so the match has to ignore case and the
  // suffix.
  emit('updatePresence', { userId: 'C3.s00100', status: 'busy' });
  expect(mockRendered).toEqual(['c3']);

  // The new roster gives `c3` the busy status that the event already brought, and leaves the other
  // 399 as they were. The log is not emptied again, so its single entry proves that the reload
  // rendered no row.
  serveRoster(
    ...cashiers.with(3, aColleague('c3', 'Cashier 1003', { imPresence: { status: 'Busy', groups: [2] } })),
  );
  dispatch(AssociateActions.associateListRequest());
  await untilRosterRests();
  expect(mockRendered).toEqual(['c3']);
  expect(screen.getByRole('button', { name: 'Busy: Cashier 1003' })).toBeVisible();
});

// An empty presence list means a member without groups. Clock status `2` is clocked out and `1` is
// clocked in.
test('whoever opens the tab clocked out, and has no group, chooses one after clocking in', async () => {
  answer('getPresenceByUserInStore', []);
  await renderWalkie({ clockStatus: '2' });
  await screen.findByText('View time clock');

  dispatch(ssoActionCreators.clockCheckSuccess({ clockStatus: '1' }));
  await screen.findByRole('checkbox', { name: 'Stocking' });
  // As the assistant does for a talk, which is no membership yet.
  dispatch(GroupsActions.postPttHomeGroups(GROUPS.slice(2), false));
  // The checkbox must still be there after the dispatch above; had that counted as membership,
  // there would be nothing left to choose.
  fireEvent.press(screen.getByRole('checkbox', { name: 'Stocking' }));
  await press('Join');

  await screen.findByRole('button', { name: 'Talk: Stocking' });
  // `joiningNewGroups` is true for a real join. The assistant's talk further down sends false for
  // the same group.
  expect(fakeWalkieTalkie.callsOf('joinGroup')).toContainEqual([
    { groupsToSubscribe: [3], joiningNewGroups: true },
  ]);
});

test('a first choice of groups that could not be joined is told', async () => {
  answer('getPresenceByUserInStore', []);
  refuse('setActiveGroup');
  await renderWalkie({ clockStatus: '2' });
  await screen.findByText('View time clock');
  dispatch(ssoActionCreators.clockCheckSuccess({ clockStatus: '1' }));
  fireEvent.press(await screen.findByRole('checkbox', { name: 'Stocking' }));
  await press('Join');

  // Searching inside the notice proves that the message stands there and not merely somewhere on
  // the screen.
  const notice = within(await screen.findByTestId('unsentNotice'));
  expect(notice.getByText('Your groups: Error joining Stocking group')).toBeVisible();
});

test('somebody without a store does not wait for a roster', async () => {
  await renderWalkie({ user: aUser({ siteId: 'NOT_FOUND' }) });
  await screen.findByText('Talking with associates is currently unavailable.');
});

test('a roster that answers nonsense can be tried again', async () => {
  // The request itself succeeds, but a string stands where associates belong, and that has to end
  // as a failure too.
  fakeServer.answer({ operation: 'searchAssociates' }, { data: { searchAssociates: 'soon' } });
  await renderWalkie();
  await screen.findByText('Failed to fetch associates data.');

  // Served before the retry is pressed, so that the new request already finds it.
  serveRoster(aColleague('bokafor', 'Ben Okafor'));
  await press('Retry connection');
  await screen.findByText('Ben Okafor');
});

test("while nobody knows a member's groups they are not asked to choose some, and can try again", async () => {
  // A refusal leaves the groups unknown, which must not be treated like the empty list in the
  // tests above: no choice is asked for and no group is joined.
  refuse('getPresenceByUserInStore');
  await renderWalkie();
  await screen.findByText('Ben Okafor');
  expect(fakeWalkieTalkie.callsOf('joinGroup')).toEqual([]);

  answer('getPresenceByUserInStore', [{ imPresence: 'Online', groups: [2] }]);
  await press('Retry connection');

  await screen.findByRole('button', { name: 'Talk: Front End' });
  await until(() => fakeWalkieTalkie.callsOf('joinGroup').length);
  expect(screen.queryByText('Retry connection')).toBeNull();
});

// Two obstacles with a text each: first the colleague's presence, then the missing line. The route
// at the end shows that neither press opened a talk.
test('a talk is not attempted with a busy colleague, nor without a line', async () => {
  const { currentRoute } = await openRoster();
  emit('updatePresence', { userId: 'bokafor', status: 'busy' });
  await press('Busy: Ben Okafor');
  expect(screen.getByText('Ben Okafor is unavailable')).toBeVisible();
  await press('Dismiss');

  emit('isPTTAvailable', { available: false });
  await press('Talk: Front End');
  expect(screen.getByText('Not ready')).toBeVisible();
  expect(currentRoute()?.name).toBe('PttScreen');
});

test('a group that called can be talked to, or its caller left a message once they have gone', async () => {
  await openRoster();
  emit('receivedConversation', { userId: 'bokafor', groupId: 2, isStore: false });
  emit('isAudioPlaying', { playing: false });
  await press('Recent calls');
  expect(screen.getByText('Ben O. contacted Front End group')).toBeVisible();
  // The roster page stays mounted while hidden and can hold a button of the same name; only the
  // one on the visible page may be found.
  expect(screen.getAllByRole('button', { name: 'Talk: Front End' })).toHaveLength(1);

  emit('updatePresence', { userId: 'bokafor', status: 'offline' });
  expect(screen.getByRole('button', { name: 'Leave message: Ben Okafor' })).toBeVisible();
});

test('a hold ends at its release although a call came in meanwhile, and when the dialog is left', async () => {
  await openRoster();
  await press('Talk: Ben Okafor');
  const button = await screen.findByTestId('talkButton');

  fireEvent(button, 'pressIn');
  // The brackets are the list of calls, the arguments of one call, and its first argument, a list
  // of user ids. Comparing the whole list also rules out a second start.
  expect(fakeWalkieTalkie.callsOf('startConversation')).toEqual([[['bokafor']]]);
  emit('isAudioPlaying', { playing: true });
  // The release arrives while a call is playing. It still has to close the microphone, and the
  // button stays disabled until the playing ends.
  fireEvent(button, 'pressOut');
  expect(fakeWalkieTalkie.isMicrophoneOpen).toBe(false);
  expect(button).toBeDisabled();

  emit('isAudioPlaying', { playing: false });
  fireEvent(button, 'pressIn');
  expect(fakeWalkieTalkie.isMicrophoneOpen).toBe(true);
  // There is no `pressOut` here, so leaving the dialog alone must close the microphone and clear
  // the conversation.
  await act(async () => goBack());
  expect(fakeWalkieTalkie.isMicrophoneOpen).toBe(false);
  expect(ConversationSelectors.getCurrentConversation(state())).toBeNull();
});

test('a clock-out in mid-talk is told as one, not as a lost connection', async () => {
  await openRoster();
  await press('Talk: Ben Okafor');
  fireEvent(await screen.findByTestId('talkButton'), 'pressIn');
  await screen.findByText('Release to end');

  dispatch(ssoActionCreators.clockCheckSuccess({ clockStatus: '2' }));

  await screen.findByText(/^You are currently clocked out/);
  // Absence proves something only once the walkie-talkie has stopped; checked earlier, the wrong
  // text might simply not have appeared yet.
  await until(() => !fakeWalkieTalkie.running);
  expect(screen.queryByText(/^Not connected/)).toBeNull();
});

test('a colleague who has clocked in since the roster was read can be answered', async () => {
  // The first roster has Ben clocked out and is what `openRoster` reads. The second is served
  // afterwards, so the button can only be enabled if the talk relies on newer data than that first
  // reading.
  serveRoster(aColleague('bokafor', 'Ben Okafor', { punch: { clockStatus: '2' } }));
  await openRoster();
  serveRoster(aColleague('bokafor', 'Ben Okafor'));

  await press('Talk: Ben Okafor');

  expect(await screen.findByRole('button', { name: 'Hold to talk' })).toBeEnabled();
});

test('a switch that fails says so and stays as it was', async () => {
  await openRoster();
  fakeWalkieTalkie.failures.updatePresence = new Error('No');
  fireEvent.press(screen.getByRole('switch'));
  await press('Got It');

  await screen.findByText(/^Your walkie-talkie could not be turned off/);
  // Checked means on: the failed switch leaves the store's state, and with it the control,
  // unchanged.
  expect(screen.getByRole('switch')).toBeChecked();

  fakeWalkieTalkie.failures.updatePresence = undefined;
  fireEvent.press(screen.getByRole('switch'));
  await screen.findByText('Your walkie-talkie is off');
  // The test has not dismissed the toast of the switch that worked, so this failure also checks
  // that DndToast drops old news in favour of the error.
  fakeWalkieTalkie.failures.updatePresence = new Error('No');
  fireEvent.press(screen.getByRole('switch'));
  await screen.findByText(/^Your walkie-talkie could not be turned on/);
});

test('the last group cannot be left, and a failed join is said', async () => {
  await openRoster();
  await press(/^Front End/);
  await press('Leave group');
  await screen.findByText('You must be in at least one group.');
  // The rule is applied before anything is sent, so the server must not have seen a request.
  expect(fakeServer.requests({ operation: 'leaveActiveGroup' })).toEqual([]);
  act(goBack);

  refuse('setActiveGroup');
  await press('Show all groups');
  await press('Join: Stocking');
  await screen.findByText('Error joining Stocking group');
  expect(screen.getByRole('button', { name: 'Join: Stocking' })).toBeVisible();
});

test('of two groups that are joined at once, one can fail', async () => {
  answer('getAllGroups', [...GROUPS, { groupId: 4, groupName: 'GM', sortOrder: 3 }]);
  await openRoster();
  // Each request leaves its `resolve` here, which lets the test choose when each one is answered.
  // Two entries mean that both joins are under way; the first then succeeds, and the second gets a
  // regular answer whose `success` is false.
  const finish: ((answer: unknown) => void)[] = [];
  fakeServer.answer({ operation: 'setActiveGroup' }, () => new Promise(resolve => finish.push(resolve)));
  await press('Show all groups');
  await press('Join: Stocking');
  await press('Join: GM');
  await until(() => finish.length === 2);

  finish[0]?.(enveloped('setActiveGroup'));
  await screen.findByRole('button', { name: 'Talk: Stocking' });
  finish[1]?.({ data: { setActiveGroup: { success: false } } });

  await screen.findByText('Error joining GM group');
});

test.each([
  ['setActiveGroup', 'Join: Stocking', 'Error joining Stocking group'],
  ['leaveActiveGroup', 'Leave group', 'Error leaving Front End group'],
])('when %s fails after the person has gone on, a notice tells it', async (operation, button, text) => {
  // Membership in groups 2 and 4 makes leaving Front End possible. With group 2 alone the request
  // would not be sent, as the test of the last group shows.
  answer('getPresenceByUserInStore', [{ imPresence: 'Online', groups: [2, 4] }]);
  answer('getAllGroups', [...GROUPS, { groupId: 4, groupName: 'GM', sortOrder: 3 }]);
  await openRoster();
  refuse(operation);
  await press(button === 'Leave group' ? /^Front End/ : 'Show all groups');
  await press(button);
  // The refusal is there before them.
  await until(() => fakeServer.requests({ operation }).length);
  act(() => (button === 'Leave group' ? goBack() : navigate('PTTDndConfirmation')));

  expect(within(await screen.findByTestId('unsentNotice')).getByText(`Your groups: ${text}`)).toBeVisible();
});

// A row holds a name, the way to the Join button, the way out and the way back. The roster is
// covered by another screen and uncovered again; from the search, going back already ends on the
// roster, so the last step does nothing.
test.each([
  ['the roster', () => press('Show all groups'), () => navigate('PTTDndConfirmation'), goBack],
  [
    'the search',
    async () => {
      act(() => navigate('PttSearchScreen'));
      dispatch(FilterActions.setSearchText('Stock'));
    },
    goBack,
    () => undefined,
  ],
])(
  'whoever leaves %s before a join is answered hears on the roster that it worked',
  async (_, find, leave, comeBack) => {
    // Does nothing until the server's function has run and put its `resolve` here. The test
    // therefore waits for the request before it calls `finish`; an earlier call would be lost.
    let finish = (_answer: unknown) => {};
    fakeServer.answer({ operation: 'setActiveGroup' }, () => new Promise(resolve => (finish = resolve)));
    await openRoster();
    await find();
    await press('Join: Stocking');
    await until(() => fakeServer.requests({ operation: 'setActiveGroup' }).length);
    act(leave);
    await act(async () => finish(enveloped('setActiveGroup')));
    act(comeBack);

    expect(await screen.findByText('Joined the Stocking group')).toBeOnTheScreen();
  },
);

test('when the walkie-talkie could not be switched after the person has gone on, a notice tells it', async () => {
  // With the warning marked as displayed, the switch acts at once instead of asking for
  // confirmation first.
  fakeDevice.storage.set('pttDndActivationWarningHasBeenDisplayed', 'saved');
  await openRoster();
  fakeWalkieTalkie.failures.updatePresence = new Error('No');
  fireEvent.press(await screen.findByRole('switch'));
  act(() => navigate('PTTDndConfirmation'));

  const notice = within(await screen.findByTestId('unsentNotice'));
  expect(notice.getByText(/^Your walkie-talkie status: .* could not be turned off/)).toBeVisible();
});

test('a toast runs out only where it is seen', async () => {
  const runOut = jest.fn();
  await renderWalkie({}, () => <Toast text="Done" duration={300} onDismiss={runOut} />);
  act(() => navigate('PTTDndConfirmation'));
  // The toast lasts 300 ms and the wait 400 ms, so a timer that kept running beneath the covering
  // screen would have called `runOut` by now.
  await act(() => new Promise(resolve => setTimeout(resolve, 400)));
  expect(runOut).not.toHaveBeenCalled();

  act(goBack);
  await until(() => runOut.mock.calls.length);
});

test('whoever is asked about one group joins it, or not', async () => {
  const joined = jest.fn();
  const hidden = jest.fn();
  const [, , stocking] = GROUPS as [PttGroup, PttGroup, PttGroup];
  const Question = () => (
    <JoinGroupDialog
      visible
      confirmJoinGroup={stocking}
      postPttHomeGroup={joined}
      notifyDialogHidden={hidden}
    />
  );
  await renderWalkie({}, Question);
  await screen.findByText('Join the Stocking group?');

  await press('Cancel');
  expect(joined).not.toHaveBeenCalled();
  await press('Join');
  expect(joined.mock.calls).toEqual([[[stocking]]]);
  // `visible` is fixed, so the dialog stays and can be answered twice. Cancel and Join each report
  // it hidden, which makes 2, while only Join passes the group on, as a list of one.
  expect(hidden).toHaveBeenCalledTimes(2);
});

describe("the assistant's card", () => {
  const [, frontEnd, stocking] = GROUPS as [PttGroup, PttGroup, PttGroup];

  // The card is mounted by pressing Ask, after its code is loaded and the line is up, so
  // `autoOpen` does not act before a talk is possible. The pattern ignores case because React
  // Native's Button capitalises its title on Android.
  async function answerWith(props: ConverseTalkCardProps) {
    function Chat() {
      const [asked, setAsked] = useState(false);
      if (!asked) return <Button title="Ask" onPress={() => setAsked(true)} />;
      return <Components.ConverseTalkCard autoOpen {...props} />;
    }
    await Components.ConverseTalkCard.load();
    const app = await renderWalkie({}, Chat);
    await untilOnAir();
    await press(/^ask$/i);
    return app;
  }

  test('opens the talk with a colleague, once', async () => {
    const { currentRoute } = await answerWith({ associate: { userId: 'CDIAZ.s00100' } });
    await screen.findByText('Hold to talk');
    act(goBack);
    // The presence event changes the colleague under a card that is still mounted. The route must
    // stay `myTeam`: having opened once, the card must not open the talk again.
    emit('updatePresence', { userId: 'cdiaz', status: 'online' });
    expect(currentRoute()?.name).toBe('myTeam');
    expect(screen.getByRole('button', { name: 'Talk: Cruz Diaz' })).toBeVisible();
  });

  test('joins a group for the talk without telling the server', async () => {
    await answerWith({ group: stocking });
    await screen.findByText('View all group members');
    // Only the last call is compared, since joins from the set-up may stand before it.
    expect(fakeWalkieTalkie.callsOf('joinGroup').at(-1)).toEqual([
      { groupsToSubscribe: [3], joiningNewGroups: false },
    ]);
    expect(fakeServer.requests({ operation: 'setActiveGroup' })).toEqual([]);
  });

  test('leaves a group', async () => {
    await answerWith({ group: frontEnd, isLeaveGroup: true });
    await until(() => fakeWalkieTalkie.callsOf('leaveGroup').length);
  });

  test('tells when a group could not be left', async () => {
    // Set before the render, because `autoOpen` leaves the group without a further press.
    refuse('leaveActiveGroup');
    await answerWith({ group: frontEnd, isLeaveGroup: true });
    const notice = within(await screen.findByTestId('unsentNotice'));
    expect(notice.getByText('Your groups: Error leaving Front End group')).toBeVisible();
  });
});
