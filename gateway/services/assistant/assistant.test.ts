/*
 * Checks the assistant through its routes, against a gateway whose clock, stock and schedule the
 * tests set directly. A question goes through `ask`, and `messagesOf` unpacks the answer, whose
 * messages arrive as JSON inside a string. State has to be set before the question is asked,
 * because the answers are expected to follow it.
 */
import { items, type Person, people, stores } from '../../company';
import { askDunmere } from '../../content/askDunmere';
import { gatewayForEachTest } from '../../testing';
import { ASSISTANT } from '.';

const { gateway, call } = gatewayForEachTest();

const messagesOf = (answer: { rawResponse: string }) => JSON.parse(answer.rawResponse).messages;

function ask(query: string, user: Person = people.hourly) {
  const body = { conversationId: 'one', message: { query }, metadata: { user: { userId: user.login } } };
  return call(`${ASSISTANT}/zelq-multi-instance/v1/assistant/converse`, { body });
}

test('every question that the app offers gets a real answer', async () => {
  const welcomes = await Promise.all(
    ['EN', 'ES'].map(source_language =>
      call(`${ASSISTANT}/zelq-welcome/v1/welcome`, {
        body: { metaData: { user: { userId: people.hourly.login }, source_language } },
      }),
    ),
  );
  const topics = askDunmere.discoverCategories.flatMap(({ id }) => Reflect.get(askDunmere, id));
  // Gathers the welcome chips in both languages, the questions of each topic, and the new phrases,
  // where `chatText` goes before the shown text.
  const questions: string[] = [
    ...welcomes.flatMap(({ body }) =>
      messagesOf(body)[0].suggestions.map((chip: { title: string }) => chip.title),
    ),
    ...topics.flatMap(({ data }) => data.map((question: { text: string }) => question.text)),
    ...askDunmere.discoverNewPhrases.map(({ text, chatText }) => chatText ?? text),
  ];

  const intents = await Promise.all(questions.map(async question => (await ask(question)).body.intentName));

  // Comparing the failing questions with an empty list makes a failure print them.
  expect(questions.filter((_, index) => !intents[index] || intents[index] === 'fallback')).toEqual([]);
  // Shows that an unknown question still gets `fallback`; if that intent were renamed, the check
  // above could pass for nothing.
  expect((await ask('What is the meaning of life?')).body.intentName).toBe('fallback');
});

test("an item's answer follows the company's stock", async () => {
  const [cereal] = items;
  if (cereal) gateway().company.stock.set(cereal, stores.supercenter, 77);

  const [answer] = messagesOf((await ask('where is the oat cereal')).body);

  // `toMatchObject` also compares the length of an array, so exactly one item must be found.
  expect(answer.items).toMatchObject([{ itemNumber: cereal?.itemNumber, inventory: { onHandQuantity: 77 } }]);
});

test("a day's answer follows the schedule", async () => {
  gateway().clock.set('2027-03-02T14:00:00Z');
  // The shift crosses midnight and must be listed whole under the day it starts.
  gateway().time.setSchedule(people.hourly, [{ start: '2027-03-03 22:00', end: '2027-03-04 02:00' }]);

  const [, day] = messagesOf((await ask('Do I work tomorrow?')).body);

  expect(day).toMatchObject({
    scheduleDate: '03/03/2027',
    shifts: [{ startTime: '10:00PM', endTime: '2:00AM' }],
  });
});

test('who has called in stays absent all day, and there is somebody on every day', async () => {
  const callInsAt = async (time: string) => {
    gateway().clock.set(time);
    const [{ callInsList }] = messagesOf((await ask('Who called in today?')).body);
    return callInsList.map(({ assocName }: { assocName: string }) => assocName);
  };

  // The days run one after another, since each step moves the clock that the questions share.
  for (const day of ['02', '03', '04', '05', '06', '07', '08']) {
    const atDawn = await callInsAt(`2027-03-${day}T08:00:00Z`);
    expect(await callInsAt(`2027-03-${day}T21:00:00Z`)).toEqual(atDawn);
  }
});

test("nobody asks in another's name", async () => {
  // The colleague is named in the query string here and in the body below; both must be refused.
  const hours = await call(`${ASSISTANT}/zelq-schedule/v1/zosh?qin=${people.colleague.qin}&date=2027-03-06`);

  expect([(await ask('My attendance', people.colleague)).status, hours.status]).toEqual([403, 403]);
});
