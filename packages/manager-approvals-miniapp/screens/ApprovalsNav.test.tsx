/*
 * Drives the whole mini app against a fake server, from the first screen through the departments
 * and the list to the review, and checks what is sent and what the manager is told. Helpers open
 * the list, make choices and submit; answerBatch then settles the batch that is waiting, so a test
 * decides what happens between two batches. A changed answer for '?department=5' has to be in
 * place before the step that loads the list again. The clock is faked, so wait moves it on without
 * a real delay.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { env } from '@velmora/env';
import { HttpClient } from '@velmora/platform/http';
import { aUser, fakeServer } from '@velmora/platform/testing';
import { navContainerProps, navigateByName } from '@velmora/shared-navigation';
import { playNetwork, renderMiniApp, signInAs } from '@velmora/ui-components/testing';
import { ApprovalsMiniApp } from '..';
import type { ApprovalRecord } from '../state/records';
import { NetworkSelectors } from '../state/selectors';

/**
 * An empty screen outside the mini app, for tests in which the manager leaves it.
 */
const Elsewhere = () => null;
const manager = aUser({ userId: 'grace', employeeType: 'S' });

/**
 * All requests share their numbers and differ in id and title, so a test can tell them apart by
 * the letter. 'No Action' means that nothing has been chosen yet.
 */
const aRequest = (id: string): ApprovalRecord => ({
  id,
  gtin: 987,
  country: 'US',
  store: 100,
  department: 5,
  subWorkType: 'MANUAL_ORDER',
  metadata: {
    information: [{ key: 'itemDescription', value: `Item ${id}` }],
    userInputOptions: { primaryActions: { actions: ['Approve', 'Deny'] } },
    managerApprovalResult: 'No Action',
  },
});

/**
 * The index picks among equal texts, in list order: 'Approve' with index 1 belongs to the second
 * request. An index beyond the last match presses nothing.
 */
const press = async (text: string, index = 0) => {
  const found = (await screen.findAllByText(text))[index];
  await act(async () => found && fireEvent.press(found));
};
const submit = async () => {
  await act(async () => fireEvent.press(screen.getByTestId('ma-review-approvals-btn')));
  await press('Submit');
};
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const goBack = () => act(async () => navContainerProps.ref.goBack());
/**
 * One entry for each call to the service, so the length of the result is the number of batches
 * that went out.
 */
const batches = () => fakeServer.requests('/complete').map(({ body }) => body as { id: string }[]);

/** The service answers a batch only when the test lets it. */
let answerBatch = (_failure?: number | 'timeout') => act(async () => {});

/**
 * The list's answer is set before the app is drawn. The two presses then walk through the real
 * screens, so the route below the list is there for goBack.
 */
async function openRequests(ids: string[]) {
  fakeServer.answer('?department=5', ids.map(aRequest));
  const app = await renderMiniApp(ApprovalsMiniApp, { user: manager, routes: { Elsewhere } });
  await press('Review');
  await press('D5 Meat And Seafood');
  return app;
}

/**
 * Each letter is one request: 'abcd' makes a batch of a, b and c and leaves d for a second. On
 * return the first batch is still waiting for answerBatch.
 */
async function approveAll(ids: string) {
  const app = await openRequests([...ids]);
  for (const index of [...ids].keys()) await press('Approve', index);
  await submit();
  return app;
}

beforeEach(() => {
  jest.useFakeTimers();
  // This lookup fails in all the tests, so the flows below have to work without its answer.
  fakeServer.fail('/jobcode/');
  fakeServer.answer('/summaryForTypes', [{ workType: 'MANUAL_ORDER', totalCount: 7, lateCount: 0 }]);
  // The name is in lower case with spaces around it; the app shows it as 'D5 Meat And Seafood',
  // the text that openRequests presses.
  fakeServer.answer('/summaryForDepartments', {
    totalCount: 7,
    departmentSummaries: [
      { department: 5, departmentName: ' meat and seafood ', totalManagerApprovalsCount: 7 },
    ],
  });
  fakeServer.answer(
    '/complete',
    ({ body }) =>
      new Promise(resolve => {
        // Each new batch replaces answerBatch, so a call settles the latest one. Without a failure
        // the service echoes the body, which reports all of the batch as done.
        answerBatch = failure => act(async () => resolve(failure ? fakeServer.reply(failure) : body));
      }),
  );
});
afterEach(() => jest.useRealTimers());

test('only what is chosen goes out, three at a time and one batch after another', async () => {
  const { currentRoute } = await openRequests([...'abcdef']);
  // The second press on index 1 takes the choice for b back, d is never touched, and the Deny
  // below replaces the Approve for c. That leaves a, c, e and f.
  for (const index of [0, 1, 1, 2, 4, 5]) await press('Approve', index);
  await press('Deny', 2);
  await submit();
  // The second batch must not go out before the first has been answered.
  expect(batches()).toHaveLength(1);

  await answerBatch();
  // Progress goes by batches, not requests: one of two is 50%, though three of four requests are
  // done.
  expect(screen.getByText('50%')).toBeVisible();
  expect(screen.queryByText('Approval Submitted!')).toBeNull();
  await answerBatch();

  const sent = (id: string, action = 'APPROVE') => ({
    id,
    action,
    gtin: 987,
    country: 'US',
    site: 100,
    department: 5,
    approvedBy: 'grace',
  });
  expect(batches()).toEqual([[sent('a'), sent('c', 'DENY'), sent('e')], [sent('f')]]);
  expect(screen.getByText('Approval Submitted!')).toBeVisible();
  expect(currentRoute()?.name).toBe('typeSummary');
});

