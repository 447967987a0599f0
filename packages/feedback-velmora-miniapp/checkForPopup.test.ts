/*
 * Checks which survey pops up, from the single rules for spacing and job codes to whole rounds
 * against a fake server. `navigate` is a mock, so a pop-up is seen as a call with a survey id.
 * `start` sets up surveys a, b and c as never taken, and a test then changes single answers before
 * or between its checks.
 */
import { aUser, fakeServer } from '@velmora/platform/testing';
import { navigate } from '@velmora/shared-navigation';
import { signInAs, startMiniApp } from '@velmora/ui-components/testing';
import { checkAvailableOpinaraSurvey, getSurveyStatus } from './surveySays/offer/availableSurvey';
import { getAssociateJobCode } from './surveySays/offer/jobCodes';
import { readPopupRecords, recordPopup } from './surveySays/offer/popupRecords';
import { checkAndShowAvailableSurveyAction as check } from './surveys';

jest.mock('@velmora/shared-navigation', () => ({
  ...jest.requireActual('@velmora/shared-navigation'),
  navigate: jest.fn(),
}));

/**
 * Ages are in days and may be fractions. Without any, the list of submissions is empty, which
 * stands for a survey never taken.
 */
const aStatus = (survey_id: string, ...daysAgo: number[]) => ({
  survey_id,
  submissions: daysAgo.map(days => ({
    submitted_on: new Date(Date.now() - days * 86_400_000).toISOString(),
  })),
});

const answerStatus = (id: string, ...daysAgo: number[]) =>
  fakeServer.answer(`/${id}/status`, aStatus(id, ...daysAgo));

/**
 * `fields` is spread last, so a test can replace the survey list or add switches.
 */
function start(fields: object = {}, user = aUser()) {
  const opinaraSurveys = ['a', 'b', 'c'].map(surveyId => ({ surveyId }));
  for (const { surveyId } of opinaraSurveys) answerStatus(surveyId);
  return startMiniApp({
    user,
    config: { feedback: { enableSurveySaysSurveys: true, opinaraSurveys, ...fields } },
  });
}

/**
 * `Object` turns missing parameters into an empty object, so a call without them gives undefined
 * and does not throw.
 */
