/*
 * Runs the whole mini app against a fake server, push source and device, and checks what a user
 * sees, what is sent and what stays in storage. A test sets the server's answers, opens the inbox
 * inside a tab with an unread badge, then acts through presses, pushes, navigation or sign-ins. A
 * later answer for the same request replaces the earlier one, so the order of answers and actions
 * matters in each test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ssoActions } from '@velmora/global-store';
import { aUser, fakeDevice, fakePush, fakeServer } from '@velmora/platform/testing';
import { navigateByName } from '@velmora/shared-navigation';
import { renderMiniApp, type Situation, signInAs } from '@velmora/ui-components/testing';
import { Text } from 'react-native';
import { InboxMiniApp, useBadgesCount } from '..';

/**
 * Matches the list with or without a query, but not the address of the count, where "messages" is
 * followed by a slash.
 */
const LIST = { method: 'GET', url: /messages(\?|$)/ };
const UPDATE = { method: 'PUT', url: '/messages' };
const DAY = 86_400_000;

/**
 * The fields come last and so replace the defaults, as when a test passes alertId 12. The age is
 * taken from the clock at the call, which keeps the age limits meaningful on any day.
 */
const aMessage = (alertTitle: string, { daysAgo = 0, ...fields }: Record<string, unknown> = {}) => ({
  component: 'DefaultNotificationTile',
  metaData: {
    alertId: `id-${alertTitle}`,
    alertTitle,
    createTs: new Date(Date.now() - Number(daysAgo) * DAY).toISOString(),
    ...fields,
  },
});
const timeSheetEdit = { customPayload: { category: 'timesheetedit' } };

/**
 * Answers as a service with one source, pelko. Called without messages, it gives a complete but
 * empty list.
 */
const serve = (...messages: object[]) => fakeServer.answer(LIST, { pelko: { status: 200, messages } });
/**
 * Collects the ids of all update requests so far, failed ones included. Ids keep their type and
 * repeats stay, so a retry shows up twice.
 */
const markedRead = () =>
  fakeServer
    .requests(UPDATE)
    .flatMap(({ body }) => (body as { messageId: unknown }[]).map(one => one.messageId));
const goTo = (route: string) => act(async () => navigateByName(route));

const Elsewhere = () => null;

/**
 * The badge stands outside the mini app, so the tests can compare its number with what the list
 * shows.
 */
function Tab() {
  const [count] = useBadgesCount(0);
  return (
    <>
      <Text>{`${count} unread`}</Text>
      <InboxMiniApp />
    </>
  );
}

/**
 * Lets updates succeed by default. A test that wants them to fail must say so after this call, or
 * the answer set here replaces it.
 */
async function open(situation: Situation = {}) {
  fakeServer.answer(UPDATE, {});
  await InboxMiniApp.load();
  return renderMiniApp(Tab, { ...situation, name: 'inbox', routes: { elsewhere: Elsewhere } });
}

// The time clock polls for as long as somebody is signed in, and would keep the test run alive.
afterEach(async () => {
  await act(async () => signInAs(null));
});

// Without limits set, a message of 10 days stays and one of 22 goes, while a time-sheet edit of
// 100 days stays. A limit of 7 drops the one of 10 days, and a limit of 0 for edits does not drop
// the old edit. The list runs from new to old, whatever the order of the answer.
test.each([
  [{}, ['New', 'Ten days', 'Old edit']],
  [{ localCacheInterval: 7, timeSheetEditCacheInterval: 0 }, ['New', 'Old edit']],
])('with the limits %j the list is %j', async (inbox, titles) => {
  serve(
    aMessage('Old edit', { daysAgo: 100, ...timeSheetEdit }),
    aMessage('Old', { daysAgo: 22 }),
    aMessage('New'),
    aMessage('Ten days', { daysAgo: 10 }),
  );

  await open({ config: { inbox } });

  const shown = await screen.findAllByTestId('inbox-notification-title');
  expect(shown.map(title => title.props.children)).toEqual(titles);
});

test('a tile is found in any letter case, and a kind without one takes no row', async () => {
  serve(
    { ...aMessage('Time off approved'), component: 'TORWIDGET' },
    { ...aMessage('Unknown'), component: 'new' },
  );
  const { openedElsewhere } = await open();

  const tile = await screen.findByText('Time off approved');
  // Two messages came, but the kind "new" has no tile, and an empty row would still take its
  // minimum height.
  expect(screen.getAllByTestId('inboxRow')).toHaveLength(1);
  await act(async () => fireEvent.press(tile));

  await waitFor(() => expect(markedRead()).toEqual(['id-Time off approved']));
  expect(openedElsewhere).toEqual([expect.objectContaining({ name: 'torInbox' })]);
});

