/*
 * Turns a question into messages by trying a fixed list of intents in order, and shapes the
 * greeting of a new conversation. The first intent whose pattern matches and whose answer gives
 * messages wins; reply then gathers the chips, adds those that ask for a verdict and wraps it all
 * as JSON text. The welcome goes round reply, so it carries no verdict chips.
 */
import { randomUUID } from 'node:crypto';
import type { Person } from '../../company';
import { type Asking, type Intent, type Message, offer, say } from './asking';
import { helpIntents } from './intents/help';
import { itemIntents, modularIntent } from './intents/items';
import { metricIntents } from './intents/metrics';
import { peopleIntents } from './intents/people';
import { scheduleIntents } from './intents/schedules';
import { vpiIntents } from './intents/vpi';

// The more particular come first. Any words at all may be the name of an item.
const INTENTS: readonly Intent[] = [
  ...vpiIntents,
  modularIntent,
  ...metricIntents,
  ...scheduleIntents,
  ...peopleIntents,
  ...helpIntents,
  ...itemIntents,
];

const COMPLAINTS = [
  "It didn't understand me",
  'The information is wrong',
  'I was looking for something else',
];

/**
 * Both chips carry the same requestId, so either verdict names the same answer.
 */
function verdictChips(intent: string, requestId: string) {
  const praise = {
    category: `${intent}: Helpful`,
    feedback: 'Helpful',
    like: true,
    requestId,
    postToSlack: true,
  };
  return [
    { type: 'FEEDBACK_CHIP', text: 'Helpful', icon: 'ThumbUpIcon', data: praise },
    {
      type: 'NAVIGATE_CHIP',
      text: 'Not helpful',
      icon: 'ThumbDownIcon',
      route: 'responseFeedback',
      params: { intent, requestId, options: COMPLAINTS },
    },
  ];
}

const envelope = (intentName: string, messages: readonly Message[]) => ({
  intentName,
  rawResponse: JSON.stringify({ messages }),
});

/** An answer as the app gets it. Its chips end with the question whether it helped. */
export function reply(intent: string, messages: readonly Message[]) {
  const chips = messages.flatMap(({ suggestions }) => (suggestions ?? []) as object[]);
  // A message with suggestions gives up its chips to the one offer at the end and is then dropped,
  // even if its list is empty. Other fields on such a message would be lost.
  const shown = messages.filter(({ suggestions }) => !suggestions);
  return envelope(intent, [...shown, offer(...chips, ...verdictChips(intent, randomUUID()))]);
}

export function converse(asking: Asking) {
  for (const { name, pattern, answer } of INTENTS) {
    // An answer of undefined passes the question on: 'how many' with a single fitting item leaves
    // item_choice for item_location. An empty list would count as an answer. Patterns must not
    // have the g flag, as test would then remember its position between questions.
    const messages = pattern.test(asking.text) && answer(asking);
    if (messages) return reply(name, messages);
  }
  return reply('fallback', [say("Sorry, I don't know that one yet."), offer('What can you do?')]);
}

export function welcome({ firstName }: Person, isSpanish: boolean) {
  // The first two texts are the lines of the card and the rest become suggestions, so new
  // questions belong at the end.
  const [displayText, supplementalText, ...questions] = isSpanish
    ? [
        `¡Hola, ${firstName}!`,
        'Pregúntame por un artículo, tu horario o las ventas.',
        '¿Trabajo mañana?',
        '¿Dónde están las pilas?',
        'Ventas de ayer',
        '¿Quién es el CSM hoy?',
      ]
    : [
        `Hi ${firstName}, how can I help?`,
        'Ask me about an item, your schedule, your team or the store.',
        'Do I work tomorrow?',
        'Where are batteries?',
        'Store sales yesterday',
        'Who is the CSM today?',
        'What can you do?',
      ];
  const suggestions = questions.map(title => ({ title }));
  return envelope('welcome', [{ type: 'WELCOME', displayText, supplementalText, suggestions }]);
}