const poppedUp = () => jest.mocked(navigate).mock.calls.map(([, params]) => Object(params).surveyId);
/**
 * Lets work go on that `check` starts but does not wait for, such as the pruning of records and
 * the saga.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(navigate).mockClear();
});
afterEach(() => jest.useRealTimers());

// With a spacing of 14, an age of 14.4 days is still too recent and 14.5 is enough, as when ages
// are rounded to 14 and 15 and must exceed 14. The latest submission decides, wherever it stands
// in the list.
test.each([
  ['never taken', aStatus('a'), 'NEW'],
  ['taken 14.4 days ago', aStatus('a', 90, 14.4), 'TAKEN'],
  ['taken 14.5 days ago', aStatus('a', 14.5, 90), 'NEW'],
  ['that has ended', { ...aStatus('a'), status: 'inactive' }, 'TAKEN'],
  [
    'whose time not every engine reads',
    { survey_id: 'a', submissions: [{ submitted_on: '20200101T1200' }] },
    'NEW',
  ],
])('with a spacing of 14 days, a survey %s', (_, record, status) => {
  jest.useRealTimers();
  expect(getSurveyStatus(record, { numberOfDaysBetweenSurvays: 14 })).toBe(status);
});

const own = { mdseDivNumber: 0, department: 23, jobCategoryCode: '500' };
const storeJob = (seq: number, department?: number) => ({
  previousStoreJobCodesSeq: seq,
  previousStoreMdseDivNumber: 1,
  previousStoreDeptNumber: department,
  previousStoreJobCode: '7',
});

// Pay type H gives the associate's own job, although a previous one is listed. Pay type S gives
// the previous job with sequence 1, even when it stands second. Without its department there is no
// code.
test.each([
  [{ ...own, payType: 'H', previousStoreJobs: [storeJob(1, 5)] }, '0-23-500'],
  [{ ...own, payType: 'S', previousStoreJobs: [storeJob(2, 9), storeJob(1, 5)] }, '1-5-7'],
  [{ ...own, payType: 'S', previousStoreJobs: [storeJob(1)] }, undefined],
])('the job code of %j is %s', (associate, code) => expect(getAssociateJobCode(associate)).toBe(code));

test('surveys pop up once each, by priority, past one whose status fails', async () => {
  await start({ surveyPriority: ['gone', 'c', 'b'] });
  fakeServer.fail('/b/status');

  // The first round shows c, which the priority puts ahead of b. The second skips b, whose status
  // fails, and shows a. In the third only b is left, so nothing pops up.
  for (let round = 0; round < 3; round++) await check();

  expect(poppedUp()).toEqual(['c', 'a']);
});

test('a survey without a spacing that opens anew pops up once, not with every other check', async () => {
  await start({ opinaraSurveys: [{ surveyId: 'a' }] });
  answerStatus('a', 20);

  // The pruning must finish within each round: if it wrongly erased the record, the survey would
  // pop up again a round later.
  for (let round = 0; round < 3; round++) {
    await check();
    await settle();
  }

  expect(poppedUp()).toEqual(['a']);
});

// Survey a stands first, so b can only win through its job code, which is that of `own`.
test('a targeted survey pops up only for its jobs', async () => {
  const opinaraSurveys = [
    { surveyId: 'a', jobCodes: ['1-1-1'] },
    { surveyId: 'b', jobCodes: ['0-23-500'] },
  ];
  // The quote, bracket and brace in the id must stay inside the quoted string of the query, so the
  // request is expected to carry the quote escaped.
  await start({ opinaraSurveys, enableJobCodeTargeting: true }, aUser({ qin: '1") {' }));
  fakeServer.answer('/graphql', { data: { getAssociateById: own } });

  await check();

  expect(poppedUp()).toEqual(['b']);
  expect(fakeServer.requests('/graphql')[0]?.body).toEqual({ query: expect.stringContaining('"1\\") {"') });
});

test("the app's own survey follows only when the others are taken", async () => {
  await start({ opinaraSurveys: [{ surveyId: 'a' }], enableAppInitiatedSurveys: true });
  // A failed status is not the same as a taken survey, so the app's own survey has to wait. Once a
  // is known to be taken a day ago, the pending ones are requested.
  fakeServer.fail('/a/status');
  await check();
  await settle();
  expect(fakeServer.requests('/pendingsurveys')).toHaveLength(0);

  answerStatus('a', 1);
  await check();
  await settle();
  expect(fakeServer.requests('/pendingsurveys')[0]?.url).toMatch(/surveyType=ASUS$/);
});

test('a slow pruning and a slow card do not erase the record of a pop-up', async () => {
  await start();
  await recordPopup('a');
  // While this answer takes five seconds, `check` passes over a and records b. Then a turns out to
  // be taken and its record goes. Had the pruning or the card written back the records as they
  // were at its start, b would be lost.
  fakeServer.answer('/a/status', () => new Promise(resolve => setTimeout(resolve, 5000, aStatus('a', 1))));

  const card = checkAvailableOpinaraSurvey([{ surveyId: 'a' }], false);
  await check();
  await jest.advanceTimersByTimeAsync(5000);
  await card;

  expect(Object.keys(await readPopupRecords())).toEqual(['b']);
});

test('a survey found for someone who has left neither pops up nor is used up', async () => {
  await start();
  // The next user signs in while the status is on its way, so the survey is found for someone who
  // is no longer there.
  fakeServer.answer('/a/status', () => {
    signInAs(aUser({ userId: 'next' }));
    return aStatus('a');
  });

  await check();

  expect(poppedUp()).toEqual([]);
  expect(await readPopupRecords()).toEqual({});
});
