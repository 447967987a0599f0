/*
 * Leads an associate through the health questions step by step and books an assessment after the
 * last. A null process id starts a run; later calls send its id with the answers to the step they
 * were shown. A run stores the answers and not the step, which is worked out from them on each
 * call. Runs and result languages live in memory.
 */
import { randomUUID } from 'node:crypto';
import { findPerson, type Person } from '../../company';
import { Refusal, type SignedRequest } from '../../desk';
import { associateNamed, fieldsIn, storeNamed } from '../time/requests';
import { type Answers, type Assessments, sayIn } from './assessments';
import { isAtRisk, resultOf, stepsFor } from './workflowSteps';

const API = '/health/api/v1';

interface Run {
  readonly processId: string;
  readonly person: Person;
  readonly language: string;
  /** The answers of each step that is behind the associate. */
  readonly done: Answers[];
}

const answersOf = ({ done }: Run): Answers => Object.assign({}, ...done);
/**
 * The number of answered steps is the index of the next one. With two steps, two entries in done
 * make this undefined, which tells that the run is complete.
 */
const currentStep = (run: Run) => stepsFor(answersOf(run), sayIn(run.language))[run.done.length];

/** Version 2: the service leads through the steps and keeps the progress. */
export function addWorkflow({ route, add, lastOf }: Assessments) {
  const runs = new Map<string, Run>();
  /** A result is written in the language of the run that led to it. */
  const languages = new Map<Person, string>();

  const userNamed = (request: SignedRequest, userId = '') => associateNamed(request, findPerson(userId)?.qin);

  function runNamed(request: SignedRequest) {
    const run = runs.get(fieldsIn(request.body).text('processId'));
    if (!run) throw new Refusal(404, 'No such process');
    associateNamed(request, run.person.qin);
    return run;
  }

  function start(request: SignedRequest) {
    const fields = fieldsIn(request.body);
    const person = userNamed(request, fields.text('userId'));
    const run = { processId: randomUUID(), person, language: fields.text('language'), done: [] };
    runs.set(run.processId, run);
    return run;
  }

  function proceed(request: SignedRequest) {
    const run = runNamed(request);
    const given = fieldsIn(request.body).list('previousAnswers').map(fieldsIn);
    const answers = Object.fromEntries(given.map(entry => [entry.text('questionId'), entry.list('answers')]));
    const asked = currentStep(run)?.questions.map(({ questionId }) => questionId) ?? [];
    // Equal counts and an answer for each asked id rule out extra questions. Two answers to one id
    // fill a single key, so another asked id stays empty and the step is refused.
    if (given.length !== asked.length || asked.some(id => !answers[id]?.length))
      throw new Refusal(400, 'Answer the questions of the current step, and no others');
    run.done.push(answers as Answers);
    return run;
  }

  function finish(run: Run) {
    const answers = answersOf(run);
    runs.delete(run.processId);
    languages.set(run.person, run.language);
    // Without an onset this is NaN, and add then counts from today.
    const assessment = add(run.person, answers, isAtRisk(answers), Number(answers.onset?.[0]));
    return { userAssessmentResult: resultOf(assessment, sayIn(run.language)) };
  }

  route('POST', `${API}/workflow/next`, request => {
    storeNamed(fieldsIn(request.body).text('storeNumber'));
    // Only an explicit null starts a run; a missing id goes to proceed and is looked up like any
    // other.
    const run =
      (request.body as { processId?: unknown }).processId === null ? start(request) : proceed(request);
    return { processId: run.processId, ...(currentStep(run) ?? finish(run)) };
  });

  route('POST', `${API}/workflow/previous`, request => {
    const run = runNamed(request);
    // Dropping the last answers is enough to go back, since the current step follows from what
    // remains. With nothing to drop, the first step is showing.
    if (!run.done.pop()) throw new Refusal(409, 'This is the first step');
    return { processId: run.processId, ...currentStep(run) };
  });

  route('POST', `${API}/assessments/users/id/:userId`, request => {
    const person = userNamed(request, request.params.userId);
    const last = lastOf(person);
    // If no run of this person has finished, the language is undefined and sayIn falls back to
    // English.
    return last ? resultOf(last, sayIn(languages.get(person))) : {};
  });
}
