/** The survey with every type of question, and a short one for cashiers. */
export const surveyIds = { shifts: 'your-shifts', registers: 'new-registers' } as const;

/**
 * This survey names no job codes, unlike the one for registers, and comes in English and Spanish.
 * The hidden answers are JSON in base64, encoded once when the module loads; decoding gives back
 * the channel and wave number, so this hides nothing from a reader. The number of questions is
 * written out in the dialog and the card of both languages, four texts to change together.
 */
const shifts = {
  surveyId: surveyIds.shifts,
  numberOfDaysBetweenSurvays: 30,
  dismissedTo: 'home',
  hiddenAnswersEncoded: Buffer.from(JSON.stringify({ channel: 'Me@Korvani', wave: 3 })).toString('base64'),
  translations: {
    en: {
      dialog: {
        title: 'How are your shifts going?',
        description: 'Tell us what would make your day at the store easier.',
        subHeader: '8 questions, about 2 minutes',
        button: 'Take the survey',
        footer: 'Taking part is up to you. Please answer while you are on the clock.',
      },
      finished: { title: 'Thank you!', description: 'Your answers help us plan better shifts.' },
      reminder: { title: 'No time right now?', description: 'The survey waits for you on your home tab.' },
      card: {
        title: 'How are your shifts going?',
        description: '8 questions, about 2 minutes',
        button: 'Take the survey',
        footer: 'Taking part is up to you.',
      },
    },
    es: {
      dialog: {
        title: '¿Cómo te va en tus turnos?',
        description: 'Cuéntanos qué haría más fácil tu día en la tienda.',
        subHeader: '8 preguntas, unos 2 minutos',
        button: 'Responder la encuesta',
        footer: 'Participar es voluntario. Responde durante tu horario de trabajo.',
      },
      finished: { title: '¡Gracias!', description: 'Tus respuestas nos ayudan a planear mejores turnos.' },
      reminder: { title: '¿No tienes tiempo ahora?', description: 'La encuesta te espera en Inicio.' },
      card: {
        title: '¿Cómo te va en tus turnos?',
        description: '8 preguntas, unos 2 minutos',
        button: 'Responder',
        footer: 'Participar es voluntario.',
      },
    },
  },
};

/**
 * Carries a list of job codes, which goes with `enableJobCodeTargeting` below. Its texts exist in
 * English only, and it sets no number of days between surveys.
 */
const registers = {
  surveyId: surveyIds.registers,
  jobCodes: ['1-82-00-0201'],
  dismissedTo: 'home',
  translations: {
    en: {
      dialog: {
        title: 'How are the new registers?',
        description: 'You use them all day, so you know best.',
        subHeader: '2 questions',
        button: 'Tell us',
        footer: '',
      },
      finished: { title: 'Thank you!', description: 'The register team reads every answer.' },
      reminder: { title: 'Maybe later', description: 'The survey waits for you on your home tab.' },
      card: {
        title: 'How are the new registers?',
        description: '2 questions',
        button: 'Tell us',
        footer: '',
      },
    },
  },
};

/** "survey" or "app": which pop-up a developer wants to see. Without it nothing pops up; the cards still show. */
const popup = process.env.SURVEY_POPUP;

/**
 * At most one kind of pop-up is on, because both flags compare the same value. With "survey" the
 * first is true and the delay is 3 seconds; without the variable both are false and the delay is
 * 1800 seconds, half an hour. Another word, such as "both", shortens the delay but switches
 * neither on. The variable is read when the module loads, so a change needs a restart. The
 * priority list names only the registers survey, though both are sent.
 */
export const feedback = {
  enableSurveySaysSurveys: popup === 'survey',
  enableAppInitiatedSurveys: popup === 'app',
  surveyDelayTimeSeconds: popup ? 3 : 1800,
  enableJobCodeTargeting: true,
  opinaraSurveys: [shifts, registers],
  surveyPriority: [surveyIds.registers],
};
