/*
 * Keeps feature requests, bug reports and survey responses in separate lists, and remembers who
 * has acknowledged the app's survey. The local `route` puts the common path and header check in
 * front of every handler. What is sent in passes its own checks first and then `keep`, which tests
 * the shared fields and stores the whole body.
 */
import { findPerson } from '../../company';
import { type Desk, Refusal, Reply, SERVICES, type SignedRequest } from '../../desk';
import { associateNamed, fieldsIn } from '../time/requests';
import { appSurvey, widgetConfig } from './appSurvey';

export const FEEDBACK_API = `${SERVICES}/qlvt/feedback-api/v1/feedback/api/v2`;

/**
 * Turns the user id into a login, so that everything remembered per person uses one key.
 */
const userNamed = (request: SignedRequest, userId = '') =>
  associateNamed(request, findPerson(userId)?.qin).login;

/** Feature requests, problem reports and the app's satisfaction survey. */
export function addFeedbackApi(desk: Desk) {
  const featureRequests: unknown[] = [];
  const bugs: unknown[] = [];
  const appSurveyResponses: unknown[] = [];
  /** Whoever has been shown the survey. It is no longer new to them. */
  const acknowledged = new Set<string>();

  const route: Desk['route'] = (method, path, handler) =>
    desk.route(method, FEEDBACK_API + path, request => {
      if (request.headers.ping_token_idp !== 'yes') throw new Refusal(401, 'ping_token_idp must be "yes"');
      return handler(request);
    });

  // The values read here are thrown away; the calls serve only as checks. The id is the list's new
  // length, so each list numbers from 1.
  function keep(list: unknown[], request: SignedRequest) {
    const fields = fieldsIn(request.body);
    userNamed(request, fields.text('userId'));
    fields.text('countryCd');
    fields.number('storeNbr');
    return Reply.json(201, { id: list.push(request.body) });
  }

  const keepRequestIn = (list: unknown[]) => (request: SignedRequest) => {
    // The pattern accepts any character, line breaks included.
    for (const name of ['productId', 'subject', 'body']) fieldsIn(request.body).text(name, /[\s\S]/);
    return keep(list, request);
  };

  route('GET', '/configuration/widget/:productId', () => ({ feedbackConfig: widgetConfig }));
  route('POST', '/featurerequests', keepRequestIn(featureRequests));
  route('POST', '/bugs', keepRequestIn(bugs));

  route('GET', '/products/:productId/asussurvey', () => appSurvey);

  route('GET', '/surveys/:surveyId', ({ params }) => {
    if (params.surveyId !== appSurvey.id) throw new Refusal(404, 'No such survey');
    return appSurvey;
  });

  route('GET', '/user/:userId/pendingsurveys', request => {
    fieldsIn(request.query).text('productId');
    const seen = acknowledged.has(userNamed(request, request.params.userId));
    return { surveys: [{ id: appSurvey.id, status: seen ? 'ACKNOWLEDGED' : 'NEW' }] };
  });

  route('PUT', '/user/:userId/acknowledgedsurveys', request => {
    // Other ids in the list are ignored as long as this survey is among them.
    if (!fieldsIn(request.body).list('surveyIds').includes(appSurvey.id))
      throw new Refusal(404, 'No such survey');
    acknowledged.add(userNamed(request, request.params.userId));
    return {};
  });

  route('POST', '/surveys/responses/submit', request => {
    const fields = fieldsIn(request.body);
    if (fields.text('surveyId') !== appSurvey.id) throw new Refusal(404, 'No such survey');
    const answers = fields.list('answers') as readonly { questionId?: string; value?: number }[];
    for (const { id, answerType } of appSurvey.questions) {
      // An unanswered question counts as 0 and so falls outside 1 to 5. Only the open-ended one
      // may be left out.
      const value = answers.find(answer => answer.questionId === id)?.value ?? 0;
      // Negating the whole range also refuses values that are not numbers, for which both
      // comparisons are false.
      if (answerType !== 'OPEN_ENDED' && !(value >= 1 && value <= 5))
        throw new Refusal(400, `${id} needs a value from 1 to 5`);
    }
    return keep(appSurveyResponses, request);
  });

  return { featureRequests, bugs, appSurveyResponses };
}
