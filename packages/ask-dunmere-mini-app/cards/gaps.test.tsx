/*
 * Renders sample chat answers and checks that a missing value never shows up in what a user reads
 * or hears. Each sample is shown intact first, then once per field with that field replaced by a
 * gap, all through one mounted component whose message is swapped from outside. After each swap
 * the rendered tree is flattened to texts, and a pattern picks out the suspicious ones. The intact
 * answer has to come out empty, so that a text found later can be put down to the gap. Findings
 * for the gaps are gathered and compared once at the end.
 */
import { act, screen } from '@testing-library/react-native';
import { renderMiniApp } from '@velmora/ui-components/testing';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AskDunmereMiniApp } from '..';
import { MessageRow } from '../chat/MessageRow';
import { createSystemMessage, type MessageFields } from '../model/messages';
import '../testing';

/**
 * This record and those after it are spread or nested into the answers below, so an edit here
 * changes the texts of several cards at once.
 */
const shift = { role: 'Baker', startTime: '9:00AM', endTime: '5:00PM' };
const week = { kvWeekNbr: 6, kvWeekStartDate: '03/05/2022', kvWeekEndDate: '03/11/2022' };
const person = { firstName: 'Ana', lastName: 'Reyes', presence: 'Absent', role: 'Baker' };
const page = { title: 'Lifting', source: 'Academy', description: 'Bend your knees.', url: 'x.example' };
const video = { title: 'Lifting', url: 'https://x.example/1', duration: '0:12' };
const period = {
  cardTimeRange: 'Week',
  formattedTimeRange: 'Last week',
  timeFrame: 'Today',
  lastUpdatedTime: '2022-03-05T10:00Z',
  lastUpdatedTimeUTC: '2022-03-05T10:00Z',
};
const sales = { salesTY: 100, salesLY: 90, planTY: 99, compSalesPct: 2, indexToPlan: 1 };
/**
 * One sales floor location has modulars and the other has none, so both shapes of a location are
 * in the sample.
 */
const item = {
  id: '1',
  upc: '0007999092001',
  title: 'Chips',
  itemNumber: 7,
  departmentNumber: 95,
  primaryOfferPrice: { amount: 2 },
  inventory: { onHandQuantity: 3, salesFloorQuantity: 2, backRoomQuantity: 1 },
  itemSalesFloorLocations: [{ aisleLocation: 'A5-1', modulars: ['95-1-20'] }, { aisleLocation: 'F4-1' }],
};
const vpi = { description: 'Chips', price: 2, unitOfMeasure: 'lb', currentOnHand: 4 };

