/*
 * Feeds hand-made answers to mergeInboxResponse and checks which messages would then be listed,
 * written as component and id. The cache often comes from an earlier merge, so that its ids are
 * those the code itself gives. Swaps are dated back from the present, because the merge compares
 * them with the clock.
 */
import { mergeInboxResponse } from './mergeInboxResponse';
import {
  type InboxCache,
  type InboxMessage,
  isListed,
  type MetaData,
  messagesIn,
  withFields,
} from './messages';

const HOUR = 3_600_000;

const aMessage = (alertId: string | number, fields: Partial<MetaData> = {}): InboxMessage => ({
  component: 'DefaultNotificationTile',
  metaData: { alertId, createTs: '2027-03-02T12:00:00Z', alertTitle: 'Hello', ...fields },
});

/**
 * Sent with the id 12, it is cached as "12_77", the shift's id being added. The component is
 * always that of a request; the merge changes it for an accepted swap.
 */
function aSwap(swappeeStatusCode?: string, hoursAgo = 0, shiftId: string | number = 77) {
  const lastUpdatedTimestamp = new Date(Date.now() - hoursAgo * HOUR).toISOString();
  const customPayload = { swappeeStatusCode, lastUpdatedTimestamp, lostShift: { shiftId } };
  return { ...aMessage(12, { customPayload }), component: 'ssrPending' };
}

const sent = (...messages: unknown[]) => ({ status: 200, messages });
const merge = (cache: InboxCache, answer: Record<string, unknown>, onFailed = () => {}) =>
  mergeInboxResponse(cache, answer, onFailed);
const listed = (cache: InboxCache) =>
  messagesIn(cache)
    .filter(isListed)
    .map(({ component, metaData }) => `${component} ${metaData.alertId}`);

// Whole days are compared: 95 hours are 3 days and still within the limit, 96 hours are 4 and past
// it. An unlisted code also removes the cached request.
test.each([
  ['r', 0, ['ssrPending 12_77']],
  ['a', 95, ['ssrAccept 12_77']],
  ['a', 96, []],
  ['d', 0, []],
  [undefined, 0, []],
])('a cached swap that comes again with the code %s of %i hours ago lists %j', (code, hoursAgo, expected) => {
  const cache = merge({}, { scheduling: sent(aSwap('r')) });

  expect(listed(merge(cache, { scheduling: sent(aSwap(code, hoursAgo)) }))).toEqual(expected);
});

test('an answered swap stays away for as long as the service sends it, whichever source comes first', () => {
  const answer = { pelko: sent(), scheduling: sent(aSwap('r')) };
  const deleted: InboxCache = { '12_77': [withFields(aSwap('r'), { alertId: '12_77', deleteInd: true })] };

  // Merged twice, because the mark of deletion must also be carried into the cache that the first
  // merge makes.
  const later = merge(merge(deleted, answer), answer);

  expect(listed(later)).toEqual([]);
  // For an accepted swap the sent deleteInd counts instead of the cached one, so the acceptance is
  // listed.
  expect(listed(merge(later, { scheduling: sent(aSwap('a')) }))).toEqual(['ssrAccept 12_77']);
});

// Only a usable answer ends the swap. With 417 it stays and nothing is reported; with 500 it stays
// and the failure is told.
test.each([
  [200, 0, 0],
  [417, 1, 0],
  [500, 1, 1],
])(
  'when the scheduling source says %i without a swap, %i stays and %i failure is told',
  (status, kept, failures) => {
    // The hyphen in this shift id comes after the underscore, so "12_shift-1" still counts as a
    // swap.
    const cache = merge({}, { scheduling: sent(aSwap('r', 0, 'shift-1')) });
    const onFailed = jest.fn();

    expect(listed(merge(cache, { pelko: sent(), scheduling: { status } }, onFailed))).toHaveLength(kept);
    expect(onFailed).toHaveBeenCalledTimes(failures);
  },
);

test('a pushed message keeps its cached words, takes its flags from the service, and outlives its answer', () => {
  // The last two items have no message id and are skipped.
  const cache = merge(
    {},
    { pelko: sent(aMessage('a-1'), aMessage('a-2'), aMessage('a-3'), null, { component: 'x' }) },
  );

  // The flags delete a-2, while a-3 is not mentioned at all and stays, its hyphen marking it as
  // sent only once.
  const merged = merge(cache, {
    pelko: sent(aMessage('a-1', { alertTitle: 'Changed', readInd: true })),
    states: {
      messageStates: [{ messageId: 'a-2', messageFlags: { deleteInd: true } }, { messageId: 'unknown' }],
    },
  });

  expect(merged['a-1']?.[0].metaData).toMatchObject({ alertTitle: 'Hello', readInd: true });
  expect(listed(merged)).toEqual(['DefaultNotificationTile a-1', 'DefaultNotificationTile a-3']);
});
