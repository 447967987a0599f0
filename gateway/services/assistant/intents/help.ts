/*
 * Answers questions about the assistant itself, the asker, the store and its rules, mostly with
 * fixed cards. Each entry pairs a pattern with a function from the Asking to messages. None of
 * these functions gives up, so the first pattern that matches settles the answer and the order of
 * the list counts: 'hello phone' is a greeting, not a question for the store's number.
 */
import { between } from '../../../company';
import { type Asking, type Intent, type Message, offer, say } from '../asking';
import { ARTICLES, LIBRARY } from '../library';

/**
 * The name is both the key in ARTICLES and the last part of the page's address, so renaming a key
 * changes the address too.
 */
function article(name: keyof typeof ARTICLES, { origin }: Asking) {
  const { title, source, description } = ARTICLES[name];
  return { title, source, description, url: `${origin}${LIBRARY}/pages/${name}`, openInApp: true };
}

/** On the company's own site, which only the managed browser may open. */
const managedPage = (title: string, description: string, path: string) => ({
  title,
  description,
  source: 'Associate portal',
  url: `portal.korvani.example/${path}`,
});

/**
 * The film and its picture are addressed from the origin that came with the question, as the
 * articles are.
 */
const liftingVideo = ({ origin }: Asking) => ({
  title: 'Lift safely in four steps',
  url: `${origin}${LIBRARY}/lifting.mp4`,
  thumbnail: `${origin}${LIBRARY}/lifting.png`,
  duration: '0:12',
  type: 'FILE',
});

/**
 * The answer's type is narrower than the one Intent allows: it leaves out undefined, so an entry
 * made here cannot pass a question on to later intents.
 */
const intent = (name: string, pattern: RegExp, answer: (asking: Asking) => readonly Message[]): Intent => ({
  name,
  pattern,
  answer,
});

/**
 * A bare 'help' gets the CAPABILITIES_CARD, while a longer phrase gets CAPABILITIES_V3. A greeting
 * may have up to ten characters after its word, so 'hello there' is greeted but 'hello where are
 * the batteries' goes on to later intents. A store number kept as 123-456-7890 is shown as (123)
 * 456-7890 and dialled as 1234567890. Safety stands before training, so a question with both words
 * gets the safety list.
 */
export const helpIntents: readonly Intent[] = [
  intent('capabilities', /^help$|\bwhat can (i|you)\b/, ({ text }) => [
    say('I can help with these topics.'),
    { type: text === 'help' ? 'CAPABILITIES_CARD' : 'CAPABILITIES_V3' },
  ]),
  intent('greeting', /^(hi|hello|hey|hola|thanks|thank you)\b.{0,10}$/, ({ person }) => [
    say(`Always glad to help, ${person.firstName}.`),
    offer('What can you do?'),
  ]),
  intent('give_feedback', /\bfeedback\b/, () => [{ type: 'FEEDBACK_PROMPT_CARD' }]),
  intent('email', /\be? ?mails?\b/, ({ person }) => [
    {
      type: 'EMAIL_CARD',
      data: [
        { label: 'New', count: between(1, 6, 'new mail', person.qin) },
        { label: 'Flagged', count: between(0, 3, 'flagged mail', person.qin) },
      ],
    },
  ]),
  intent('store_phone', /\bphone\b/, ({ store }) => [
    {
      type: 'PHONE_MESSAGE',
      preNumberMessage: `You can reach ${store.name} at`,
      displayNumber: store.phone.replace(/^(\d+)-/, '($1) '),
      callNumber: store.phone.replace(/\D/g, ''),
      postNumberMessage: 'during store hours.',
    },
  ]),
  intent(
    'store_info',
    /\b(address|store hours|store (open|close))\b/,
    ({ store: { name, number, address } }) => [
      say(
        `${name} (#${number}) is at ${address.line}, ${address.city}, and is open from 6 AM to 11 PM. More at https://www.korvani.example/store/${number}`,
      ),
    ],
  ),
  intent('associate_number', /\b(qin|associate number|hire date|when was i hired)\b/, ({ person }) => [
    say(`Your associate number is ${person.qin}, and you were hired on ${person.hireDate}.`),
  ]),
  intent('open_inventory_app', /\binventory (app|management)\b/, () => [
    say('Inventory work is done in its own app.'),
    offer({
      type: 'LAUNCH_APP_CHIP',
      text: 'Open Inventory Management',
      icon: 'ExternalLinkIcon',
      url: 'invmgmt://',
      app: 'Inventory Management',
      highlight: true,
    }),
  ]),
  intent('time_clock', /\bclock (in|out)\b/, () => [
    say('You can do that on the time clock.'),
    offer({
      type: 'NAVIGATE_CHIP',
      text: 'Open the time clock',
      icon: 'ClockIcon',
      route: 'timeClock',
      highlight: true,
    }),
  ]),
  intent('health_info', /\b(covid|coronavirus|sick|flu)\b/, asking => [
    {
      type: 'CORONAVIRUS_INFO',
      articles: [article('feeling-sick', asking)],
      pages: [managedPage('Emergency leave', 'Who can take it, and how to ask for it.', 'leave')],
    },
  ]),
  intent('safety_info', /\b(safety|spills?)\b/, asking => [
    {
      type: 'INFO_MEDIA_LIST',
      articles: [article('spills', asking), article('lifting', asking)],
      pages: [managedPage('Safety manual', 'All the rules for the sales floor and the backroom.', 'safety')],
      videos: [liftingVideo(asking)],
    },
  ]),
  intent('training', /\b(training|lift|lifting|zone|zoning)\b/, asking => [
    {
      type: 'TRAINING_CARD',
      articles: [article('lifting', asking), article('zoning', asking)],
      videos: [liftingVideo(asking)],
    },
  ]),
];