/** An answer of each kind whose texts hold values of the service. */
// biome-ignore format: one answer a line
const ANSWERS: readonly MessageFields[] = [
  { type: 'ANNIVERSARY_LIST', data: { ...week, timeRange: 'March', list: [{ data: [{ ...person, date: '03/07/2018', length: '4 yr' }] }] } },
  { type: 'ASSOC_WEEK_SCHEDULE', ...week, totalScheduledHours: 8, days: [{ date: '03/07/2022', shifts: [shift] }] },
  { type: 'BIRTHDAY_LIST', data: { ...week, timeRange: 'March', list: [{ data: [person] }] } },
  { type: 'CALL_INS_LIST', callInsList: [{ assocName: 'Ana Reyes', role: 'Baker', schedule: '9 to 5', statusReason: 'Sick', shifts: [shift, { role: 'Host' }] }] },
  { type: 'CATEGORY_MOD_SUMMARY', categoryNbr: 921, categoryName: 'Cereal', deptNumber: 92, statusList: [{ status: 'Current', setWeek: 3 }] },
  { type: 'DEPT_MOD_SUMMARY', deptName: 'Dairy', deptNumber: 90, statusList: [{ status: 'Current', count: 4 }] },
  { type: 'DEPT_SALES_CARD', deptNbr: 90, deptName: 'Dairy', ...period, sales },
  { type: 'DEPT_SINGLE_DAY_SCHED', deptName: 'Bakery', scheduleDate: '03/07/2022', assocShifts: [{ assocName: 'Ana', ...shift }] },
  { type: 'ELVO_CARD', data: { ...period, timeRange: 'Today', elvoScore: 91, lostSalesValue: 5, departmentName: 'Dairy' } },
  { type: 'EMAIL_CARD', data: [{ label: 'New', count: 2 }] },
  { type: 'INFO_MEDIA_LIST', articles: [page], pages: [page], videos: [video] },
  { type: 'ITEM_LOCATION', storeNbr: 100, items: [item] },
  { type: 'ITEM_LOCATION', storeNbr: 100, items: [{}, {}], onlineGmItems: [{}, {}], totalInStore: 9, totalOnlineGm: 9 },
  { type: 'JXT_METRICS', combinedJXTPercentage: 90, totalTargets: 7, targetsMetCount: 5, newCommentsCount: 3, activeNTC: 1, ...period },
  { type: 'MATCHING_ASSOC_LIST', matchingAssociates: [{ assocName: 'Ana', jobName: 'Baker', actionPhrase: 'Ana' }] },
  { type: 'MATCHING_ITEM_LIST', items: [{ primaryText: 'Chips', secondaryText: 'Item #7', actionPhrase: 'Chips' }] },
  { type: 'OCCURENCE_LIST', occurenceTitle: 'Points', occurenceDesc: 'Yours', occurenceList: [{ assocName: 'Ana', jobTitle: 'Baker', totalPoints: 3 }] },
  { type: 'OUTS_CARD', data: { ...period, timeRange: 'Today', departmentName: 'Dairy', outsScanned: 1, outsNotScanned: 2 } },
  { type: 'OVERTIME_DETAIL_CARD', title: 'Overtime', timeFrame: 'Week 6', dates: 'Mar 5 - 11', dataPoints: [{ title: 'Scheduled', value: '8 h' }] },
  { type: 'OVERTIME_LIST_CARD', title: 'Overtime', timeValue: '9 h', timeFrame: 'This week', associates: Array(6).fill({ name: 'Ana', hours: '1 h' }) },
  { type: 'PHONE_MESSAGE', preNumberMessage: 'Call', displayNumber: '555 0100', callNumber: '5550100', postNumberMessage: 'now.' },
  { type: 'PUSH_TO_TALK', associate: { userId: 'ana', fullName: 'Ana Reyes', jobDesc: 'Baker', clockedIn: true } },
  { type: 'PUSH_TO_TALK_GROUP', group: { groupId: 2, groupName: 'Front End' } },
  { type: 'QGL_CHECKIN_ADOPTION_CARD', ...period, associateAdoption: 80, customerAdoption: 70 },
  { type: 'QGL_GROCERY_DELIVERY_CARD', ...period, averageDriverWaitTime: 4, onTimeDeliveryPercentage: 90 },
  { type: 'QGL_SALES_CARD', ...period, title: 'Online', salesAmmount: 9, numberOfOrders: 3, basketSize: 3, itemsPerOrder: 2, csatScore: 90, compSalesPct: 2 },
  { type: 'QGL_WAIT_TIME_CARD', ...period, qglWaitTime: 4, tbzWaitTime: 5, qglWaitTimeYesterday: 3, tbzWaitTimeYesterday: 6 },
  { type: 'SINGLE_DAY_SCHEDULE', scheduleDate: '03/07/2022', shifts: [{ ...shift, mealStartTime: '1:00PM', mealEndTime: '1:30PM' }] },
  { type: 'STORE_SALES_CARD', timeRange: 'yst', ...period, data: sales },
  { type: 'TOP_CATEGORIES', title: 'Top', deptName: 'Dairy', ...period, categories: [{ rank: 1, catgName: 'MILK', salesAmount: 5, compSalesPct: 1 }] },
  { type: 'TOP_ITEMS', title: 'Top', deptName: 'Dairy', ...period, level: 'store', items: [{ rankInStore: 1, itemDesc: 'MILK', qtySold: 2, retailAmount: '2.00' }] },
  { type: 'TRAINING_CARD', articles: [page], videos: [video] },
  { type: 'VPI_RANK', ...vpi, points: 50, quantityTy: 4, quantityLy: 5 },
  { type: 'VPI_RANK', ...vpi, margin: 7, monthName: 'March', quantityLy: 5, errorMessage: 'Not eligible.', infoMessage: 'Why' },
  { type: 'VPI_SUGGESTED_LIST', items: [{ itemNbr: 7, itemDescription: 'Chips', upcNbr: '79', price: '$2', uom: 'lb', vpiPoints: 9 }] },
  { type: 'VPI_TOP_10', title: 'Board', subTitle: 'March', data: [{ rank: 1, name: 'Ana', description: 'Chips', points: 9 }] },
];

