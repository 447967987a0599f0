/*
 * Registers the assistant's routes at a desk and ties each request to a person. Routes that speak
 * for somebody first check that this is the holder of the token; those that need more than the
 * name then build an Asking from the text, the home store, its staff and the time there, and hand
 * it to the answering code. The vpis map is made once per desk and shared by all its askings, so
 * what one answer puts there is still there for the next.
 */
import { findPerson, findPersonByQin, type Item, type Person } from '../../company';
import { type Desk, Refusal, type SignedRequest } from '../../desk';
import { homeStoreOf, storeTime } from '../time/timeCard';
import { ASSISTANT, type Asking, type Sources, simplify } from './asking';
import { extraHours } from './attendance';
import { daysFrom } from './calendar';
import { converse, reply, welcome } from './converse';
import { answerScan } from './intents/items';
import { TEAMS, teamSchedule } from './intents/schedules';
import { addLibrary } from './library';
import { addModulars } from './modulars';
import { addItemLookups } from './nearby';
import { addStoreMaps } from './storeMap';
import { addVerdicts } from './verdicts';

export { ASSISTANT } from './asking';
export { STORE_MAPS } from './storeMap';

interface About {
  readonly user?: { readonly userId?: string };
  readonly source_language?: string;
}

/**
 * The same details come under two spellings: converse reads metadata, while welcome and scan read
 * metaData. All fields are optional because they come from outside, so each route checks what it
 * needs.
 */
interface Body {
  readonly conversationId?: string;
  readonly message?: { readonly query?: unknown };
  readonly entities?: { readonly number?: readonly string[] };
  readonly metadata?: About;
  readonly metaData?: About;
}

const bodyOf = ({ body }: SignedRequest) => (body ?? {}) as Body;

/** Only support staff may ask in another's name. */
function checked(named: Person | undefined, { person, impersonating }: SignedRequest) {
  // People are compared by identity, so named must be the company's own object. An unknown person
  // gets the same refusal as a colleague's name.
  if (!named || (named !== person && !impersonating))
    throw new Refusal(403, 'The user is not the holder of the token');
  return named;
}

/** Ask Dunmere: a keyword matcher over the company's staff, schedules, items and figures. */
export function addAssistant(desk: Desk, sources: Sources) {
  const vpis = new Map<Person, Item>();

  function askingOf(person: Person, { origin }: SignedRequest, question = ''): Asking {
    const store = homeStoreOf(person);
    const now = storeTime(person, desk.clock.now());
    const staff = sources.company.staffOf(store);
    // This comes before the answer, so that presence and hours are read after those due have been
    // clocked in. It runs for each Asking, on the GET routes too.
    for (const colleague of staff) if (!sources.isAbsent(colleague, now)) sources.clockInIfDue(colleague);
    return { ...sources, text: simplify(question), person, store, staff, now, origin, vpis };
  }

  const userOf = (about: About | undefined, request: SignedRequest) =>
    checked(findPerson(about?.user?.userId ?? ''), request);

  function dateIn({ query: { date = '' } }: SignedRequest, person: Person) {
    if (!/^\d{4}-\d\d-\d\d$/.test(date)) throw new Refusal(400, 'A date is needed');
    return storeTime(person, date);
  }

  desk.route('POST', `${ASSISTANT}/zelq-multi-instance/v1/assistant/converse`, request => {
    const { conversationId, message, metadata } = bodyOf(request);
    // Only the type of the query is checked, so an empty text goes through to the intents.
    if (!conversationId || typeof message?.query !== 'string')
      throw new Refusal(400, 'conversationId and message.query are needed');
    return converse(askingOf(userOf(metadata, request), request, message.query));
  });

  desk.route('POST', `${ASSISTANT}/zelq-welcome/v1/welcome`, request => {
    const { metaData } = bodyOf(request);
    return welcome(userOf(metaData, request), metaData?.source_language === 'ES');
  });

  function scan(request: SignedRequest) {
    const { entities, metaData } = bodyOf(request);
    // The first number alone counts. It must be text, because a JSON number could not keep the
    // leading zeros of a code.
    const code = entities?.number?.[0];
    if (typeof code !== 'string') throw new Refusal(400, 'entities.number must hold the code as text');
    const asking = askingOf(userOf(metaData, request), request);
    // The parameter must be exactly 'true'; with anything else an item's code shows the item and
    // not its modular.
    return reply('scan', answerScan(code, request.query.modularUpc === 'true', asking));
  }
  // Builds for the "teflon" environment ask version 0.
  for (const version of [0, 1]) desk.route('POST', `${ASSISTANT}/zelq-scan/v${version}/scan`, scan);

  desk.route('GET', `${ASSISTANT}/zelq-schedule/v1/zosh`, request => {
    const person = checked(findPersonByQin(request.query.qin ?? ''), request);
    return extraHours(person, daysFrom(dateIn(request, person), 7), askingOf(person, request));
  });

  desk.route('GET', `${ASSISTANT}/zelq-schedule/v1/department`, request => {
    // The team is looked up before the person, so an unknown team gives 404 even where the person
    // would be refused with 403.
    const team = TEAMS.find(({ department }) => department === request.query.number);
    if (!team) throw new Refusal(404, 'There is no such team');
    const person = checked(findPersonByQin(request.query.qin ?? ''), request);
    return reply('schedule', [teamSchedule(team, dateIn(request, person), askingOf(person, request))]);
  });

  // Phones recognise speech by themselves, so there is no key to hand out.
  desk.route('GET', `${ASSISTANT}/zelq-multi-instance/v1/assistant/stt-credentials`, () => ({
    type: 'device',
  }));

  addItemLookups(desk, sources);
  addStoreMaps(desk);
  addLibrary(desk);
  // The results of these two go up to the caller, while the three calls before them only add to
  // the desk.
  return { printJobs: addModulars(desk), ...addVerdicts(desk) };
}