test('leaving marks all read but time-sheet edits, which keep the badge up', async () => {
  fakeServer.answer('/count', { count: 3 });
  serve(aMessage('One'), aMessage('Two'), aMessage('Edit', timeSheetEdit));
  await open();
  await screen.findByText('Edit');
  await screen.findByText('3 unread');

  await goTo('elsewhere');

  // The badge belongs to the tab just left, which is hidden by now and which the query would
  // otherwise skip. Of 3 unread, One and Two are marked and the edit remains.
  await screen.findByText('1 unread', { includeHiddenElements: true });
  expect(markedRead().sort()).toEqual(['id-One', 'id-Two']);
});

test('the badge counts nothing that the inbox does not list', async () => {
  fakeServer.answer('/count', { count: 3 });
  serve(aMessage('One'), aMessage('Too old', { ...timeSheetEdit, daysAgo: 200 }), {
    ...aMessage('Unknown', timeSheetEdit),
    component: 'new',
  });
  await open();
  await screen.findByText('3 unread');

  // Reading the only listed message takes the badge from 3 to 0, not to 2: the old edit and the
  // unknown kind are not counted.
  await act(async () => fireEvent.press(await screen.findByText('One')));

  await screen.findByText('0 unread');
});

test('a message with a numeric id is marked read, but only once the service has taken the mark', async () => {
  serve(aMessage('Numbered', { alertId: 12 }));
  await open();
  // Has to follow open, which sets updates to succeed.
  fakeServer.fail(UPDATE);
  const press = async () => {
    const tile = await screen.findByText('Numbered');
    await act(async () => fireEvent.press(tile));
  };

  await press();
  expect(screen.getByLabelText('Unread')).toBeOnTheScreen();
  fakeServer.answer(UPDATE, {});
  await press();

  await waitFor(() => expect(screen.queryByLabelText('Unread')).toBeNull());
  // Both attempts were sent, and each carries the number 12, although the tile works with the
  // string "12".
  expect(markedRead()).toEqual([12, 12]);
});

test('a message that is read while a list is on its way stays read', async () => {
  serve(aMessage('One'));
  await open();
  await screen.findByText('One');
  // Keeps the resolver of the pending answer, so the test decides when the list arrives. Until a
  // request comes in, calling it does nothing.
  let answerLate = (_: unknown) => {};
  fakeServer.answer(LIST, () => new Promise(resolve => (answerLate = resolve)));
  await act(async () => fakePush.deliver('onForegroundNotification', { title: 'Two' }));

  await act(async () => fireEvent.press(screen.getByText('One')));
  await waitFor(() => expect(screen.queryByLabelText('Unread')).toBeNull());
  // The late answer still has One as unread, as the service saw it before the tap. Two comes as
  // read, so an "Unread" label could only belong to One.
  const messages = [aMessage('One'), aMessage('Two', { readInd: true })];
  await act(async () => answerLate({ pelko: { status: 200, messages } }));

  await screen.findByText('Two');
  expect(screen.queryByLabelText('Unread')).toBeNull();
});

test('the cached list stays under a warning when the service fails, and only newer messages are asked for', async () => {
  const kept = aMessage('Kept', { daysAgo: 1 });
  serve(kept);
  await open();
  await screen.findByText('Kept');

  // A page of HTML in place of the list, as a network's login page would send, has to count as a
  // failure.
  fakeServer.answer(LIST, '<html>Accept our terms</html>');
  await act(async () => fakePush.deliver('onForegroundNotification', { title: 'Fresh' }));
  await screen.findByText('Could not load new schedule updates');
  serve(aMessage('Fresh'));
  fireEvent.press(screen.getByText('Try again'));

  await screen.findByText('Fresh');
  expect(screen.getByText('Kept')).toBeOnTheScreen();
  const request = fakeServer.requests(LIST).at(-1);
  // The service takes the time in UTC without a zone mark, so the final Z of the newest cached
  // message is cut off before the comparison.
  expect(request?.url).toContain(`from_time=${encodeURIComponent(kept.metaData.createTs.slice(0, -1))}`);
  expect(request?.headers['x-userid']).toBe('areyes');
});

test('the cache outlives a sign-out for its owner, and for nobody else', async () => {
  serve(aMessage('Private'));
  await open();
  await screen.findByText('Private');
  // From here on no list can be loaded, so whatever is shown must come from the cache.
  fakeServer.fail(LIST);

  await act(async () => signInAs(aUser()));
  await screen.findByText('Could not load new schedule updates');
  expect(screen.getByText('Private')).toBeOnTheScreen();

  await act(async () => signInAs(aUser({ userId: 'next', qin: '2' })));
  await screen.findByText('Could not load new schedule updates');
  expect(screen.queryByText('Private')).toBeNull();
  // The next person's list failed too, so nothing was written after the first person's entry was
  // removed.
  expect(fakeDevice.storage.get('inboxMiniApp')).toBeUndefined();
  // A change of user is not taken for leaving the inbox: nothing was marked for either of them.
  expect(markedRead()).toEqual([]);
});

