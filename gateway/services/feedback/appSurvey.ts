const question = (number: number, answerType: string, english: string, spanish: string) => ({
  id: `app-question-${number}`,
  number,
  answerType,
  showCommentBox: false,
  translations: [
    { languageCode: 'EN', content: english },
    { languageCode: 'ES', content: spanish },
  ],
});

/** The app's satisfaction survey. The service lists the questions in no particular order. */
export const appSurvey = {
  id: 'app-satisfaction',
  questions: [
    question(3, 'OPEN_ENDED', 'What should we improve first?', '¿Qué deberíamos mejorar primero?'),
    question(1, 'ONE_TO_FIVE', 'Me@Korvani is easy to use.', 'Me@Korvani es fácil de usar.'),
    {
      ...question(2, 'ONE_TO_FIVE', 'Me@Korvani saves me time at work.', 'Me@Korvani me ahorra tiempo.'),
      showCommentBox: true,
    },
  ],
};

/** The topics of the request forms. English has none of its own, so the app offers its built-in ones. */
export const widgetConfig = {
  translations: {
    ES: {
      categories: [
        'Ask Dunmere',
        'Autoevaluación de salud',
        'Bandeja de entrada',
        'Mi equipo',
        'Horario',
        'Tiempo y asistencia',
        'Walkie-talkie',
        'Other',
      ],
    },
  },
};