// A success takes the manager from the review to the first screen. One that still shows must not
// do the same to a review opened after it.
test('a review that is opened while the last success still shows waits for its own submit', async () => {
  const { currentRoute } = await approveAll('a');
  await answerBatch();
  await press('Review');
  await press('D5 Meat And Seafood');
  await press('Deny');
  await act(async () => fireEvent.press(screen.getByTestId('ma-review-approvals-btn')));

  expect(currentRoute()?.name).toBe('reviewApprovals');
});

// Seven requests make the batches abc, def and g. The failure of def stops the run before g, so
// the list has to hold d to g with their choices.
test('after a later batch has failed, what is left keeps its choices and is sent from the list', async () => {
  const { currentRoute } = await approveAll('abcdefg');
  await answerBatch();
  fakeServer.answer('?department=5', [...'defg'].map(aRequest));
  await answerBatch(500);

  expect(screen.getByText(/^Not all were saved/)).toBeVisible();
  expect(currentRoute()?.name).toBe('approvals');
  expect(batches()).toHaveLength(2);

  // No choice is made again here; the four that are left go out as def and g.
  await submit();
  await answerBatch();
  await answerBatch();
  expect(batches().slice(2).flat()).toMatchObject([...'defg'].map(id => ({ id, action: 'APPROVE' })));
  expect(screen.getByText('Approval Submitted!')).toBeVisible();
});

// After the 409 the list is loaded again and no longer holds a, so a counts as settled. The run
// goes on with d, while b and c keep their choices for the next submit.
test('a request that a colleague has decided meanwhile holds up no other', async () => {
  await approveAll('abcd');
  fakeServer.answer('?department=5', [...'bc'].map(aRequest));
  await answerBatch(409);
  expect(batches()[1]).toMatchObject([{ id: 'd' }]);
  await answerBatch();

  expect(screen.queryByText('Approval Submitted!')).toBeNull();
  await submit();
  expect(batches()[2]).toMatchObject([{ id: 'b' }, { id: 'c' }]);
});

// Away from the mini app a general message would not say which request is meant, so the notice
// carries the item's title. Once it has been told there, it must not appear again on the way back.
test('what fails after the manager has gone on is told by its name', async () => {
  await approveAll('abcd');
  act(() => navigateByName('Elsewhere'));
  await answerBatch();
  await answerBatch(500);

  expect(screen.getByTestId('unsentNotice')).toHaveTextContent(/^Your approvals: .*again: Item dGot it$/);
  await goBack();
  expect(screen.queryByText(/^Not all were saved|Submitted/)).toBeNull();
});

// Here the manager is still inside the mini app, so the list's own message is enough. The two
// seconds give a second notice time to appear, and d must still have its choice, or the button
// would be disabled.
test('a submit that fails after the manager has gone back to the list is told there, once', async () => {
  await approveAll('abcd');
  await answerBatch();
  await goBack();
  fakeServer.answer('?department=5', [aRequest('d')]);
  await answerBatch(500);
  await wait(2000);

  expect(screen.getByText(/^Not all were saved/)).toBeVisible();
  expect(screen.queryByTestId('unsentNotice')).toBeNull();
  expect(screen.getByTestId('ma-review-approvals-btn')).toBeEnabled();
});

// A timeout leaves open whether a, b and c were saved, so the list decides. If just d is left, all
// three were saved and d goes out; if all four are left, none was; if c and d are left, the batch
// was saved in part. If the list fails too, nothing can be said for certain.
test.each([
  ['is saved, the next one goes out', [...'d'].map(aRequest), 2, 'Approval Submitted!'],
  ['is not saved, it can be sent again', [...'abcd'].map(aRequest), 1, 'Error updating Manager Approvals'],
  ['is saved in part, the rest is left', [...'cd'].map(aRequest), 1, /^Not all were saved/],
  ['cannot be looked up, that is said', fakeServer.reply(503), 1, /^It is not known whether all were saved/],
])('when only the answer to a batch was lost and it %s', async (_, list, sent, message) => {
  await approveAll('abcd');
  fakeServer.answer('?department=5', list);
  await answerBatch('timeout');
  expect(batches()).toHaveLength(sent);
  if (sent === 2) await answerBatch();

  expect(screen.getByText(message)).toBeVisible();
});

