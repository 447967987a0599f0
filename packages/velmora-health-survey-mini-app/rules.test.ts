/*
 * Checks the rules that work without a screen: the status of an assessment, the joining of
 * messages, and the writing of names and Spanish dates. Times are given on the local clock, so the
 * results do not depend on the zone in which the tests run.
 */
import { moment } from '@velmora/dates';
import { prepareMessages } from './components/prepareMessages';
import { getOutcome } from './state/status';
import { formatName } from './summary/names';
import { formatTime } from './texts/formatTime';

/** A time on the device's clock, as the service writes it: in UTC, without an offset. */
const serviceTime = (local: string) => moment(local).utc().format('YYYY-MM-DDTHH:mm:ss');

// Being cleared lasts for the calendar day, not for 24 hours: one minute before midnight on 1
// March is already expired. Being at risk does not run out, so the result from January still
// counts.
test.each([
  [undefined, undefined, 'WARN'],
  [false, undefined, 'EXPIRED'],
  [false, '2027-03-02 00:00', 'GOOD'],
  [false, '2027-03-02 23:59', 'GOOD'],
  [false, '2027-03-01 23:59', 'EXPIRED'],
  [true, '2027-01-10 09:00', 'BAD'],
])('on 2 March, at risk: %s, taken %s, is %s in both versions', (atRisk, taken, status) => {
  const time = taken && serviceTime(taken);
  // Version 1 has a number where version 2 has a boolean: false becomes 0, which is no risk, true
  // becomes 1, and null means not assessed.
  const v1 = {
    lastAssessment: { riskLevel: atRisk === undefined ? null : Number(atRisk), dateCreated: time },
  };
  const v2 = { assessmentOutcome: { atRisk }, submittedOn: time };

  expect(getOutcome(v1, false, '2027-03-02').status).toBe(status);
  expect(getOutcome(v2, true, '2027-03-02').status).toBe(status);
});

test('messages are ordered, and continuations join the one before with their dates written out', () => {
  const message = (order: number, section: number, type: number, text: string) => ({
    order,
    section,
    type,
    text,
  });
  // Given out of order on purpose. The first by order is a continuation with nothing before it, so
  // it stands alone; the joined message keeps the section of its first piece and takes the type of
  // its last.
  const prepared = prepareMessages(
    [
      message(4, 4, 3, ', see www.a.example'),
      message(2, 3, 1, 'Back on '),
      message(3, 4, 2, String(moment('2027-03-01 12:00').valueOf())),
      message(1, 4, 1, 'Nothing before me'),
    ],
    'en-US',
  );

  expect(prepared).toMatchObject([
    { text: 'Nothing before me' },
    { text: 'Back on Monday, March 1, see www.a.example', section: 3, type: 3 },
  ]);
});

test.each([
  [{ firstName: 'MARY-ANN', lastName: "O'NEIL" }, 'Mary ann Oneil'],
  [{ firstName: 'josé', lastName: 'deLuca' }, 'Jose De luca'],
  [undefined, ''],
])('the name %j reads "%s"', (associate, name) => expect(formatName(associate)).toBe(name));

// Names of days and months get a capital, and text in square brackets is kept as it is.
test.each([
  ['ddd, MMM D', 'Sáb, Ene 9'],
  ['dddd, MMMM D', 'Sábado, Enero 9'],
  ['MM/DD/YY [a las] h:mma', '01/09/27 a las 1:05pm'],
])('in Spanish, "%s" reads "%s"', (pattern, text) =>
  expect(formatTime(moment('2027-01-09 13:05'), pattern, 'es-MX')).toBe(text),
);
