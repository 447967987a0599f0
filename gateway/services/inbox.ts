/*
 * Lets an associate read, count and mark the messages of a box. Each of the three routes goes
 * through ownerOf, which decides whose box the request may open and posts the first messages when
 * that box is new, so even a read can add to it. Messages are then sent in two groups by source,
 * of which from_time narrows only one.
 */
import { type Company, IMPERSONATOR_GROUP, type Message, type NewMessage, type Person } from '../company';
import { both } from '../content/bothLanguages';
import { type Desk, Refusal, SERVICES, type SignedRequest } from '../desk';

export const INBOX_MESSAGES = `${SERVICES}/store/systems-inbox/v1/inbox/v1/messages`;

const HOUR = 3_600_000;
const COUNTED_DAYS = 21;

/** What everybody finds at the first start, and how many hours old it is. */
const FIRST_MESSAGES: readonly (NewMessage & { readonly hoursAgo: number })[] = [
  {
    hoursAgo: 3,
    title: 'Team meeting on Friday',
    text: 'We meet at 9:00 in the break room. It is paid time, so clock in first.',
    customPayload: {
      alertTitle: { 'en-US': 'Team meeting on Friday', 'es-MX': 'Reunión de equipo el viernes' },
      alertText: {
        'en-US': 'We meet at 9:00 in the break room. It is paid time, so clock in first.',
        'es-MX': 'Nos vemos a las 9:00 en la sala de descanso. Es tiempo pagado: registra tu entrada.',
      },
    },
  },
  {
    hoursAgo: 100,
    read: true,
    title: 'Welcome to Me@Korvani',
    text: 'Changes to your schedule and answers to your requests will arrive here.',
    customPayload: {
      alertTitle: both('Welcome to Me@Korvani', 'Te damos la bienvenida a Me@Korvani'),
      alertText: both(
        'Changes to your schedule and answers to your requests will arrive here.',
        'Aquí llegarán los cambios de tu horario y las respuestas a tus solicitudes.',
      ),
    },
  },
];

/**
 * Lower-cases first, so that the pattern also finds a suffix in capitals: USER1.S00100 and user1
 * both become user1.
 */
const withoutSuffix = (userId = '') => userId.toLowerCase().replace(/\.s\d+/, '');
const timeOf = ({ metaData }: Message) => Date.parse(metaData.createTs);
const toSent = ({ component, metaData }: Message) => ({ component, metaData });

/** The inbox service: the message boxes that the other services post into. */
export function addInbox(desk: Desk, { associates, messages }: Company) {
  const welcomed = new Set<Person>();

  /** A user id names the same person with or without its store suffix. */
  function ownerOf({ headers, person, impersonating }: SignedRequest) {
    for (const name of ['x-appuuid', 'x-appid', 'x-userid'])
      if (!headers[name]) throw new Refusal(400, `${name} is missing`);
    const owner = associates.find(({ login }) => withoutSuffix(login) === withoutSuffix(headers['x-userid']));
    // Viewing the box of somebody else takes both an impersonating request and membership in the
    // group.
    const mayView = impersonating && person.groups.includes(IMPERSONATOR_GROUP);
    // An unknown user id gets the same refusal as the box of somebody else, so the answer does not
    // tell which it was.
    if (!owner || (owner !== person && !mayView)) throw new Refusal(403, 'Not your inbox');

    // At the first request, so that they are recent also when a test has set the clock.
    if (!welcomed.has(owner)) {
      welcomed.add(owner);
      for (const { hoursAgo, ...message } of FIRST_MESSAGES)
        messages.post(owner, { ...message, quiet: true, time: desk.clock.now() - hoursAgo * HOUR });
    }
    return owner;
  }

  desk.route('GET', INBOX_MESSAGES, request => {
    const all = messages.of(ownerOf(request));
    const { from_time: fromTime } = request.query;
    // The time comes without an offset and means UTC, so Z is added; without it, a date with a
    // time would be read as local time. With no from_time, since is 0 and the messages are sent in
    // full.
    const since = fromTime ? Date.parse(`${fromTime}Z`) : 0;
    if (Number.isNaN(since)) throw new Refusal(400, 'from_time is no time');

    const pushed = all.filter(({ source }) => source === 'pelko');
    // Older messages go out as flags only, so that the app still learns what was read or deleted
    // without getting the text again. For a from_time of 12:00, a message of 11:59 is listed here
    // and one of 12:00 goes out in full.
    const messageStates = pushed
      .filter(message => timeOf(message) < since)
      .map(({ metaData: { alertId, readInd, deleteInd } }) => ({
        messageId: alertId,
        messageFlags: { readInd, deleteInd },
      }));
    return {
      pelko: { status: 200, messages: pushed.filter(message => timeOf(message) >= since).map(toSent) },
      pelkoStates: { messageStates },
      scheduling: { status: 200, messages: all.filter(({ source }) => source === 'scheduling').map(toSent) },
    };
  });

  desk.route('GET', `${INBOX_MESSAGES}/count`, request => {
    // Messages of both sources count, if they are neither read nor deleted and at most 21 days
    // old.
    const since = desk.clock.now() - COUNTED_DAYS * 24 * HOUR;
    const unread = messages
      .of(ownerOf(request))
      .filter(({ metaData }) => !metaData.readInd && !metaData.deleteInd);
    return { count: unread.filter(message => timeOf(message) >= since).length };
  });

  desk.route('PUT', INBOX_MESSAGES, request => {
    const owner = ownerOf(request);
    const updates = request.body;
    // The whole list is checked before the first update, so a malformed entry changes nothing.
    if (!Array.isArray(updates) || !updates.every(update => update?.messageId != null && update.createTs))
      throw new Refusal(400, 'Send a list of updates, each with messageId and createTs');
    for (const { messageId, readInd, deleteInd } of updates) {
      // The app adds the shift to the id of a swap.
      const [id = ''] = String(messageId).split('_');
      // Flags can only be switched on here: one that is false or missing is left out of the
      // update.
      messages.update(owner, id, {
        ...(readInd && { readInd: true }),
        ...(deleteInd && { deleteInd: true }),
      });
    }
    // Counts the entries sent, repeated ids included, and not the messages changed.
    return { updated: updates.length };
  });
}
