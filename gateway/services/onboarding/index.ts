/*
 * Runs the onboarding of a single candidate, whose record lives in memory and is changed in place.
 * Signing in with e-mail address and applicant id issues tokens, which the routes for the record,
 * language and feedback then check. Before that, each route makes sure that the request comes from
 * the candidate and concerns that candidate's id. The returned object lets a caller read or alter
 * the same record, expire the tokens and move the orientation.
 */
import { moment } from '@velmora/dates';
import { people, stores } from '../../company';
import { type Desk, Refusal, SERVICES, type SignedRequest } from '../../desk';
import type { Push } from '../push';
import { fieldsIn } from '../time/requests';
import { addPortal } from './portal';
import { createCandidateTokens } from './tokens';

export const ONBOARDING = `${SERVICES}/PREBOARDING/API/v2/api`;

const { candidate: person } = people;
const store = stores.supercenter;
/**
 * Allows S, M, L, XL and 2XL to 6XL, but not 1XL.
 */
const VEST_SIZE = /^(S|M|L|[2-6]?XL)$/;

/** The onboarding service, with its one candidate, and the web pages that the onboarding opens. */
export function addOnboarding(desk: Desk, push: Push) {
  const tokens = createCandidateTokens(desk.clock);
  const feedback: unknown[] = [];
  // Handlers and the caller share this one object, so a change by either shows in the next answer.
  const record = {
    candidateId: 5001,
    applicantId: person.qin,
    qinNbr: person.qin,
    candidateStatus: 'ORIENTATIONSCHEDULED',
    /** Until it is first asked for, so that it lies ahead of whatever time a test has set. */
    orientationDate: undefined as string | null | undefined,
    siteId: Number(store.number),
    preferredLanguage: 1,
    displayConfetti: true,
    firstName: person.firstName,
    lastName: person.lastName,
    preferredName: '',
    jobTitle: person.title.toUpperCase(),
    totalPay: '17.50',
    emailAddress: person.email,
    vestSize: null as string | null,
  };

  // Going to the start of the day first clears minutes and seconds. The day is the store's,
  // whatever zone the server runs in.
  const nineOClock = (daysAhead: number) =>
    moment.tz(desk.clock.now(), store.timeZone).add(daysAhead, 'days').startOf('day').hour(9).format();

  // Wraps the desk's own route with the common path and the checks on the person and the id.
  const route: Desk['route'] = (method, path, handler) =>
    desk.route(method, `${ONBOARDING}/${path}`, request => {
      if (request.person !== person) throw new Refusal(404, 'No such candidate');
      // Paths without an id fall back to the candidate's own and so pass the next check.
      const { id = record.candidateId } = request.params;
      if (Number(id) !== record.candidateId) throw new Refusal(403, 'That is another candidate');
      return handler(request);
    });

  // The handler runs only if the token check returns without throwing.
  const withToken = (handler: (request: SignedRequest) => unknown) => (request: SignedRequest) => {
    tokens.check(request);
    return handler(request);
  };

  // Needs no token, since this is where the candidate gets the first ones.
  route('POST', 'validatelogin', ({ body }) => {
    const fields = fieldsIn(body);
    if (
      fields.text('emailAddress') !== record.emailAddress ||
      fields.text('applicantId') !== record.applicantId
    )
      throw new Refusal(401, 'E-mail address and applicant id do not match');
    return { data: { candidateId: record.candidateId }, ...tokens.issue() };
  });

  route('GET', 'refreshtoken', tokens.refresh);

  route(
    'GET',
    'candidate/:id',
    withToken(() => {
      // Undefined means not asked for yet, null an open date. Only the former is filled in, or an
      // orientation put off would get a date again.
      if (record.orientationDate === undefined) record.orientationDate = nineOClock(4);
      // Copied before the flag is cleared, so the first answer still asks for confetti and later
      // ones don't.
      const data = { ...record };
      record.displayConfetti = false;
      return { data };
    }),
  );

  route(
    'POST',
    'candidate/:id',
    withToken(({ body }) => {
      const preferredName = fieldsIn(body).text('preferredName', /^[A-Za-z '’-]{1,15}$/);
      const hasSize = (body as { vestSize?: unknown }).vestSize != null;
      // Both values are checked while the arguments are built, so a bad vest size leaves the
      // preferred name unchanged too. Without a size the last argument is false, which
      // Object.assign ignores.
      Object.assign(
        record,
        { preferredName },
        hasSize && { vestSize: fieldsIn(body).text('vestSize', VEST_SIZE) },
      );
      return { message: 'Saved' };
    }),
  );

  route(
    'PUT',
    'language/:id',
    withToken(({ body }) => {
      const code = fieldsIn(body).number('preferredLanguage');
      if (code !== 1 && code !== 2) throw new Refusal(400, 'preferredLanguage must be 1 or 2');
      record.preferredLanguage = code;
      return { message: 'Saved' };
    }),
  );

  route(
    'PUT',
    'feedback',
    withToken(({ body }) => {
      const rating = fieldsIn(body).number('ratingValue');
      // Both 0 and 10 are valid ratings.
      if (rating < 0 || rating > 10) throw new Refusal(400, 'ratingValue must be from 0 to 10');
      feedback.push(body);
      return { message: 'Saved' };
    }),
  );

  addPortal(desk);

  return {
    /** A test may change it before the candidate signs in. */
    record,
    feedback,
    expireTokens: tokens.expire,

    /** To nine in the morning so many days from today, or without a number to an open date. The change is pushed. */
    moveOrientation(daysAhead?: number) {
      // Must be read before the date is overwritten. A date not yet asked for counts as one, as
      // only null means open.
      const hadDate = record.orientationDate !== null;
      const date = daysAhead === undefined ? null : nineOClock(daysAhead);
      record.orientationDate = date;
      if (!date) {
        record.candidateStatus = 'ORIENTATIONRESCHEDULEDLATER';
        return push.send(person, { title: 'Orientation rescheduled', body: 'A new date will follow.' });
      }
      // Moving a set date gives ORIENTATIONRESCHEDULED. After an open date, the next one is
      // announced as newly scheduled.
      record.candidateStatus = hadDate ? 'ORIENTATIONRESCHEDULED' : 'ORIENTATIONSCHEDULED';
      push.send(
        person,
        hadDate
          ? { title: 'New orientation date', body: `Your new date is: ${date}` }
          : { title: 'Orientation Scheduled', body: `Your orientation has been scheduled: ${date}` },
      );
    },
  };
}