// Unlike a lost answer, a request that was never sent leaves no doubt: the error says so, and the
// review stays open for another try.
test.each([
  ['offline', () => playNetwork({ isConnected: false }), () => playNetwork()],
  ['while the data saver is on', HttpClient.cancelRequests, HttpClient.resumeRequests],
])(
  'what never left the device, %s, is not saved, and can be sent again from the review',
  async (_, cut, mend) => {
    const { currentRoute } = await openRequests(['a']);
    await press('Approve');
    act(cut);
    fakeServer.fail('', 'unreachable');
    await submit();
    act(mend);

    expect(screen.getByText('Error updating Manager Approvals')).toBeVisible();
    expect(currentRoute()?.name).toBe('reviewApprovals');
  },
);

// Nothing was saved, so the review is still open and Submit can be pressed there directly. The
// second batch must equal the first, with no choice lost.
test('after the first batch has failed, the same choices can be sent again', async () => {
  await approveAll('ab');
  await answerBatch(500);
  await wait(3500);
  await press('Submit');
  await answerBatch();

  expect(batches()[1]).toEqual(batches()[0]);
  expect(screen.getByText('Approval Submitted!')).toBeVisible();
});

// The text '0' is truthy in JavaScript, so a count must become a number before it can be read as
// none.
test('no requests are none, also where the service writes its counts as texts', async () => {
  fakeServer.answer('/summaryForTypes', [{ workType: 'MANUAL_ORDER', totalCount: '0', lateCount: '0' }]);
  await renderMiniApp(ApprovalsMiniApp, { user: manager });

  expect(await screen.findByText('You are all caught up!')).toBeVisible();
});

// Returning from the review loads the list again, first with a failure and then through Refresh.
// The choice for c is dropped because its information is no longer what the manager saw when
// choosing.
test('choices outlast a reload, also a failed one, unless their request has changed', async () => {
  await openRequests([...'abc']);
  await press('Approve', 0);
  await press('Deny', 1);
  await press('Approve', 2);
  await press('Review approvals');

  fakeServer.fail('?department=5');
  await goBack();
  const changed = aRequest('c');
  fakeServer.answer('?department=5', [
    aRequest('a'),
    aRequest('b'),
    { ...changed, metadata: { ...changed.metadata, information: [{ key: 'quantity', value: 900 }] } },
  ]);
  await press('Refresh');
  await submit();

  expect(batches()).toMatchObject([
    [
      { id: 'a', action: 'APPROVE' },
      { id: 'b', action: 'DENY' },
    ],
  ]);
});

// Leaving for the departments removes the list screen, and opening it anew clears the choices.
// Returning from the review, as in the test above, does neither.
test('a list that is left and opened again starts without choices', async () => {
  await openRequests(['a']);
  await press('Approve');

  await goBack();
  await press('D5 Meat And Seafood');

  expect(screen.getByTestId('ma-review-approvals-btn')).toBeDisabled();
});

// While the batch is out, its requests must not be offered, or the manager could decide them
// twice. The empty answer is set before the batch is settled, since the list is loaded after it.
test('a manager who goes back during a submit is not offered the same requests again', async () => {
  await approveAll('ab');

  await goBack();
  expect(screen.queryByText('Approve')).toBeNull();
  fakeServer.answer('?department=5', []);
  await answerBatch();

  expect(screen.getByText('You are all caught up!')).toBeVisible();
});

// The batch that is already out gets its answer, but d must not follow under another person's
// session, and no message of the run may reach that person.
test('a change of user ends the run, and the next person meets nothing of it', async () => {
  await approveAll('abcd');
  await act(async () => signInAs(null));
  await act(async () => signInAs(aUser({ userId: 'hourly', qin: '2', employeeType: 'H' })));
  await answerBatch();

  expect(batches()).toHaveLength(1);
  expect(screen.getByText('Your role is not authorized to use this application')).toBeVisible();
  expect(screen.queryByText(/Processing|Error updating|Submitted/)).toBeNull();
});

// Signing in brings no change of network, so the address must be there for the next person without
// one.
test("the state holds the service's address on the present network, also for the next person", async () => {
  const { store } = await renderMiniApp(ApprovalsMiniApp, { user: manager, networkType: 'Internal' });
  const url = () => NetworkSelectors.getManagerApprovalsOrchUrl(store.getState());
  const inside = `${env.internalBffUrl}/api-proxy/service/manager/approvals-orchestrator/v1`;
  expect(url()).toBe(inside);

  await act(async () => signInAs(aUser({ userId: 'next', qin: '2' })));
  expect(url()).toBe(inside);

  act(() => playNetwork({ networkType: 'External' }));
  expect(url()).toBe(inside.replace(env.internalBffUrl, env.externalBffUrl));
});

// The hyphen decides: 987 loses its last digit and becomes 98, while an id without one leaves it
// whole.
test.each([
  ['with-hyphen', 98],
  ['without', 987],
])('the request "%s" opens item information for %s', async (id, upc) => {
  const { openedElsewhere } = await openRequests([id]);
  await press('View item info');

  expect(openedElsewhere).toMatchObject([
    { name: 'itemInfo', params: { screen: 'item_info_information', params: { upc } } },
  ]);
});