/** The answer as often as it has fields, each time with a gap in place of another. Lists and records stay. */
function* withGaps<Value extends object>(value: Value, gap: unknown): Generator<Value> {
  // Only fields present in a sample are visited, so a new optional field is tested only once a
  // sample holds it. For { a: 1, b: { c: 2 } } there are two results: one with a replaced, one
  // with c replaced inside b. An empty record yields nothing.
  for (const [key, field] of Object.entries(value)) {
    // Copies one level and leaves the original alone, which matters because the samples share
    // their nested records. The keys of a list arrive as strings, hence Number before with.
    const change = (to: unknown) =>
      (Array.isArray(value) ? value.with(Number(key), to) : { ...value, [key]: to }) as Value;
    // Nested results are wrapped by change at each level on the way out, so every yielded value is
    // a whole answer. typeof null is 'object' too and Object.entries would throw on it, so samples
    // must not contain null. A field named type is kept at any depth, since the type of an answer
    // decides which card is shown.
    if (typeof field === 'object') for (const changed of withGaps(field, gap)) yield change(changed);
    else if (key !== 'type') yield change(gap);
  }
}

/**
 * toJSON gives null, one node or a list of nodes, and the children of a node may be plain strings;
 * textsIn calls itself with all of these.
 */
type Rendered = ReturnType<typeof screen.toJSON> | string;

/** What can be read, and what a screen reader says. Queries would take too long for so many answers. */
function textsIn(rendered: Rendered): string[] {
  // Nothing rendered becomes an empty text, which TRACE does not match.
  if (!rendered || typeof rendered === 'string') return [rendered ?? ''];
  if (Array.isArray(rendered)) return rendered.flatMap(textsIn);
  const { type, props, children } = rendered;
  // A hidden element is skipped with everything inside it.
  if (StyleSheet.flatten(props.style)?.display === 'none') return [];
  const texts = (children ?? []).flatMap(textsIn);
  // The pieces of a Text are joined before they are judged, so a trace that spans them is seen:
  // 'Item #' and a nested '7' read as 'Item #7'. Other elements keep their texts apart, because
  // joining neighbours would put separators and spaces in the wrong places. The label is judged as
  // a text of its own.
  return [props.accessibilityLabel ?? '', ...(type === 'Text' ? [texts.join('')] : texts)];
}

/**
 * Matches a gap printed as a word, a separator left at the start or end, a colon and space with
 * nothing or only a dollar sign after them, and two spaces between words. ', Dairy' and 'Price: $'
 * both match. So does '-5', so samples must not lead to a text that starts with a minus. Without
 * the g flag, test keeps no position from one text to the next.
 */
const TRACE = /undefined|null|NaN|Invalid|\[object|^\s*[-–,:/]|[-–,/]\s*$|: \$?$|\S {2,}\S|Sorry\.\.\./;

// The three gaps take different paths: a default in destructuring steps in for undefined only, ??
// also covers null, and || covers the empty string as well.
test.each([undefined, null, ''])('a field that is %j leaves no trace in any answer', async gap => {
  // Does nothing until Answer has rendered and put its own setter here, so the render has to come
  // before the first call of tracesIn.
  let show = (_: MessageFields) => {};
  function Answer() {
    // Starts from a message without fields; the first real answer arrives through show.
    const [message, setMessage] = useState(() => createSystemMessage({}));
    show = fields => setMessage(createSystemMessage(fields));
    // A new id mounts a new row, so state inside the card of one answer does not carry over to the
    // next.
    return <MessageRow key={message.id} message={message} />;
  }
  async function tracesIn(answer: MessageFields) {
    // Awaiting act lets React apply the new message and its effects before the tree is read.
    await act(async () => show(answer));
    return textsIn(screen.toJSON()).filter(text => TRACE.test(text));
  }
  AskDunmereMiniApp.init();
  await renderMiniApp(Answer, { config: { ptt: { enablePushToTalk: true } } });

  const found: unknown[] = [];
  for (const answer of ANSWERS) {
    // Stops the test at once if a sample shows a trace without any gap, as the results for its
    // variants would then mean nothing.
    expect(await tracesIn(answer)).toEqual([]);
    for (const changed of withGaps(answer, gap)) {
      const traces = await tracesIn(changed);
      // Keeps the changed answer next to its texts, so the failure shows which field was blank.
      if (traces.length > 0) found.push([traces, changed]);
    }
  }
  // Comparing the whole list reports all traces in a single failure instead of stopping at the
  // first.
  expect(found).toEqual([]);
});
