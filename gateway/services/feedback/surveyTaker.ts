/*
 * Hands out surveys, takes answers to them and tells people when they submitted. `surveyNamed` is
 * the shared lookup that turns an unknown id into a 404. Submissions are filed under the login of
 * the signed-in person, not one named in the body.
 */
import { type Desk, Refusal } from '../../desk';
import { fieldsIn } from '../time/requests';
import { surveys } from './surveys';

interface Submission {
  readonly login: string;
  readonly surveyId: string;
  readonly answers: object;
  readonly submitted_on: string;
}

function surveyNamed(id: string | undefined) {
  const survey = surveys.find(candidate => candidate.id === id);
  if (!survey) throw new Refusal(404, 'No such survey');
  return survey;
}

/** The survey-taking service. It knows who asks from the token alone. */
export function addSurveyTaker(desk: Desk) {
  const submissions: Submission[] = [];

  desk.route('GET', '/surveys/api/surveytaker/:id', ({ params }) => ({
    message: { survey: surveyNamed(params.id) },
  }));

  // Only the asker's own submissions are listed, by date and without the answers. Submitting twice
  // gives two entries.
  desk.route('GET', '/surveys/api/surveytaker/:id/status', ({ params, person }) => ({
    survey_id: surveyNamed(params.id).id,
    status: 'active',
    submissions: submissions
      .filter(({ login, surveyId }) => login === person.login && surveyId === params.id)
      .map(({ submitted_on }) => ({ submitted_on })),
  }));

  desk.route('POST', '/surveys/api/survey/submit', ({ body, person }) => {
    const fields = fieldsIn(body);
    const survey = surveyNamed(fields.text('survey_id'));
    const answers = fields.record('answers');
    // `modified_on` acts as the survey's version: answers to another version are refused before
    // they are examined.
    if (fields.text('modified_on') !== survey.modified_on) throw new Refusal(409, 'The survey has changed');
    // Only the presence of the key is tested, so an empty answer passes.
    for (const { '#question_id': id, '#required': required } of survey.questions)
      if (required && !(String(id) in answers)) throw new Refusal(400, `${id} needs an answer`);

    const submitted_on = new Date(desk.clock.now()).toISOString();
    submissions.push({ login: person.login, surveyId: survey.id, answers, submitted_on });
    return { message: 'Saved' };
  });

  return { submissions };
}
