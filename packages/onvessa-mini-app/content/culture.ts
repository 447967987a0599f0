/*
 * Holds the text of the culture page in English and Spanish: an introduction in two parts, then a
 * list with one section for each promise. A section joins a picture name and a title to short
 * pieces of advice, each split into a lead-in and the sentence that explains it. The introduction
 * and the list depend on each other, since the text states how many promises there are. The two
 * language versions are written side by side in the same `say` call, so a change of meaning in one
 * should be made in the other at the same moment.
 */
import { inBothLanguages } from './inBothLanguages';
import type { Section } from './types';

/**
 * The number four is written into `subHeader`, `description` and `subDescription` and is also the
 * length of `list`; a fifth section would make all three wrong in both languages. Each `tip` ends
 * in a colon and a space so that its `note` can follow on the same line: 'Look up: ' and 'A
 * customer who…' read as one sentence, and without the space they would run together. `imageUri`
 * holds a bare name such as 'serviceBanner', not an address. `satisfies` checks the list against
 * Section but keeps its inferred type, so `items` stays known as tip and note pairs.
 */
export const getCultureTexts = inBothLanguages(say => ({
  subHeader: say('Four promises', 'Cuatro promesas'),
  description: say(
    'The Korvan sisters never wrote a rule book. They taped four promises to the dashboard of their van, where they could see them at every stop.',
    'Las hermanas Korvan nunca escribieron un reglamento. Pegaron cuatro promesas en el tablero de su camioneta, para verlas en cada parada.',
  ),
  subDescription: say(
    'The same four hang in every break room today. When you are not sure what to do, start with them.',
    'Hoy esas cuatro promesas cuelgan en cada sala de descanso. Cuando no sepas qué hacer, empieza por ellas.',
  ),
  list: [
    {
      imageUri: 'serviceBanner',
      title: say('Be a good neighbor', 'Sé buen vecino'),
      items: [
        {
          tip: say('Look up: ', 'Levanta la vista: '),
          note: say(
            'A customer who seems lost matters more than the box in your hands.',
            'Un cliente que parece perdido importa más que la caja que tienes en las manos.',
          ),
        },
        {
          tip: say('Walk along: ', 'Acompaña: '),
          note: say(
            'Take people to the shelf instead of pointing at it.',
            'Lleva a la persona hasta el estante en lugar de señalarlo.',
          ),
        },
        {
          tip: say('See it through: ', 'Llega hasta el final: '),
          note: say(
            'If you cannot help, find someone who can and stay until they arrive.',
            'Si no puedes ayudar, busca a quien sí pueda y espera a que llegue.',
          ),
        },
      ],
    },
    {
      imageUri: 'respectBanner',
      title: say('Make room for everyone', 'Haz lugar para todos'),
      items: [
        {
          tip: say('Learn the name: ', 'Aprende el nombre: '),
          note: say('Ask how it is said, and say it that way.', 'Pregunta cómo se pronuncia y dilo así.'),
        },
        {
          tip: say('Ask the quiet ones: ', 'Pregunta a quien calla: '),
          note: say(
            'The best idea in the room may not be the loudest.',
            'La mejor idea no siempre es la que más se oye.',
          ),
        },
        {
          tip: say('Share the load: ', 'Comparte la carga: '),
          note: say(
            'Nobody lifts the heavy things, or closes the store, alone.',
            'Nadie levanta lo pesado ni cierra la tienda a solas.',
          ),
        },
      ],
    },
    {
      imageUri: 'excellenceBanner',
      title: say('Leave it better', 'Déjalo mejor'),
      items: [
        {
          tip: say('Think of the next shift: ', 'Piensa en el siguiente turno: '),
          note: say(
            'Hand over your aisle the way you would like to find it.',
            'Entrega tu pasillo como te gustaría encontrarlo.',
          ),
        },
        {
          tip: say('Fix small things now: ', 'Arregla lo pequeño ya: '),
          note: say(
            'A spill or a wrong label takes a minute today and an hour tomorrow.',
            'Un derrame o una etiqueta equivocada toman un minuto hoy y una hora mañana.',
          ),
        },
        {
          tip: say('Pass it on: ', 'Compártelo: '),
          note: say(
            'When you find a better way, show someone.',
            'Cuando encuentres una forma mejor, enséñasela a alguien.',
          ),
        },
      ],
    },
    {
      imageUri: 'integrityBanner',
      title: say('Give fair weight', 'Pesa lo justo'),
      items: [
        {
          tip: say('Keep the price true: ', 'Respeta el precio: '),
          note: say(
            'What the shelf says is what the customer pays.',
            'Lo que dice el estante es lo que paga el cliente.',
          ),
        },
        {
          tip: say('Count every minute: ', 'Cuenta cada minuto: '),
          note: say(
            'All the time you work goes on the clock, and all of it is paid.',
            'Todo el tiempo que trabajas se registra, y todo se paga.',
          ),
        },
        {
          tip: say('Speak up: ', 'Alza la voz: '),
          note: say(
            'Tell us about a mistake or a worry, and no one can hold it against you.',
            'Cuéntanos un error o una inquietud; nadie puede tomar represalias por ello.',
          ),
        },
      ],
    },
  ] satisfies Section[],
}));