test('the cache goes when the next person signs in, even if they never open the inbox', async () => {
  serve(aMessage('Private'));
  await open();
  await screen.findByText('Private');
  await goTo('elsewhere');
  // Waits for the marks that leaving sends, so they are out before the next person signs in.
  await waitFor(() => expect(markedRead()).toHaveLength(1));

  await act(async () => signInAs(aUser({ userId: 'next', qin: '2' })));

  await waitFor(() => expect(fakeDevice.storage.get('inboxMiniApp')).toBeUndefined());
});

test.each(['at the sign-in', 'later'])(
  'on a device that is full %s, a tap marks the message and keeps the list',
  async since => {
    // Without space from the start even the empty list cannot be stored. In the other case that
    // write succeeds and only later ones fail.
    if (since === 'at the sign-in') fakeDevice.storageSpace = 0;
    serve();
    await open();
    await screen.findByText('You are all caught up!');
    fakeDevice.storageSpace = 0;
    serve(aMessage('One'), aMessage('Two'));
    await act(async () => fakePush.deliver('onForegroundNotification', { title: 'Two' }));

    fireEvent.press(await screen.findByText('One'));

    // One of two messages is read now. Both rows are still there, so the list cannot depend on a
    // write that went through.
    await waitFor(() => expect(screen.getAllByLabelText('Unread')).toHaveLength(1));
    expect(screen.getAllByTestId('inboxRow')).toHaveLength(2);
    await screen.findByText('1 unread');
  },
);

test('a list that comes after its owner has left is neither shown nor kept', async () => {
  let answerLate = (_: unknown) => {};
  fakeServer.answer(LIST, () => new Promise(resolve => (answerLate = resolve)));
  await open();
  // The first request must be out before the answer changes, or it would get the empty list meant
  // for the next person.
  await waitFor(() => expect(fakeServer.requests(LIST)).toHaveLength(1));

  serve();
  await act(async () => signInAs(aUser({ userId: 'next', qin: '2' })));
  await act(async () => answerLate({ pelko: { status: 200, messages: [aMessage('Private')] } }));

  expect(await screen.findByText('You are all caught up!')).toBeOnTheScreen();
  // The stored entry is the next person's empty list. Had the late answer been kept, it would hold
  // "Private".
  expect(fakeDevice.storage.get('inboxMiniApp')).toBe('{}');
});

test('support reads an associate’s inbox without leaving a mark', async () => {
  serve(aMessage('Own', { readInd: true }));
  await open();
  await screen.findByText('Own');
  // Own was already read, so this entry has no reason to change for its owner during the rest of
  // the test.
  const ownCache = fakeDevice.storage.get('inboxMiniApp');

  serve(aMessage('Theirs'));
  await act(async () => void ssoActions.startImpersonation(aUser({ userId: 'viewed', qin: '2' })));
  fireEvent.press(await screen.findByText('Theirs'));
  expect(screen.queryByText('Own')).toBeNull();
  await goTo('elsewhere');

  // Neither the tap nor leaving the screen sent a mark while the inbox was only being viewed.
  expect(markedRead()).toEqual([]);
  expect(fakeDevice.storage.get('inboxMiniApp')).toBe(ownCache);
});

test.each([
  ['denied', []],
  ['blocked', ['app-settings:']],
] as const)('notifications that are %s can be turned on from the banner', async (permission, openedUrls) => {
  // "denied" can still be asked for within the app, so no address is opened. "blocked" leaves only
  // the system settings.
  fakeDevice.notificationPermission = permission;
  serve();
  await open();

  const link = await screen.findByText('Update device settings');
  await act(async () => fireEvent.press(link));
  expect(fakeDevice.openedUrls).toEqual(openedUrls);
  fakeDevice.notificationPermission = 'granted';
  // Coming back to the foreground repeats the permission check, which finds the new value and
  // removes the banner.
  await act(async () => fakeDevice.moveTo('background'));
  await act(async () => fakeDevice.moveTo('active'));

  expect(screen.queryByText('Update device settings')).toBeNull();
});

test('a push that is kept out of the list neither raises the badge nor leads here', async () => {
  fakeServer.answer('/count', { count: 3 });
  const { currentRoute } = await open();
  await screen.findByText('3 unread');
  await goTo('elsewhere');
  // Sends the push both ways, as one that arrives in the open app and as one from the background.
  const deliver = (customData = {}) =>
    act(async () => {
      fakePush.deliver('onForegroundNotification', { title: 'Hello', customData });
      fakePush.deliver('onBackgroundNotification', { title: 'Hello', customData });
    });

  await deliver({ excludeFromMessagesList: 'true' });
  expect(currentRoute()?.name).toBe('elsewhere');
  await deliver();

  expect(currentRoute()?.name).toBe('InboxHome');
  // The excluded pair added nothing and the plain pair one in all, so 3 becomes 4.
  expect(screen.getByText('4 unread')).toBeOnTheScreen();
});
