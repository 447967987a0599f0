import { useDispatch } from '@velmora/global-store';
import { useEffect, useEffectEvent, useState } from 'react';
import { type StepAnswer, v2GoBack, v2Proceed, v2StartSurvey, type WorkflowStep } from './requests';

interface Run {
  readonly view: 'loading' | 'failed' | 'ready';
  readonly step: WorkflowStep;
  /** In the order in which they were last changed. */
  readonly answers: readonly StepAnswer[];
  /** The answers of each step that "Next" has left, the latest last. */
  readonly history: readonly (readonly StepAnswer[])[];
  readonly showErrors: boolean;
}

const NOT_STARTED: Run = { view: 'loading', step: {}, answers: [], history: [], showErrors: false };

/** The associate's way through the service's steps. While a request runs, there is nothing to press. */
export function useWorkflow(language: string, onNotSent: () => void) {
  const dispatch = useDispatch();
  const [run, setRun] = useState(NOT_STARTED);
  const { step, history } = run;
  const questions = step.questions ?? [];
  // After a fresh start the history may still hand back answers of the abandoned run.
  const answers = run.answers.filter(answer =>
    questions.some(({ questionId }) => questionId === answer.questionId),
  );

  const change = (fields: Partial<Run>) => setRun(before => ({ ...before, ...fields }));
  const fail = () => change({ view: 'failed' });

  function moveTo(request: Promise<WorkflowStep>, there: Partial<Run>, onFailure = fail) {
    change({ view: 'loading', showErrors: false });
    request.then(reply => change({ view: 'ready', step: reply, answers: [], ...there }), onFailure);
  }

  const start = () => moveTo(dispatch(v2StartSurvey(language)), {});
  const startOnShow = useEffectEvent(start);
  useEffect(() => startOnShow(), []);

  const answersTo = (id: StepAnswer['questionId']) =>
    answers.find(({ questionId }) => questionId === id)?.answers ?? [];

  return {
    ...run,
    start,
    answersTo,

    setAnswer(answer: StepAnswer) {
      change({ answers: [...answers.filter(({ questionId }) => questionId !== answer.questionId), answer] });
    },

    next() {
      if (step.processId == null) return fail();
      if (questions.some(({ questionId }) => !answersTo(questionId).length)) {
        change({ showErrors: true });
        return onNotSent();
      }
      const request = dispatch(v2Proceed(step.processId, answers, language, onNotSent));
      moveTo(request, { history: [...history, answers] }, () => change({ view: 'ready' }));
    },

    back() {
      if (step.processId == null) return fail();
      moveTo(dispatch(v2GoBack(step.processId)), {
        answers: history.at(-1) ?? [],
        history: history.slice(0, -1),
      });
    },
  };
}
