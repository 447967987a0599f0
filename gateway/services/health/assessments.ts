import { randomUUID } from 'node:crypto';
import type { Person } from '../../company';
import { type Desk, Refusal, type SignedRequest } from '../../desk';

export interface Assessment {
  readonly id: string;
  readonly person: Person;
  readonly time: number;
  readonly atRisk: boolean;
  /** Only for someone at risk. */
  readonly returnTime?: number;
  /** By question id. */
  readonly answers: Answers;
}

export type Answers = Readonly<Record<string, readonly string[] | undefined>>;

/** Picks the wording for a request's language. */
export type Say = (english: string, spanish: string) => string;

export const sayIn =
  (language = ''): Say =>
  (english, spanish) =>
    language.startsWith('es') ? spanish : english;

const QUARANTINE_DAYS = 10;

/** At noon UTC: the app reads this day in UTC on its card and in local time in a message, and both must agree. */
function returnTimeAfter(onset: number) {
  const day = new Date(onset);
  day.setUTCDate(day.getUTCDate() + QUARANTINE_DAYS);
  return day.setUTCHours(12, 0, 0, 0);
}

/** What both versions of the health service share: the assessments, and who may call. */
export function createAssessments(desk: Desk) {
  const all: Assessment[] = [];

  return {
    all,
    lastOf: (person: Person) => all.findLast(assessment => assessment.person === person),

    /** The quarantine counts from the day on which the symptoms began, or from today. */
    add(person: Person, answers: Answers, atRisk: boolean, since?: number) {
      const time = desk.clock.now();
      const returnTime = atRisk ? returnTimeAfter(since || time) : undefined;
      const assessment = { id: randomUUID(), person, time, atRisk, returnTime, answers };
      all.push(assessment);
      return assessment;
    },

    route(method: 'GET' | 'POST', path: string, handler: (request: SignedRequest) => unknown) {
      desk.route(
        method,
        path,
        request => {
          if (desk.tokens.holderOf(request.headers['kv_sec.auth_token']) !== request.person)
            throw new Refusal(401, 'KV_SEC.AUTH_TOKEN must hold the bare access token');
          return handler(request);
        },
        'bearer',
      );
    },
  };
}

export type Assessments = ReturnType<typeof createAssessments>;

/** The service writes UTC without saying so. */
export const withoutOffset = (time: number) => new Date(time).toISOString().slice(0, 19);
