/*
 * Defines the surveys that the survey-taking service hands out and checks answers against. Small
 * builders fill in the repeated parts: `question` supplies defaults that its last argument can
 * override, then prefixes the names. Questions are therefore required unless they say otherwise,
 * as the hidden ones do.
 */
import { surveyIds } from '../../content/feedback';

/**
 * Keys carry the prefix, so code reads `#question_id` and `#required`, with values of unknown
 * type.
 */
type Question = Readonly<Record<string, unknown>>;

/** The service writes each field of a question with "#" in front. */
const question = (id: string, type: string, title: string, more: object = {}): Question =>
  Object.fromEntries(
    Object.entries({ question_id: id, type, title, description: '', required: true, ...more }).map(
      ([name, value]) => [`#${name}`, value],
    ),
  );

/**
 * Ids and values follow the position: "Yes", "Sometimes", "No" become o0, o1, o2 with values 0, 1,
 * 2. Reordering the texts changes what a stored answer means.
 */
const options = (...keys: string[]) => keys.map((key, place) => ({ _id: `o${place}`, key, value: place }));
/**
 * Values start at 0 here too, so the column labelled "5 - Strongly agree" has the value 4.
 */
const columns = (...labels: string[]) =>
  labels.map((label, place) => ({ _id: `c${place}`, label, value: place }));

/**
 * All surveys share this `modified_on`, and a submission must repeat it exactly, so changing it
 * turns away answers to the earlier text.
 */
const survey = (id: string, questions: readonly Question[]) => ({
  id,
  modified_on: '2026-09-14T15:20:00.000Z',
  questions,
});

/**
 * Question ids must be unique within a survey, because answers are keyed by them.
 */
export const surveys = [
  survey(surveyIds.shifts, [
    question('recommend', 'range', '<p>How likely are you to recommend&nbsp;working here?</p>', {
      max: 10,
      endpointLeft: 'Not likely',
      endpointRight: 'Very likely',
    }),
    question('notice', 'radios', 'Do you get your schedule early enough?', {
      options: options('Yes', 'Sometimes', 'No'),
    }),
    question('obstacles', 'checkboxes', 'What slows you down?', {
      description: 'Choose all that apply.',
      required: false,
      options: options('Weak Wi-Fi', 'Missing equipment', 'Unclear tasks', 'Too few hands'),
    }),
    question('breaks', 'webform_rating', 'Did you get your breaks on time this week?'),
    question('daypart', 'select', 'When do you mostly work?', {
      options: options('Mornings', 'Afternoons', 'Evenings', 'Overnight'),
    }),
    question('team', 'matrix', 'How do you rate your team?', {
      rowAndColumn: {
        matrixRow: [{ label: 'We help each other' }, { label: 'We hear news in time' }],
        matrixColumn: columns('1 - Strongly disagree', '2', '3', '4', '5 - Strongly agree'),
      },
    }),
    question('word', 'textfield', 'Your last shift in a few words', {
      description: 'Busy, calm, fun…',
      required: false,
    }),
    question('idea', 'textarea', 'What one thing would you change?', { description: 'Tell us your idea' }),
    question('channel', 'hidden', 'Channel', { jsonKey: 'channel', required: false }),
    question('region', 'hidden', 'Region', { jsonKey: 'region', required: false }),
  ]),
  survey(surveyIds.registers, [
    question('faster', 'webform_rating', 'Are the new registers faster?'),
    question('why', 'textarea', 'Anything else?', { required: false }),
  ]),
];
