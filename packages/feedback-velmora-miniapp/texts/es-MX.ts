/*
 * Holds the Mexican Spanish wording of the feedback screens, grouped by the screen, form or
 * message that shows it. Its shape is derived from the English texts, which are also needed at run
 * time because the topic values are taken over from them unchanged.
 */
import type { SameKeys } from '@velmora/texts';
import { enUS } from './en-US';

/**
 * The type is computed from the English object, so keys change in both places together. The star
 * is part of the wording: a label that ends in one, such as the topic label, relies on the caption
 * in the same group to explain it.
 */
const esMX: SameKeys<typeof enUS> = {
  common: {
    close: 'Cerrar',
    impersonation: 'Modo suplantado',
    tryAgain: 'Intentar de nuevo',
  },
  screenTitles: {
    feedback: 'Comentarios',
    generalFeedback: 'Comentarios generales',
    featureRequest: 'Sugerir una función',
    reportProblem: 'Reportar un problema',
  },
  menuScreen: {
    headline: '¡Valoramos tu opinión!',
    general: 'Comentarios generales',
    featureRequest: 'Sugerir una función',
    reportProblem: 'Reportar un problema',
  },
  feedbackSimpleForm: {
    caption: '*Obligatorio',
    topicLabel: 'Elige un tema*',
    explainLabel: 'Explica',
    bugLabel: 'el problema',
    featureLabel: 'tu idea',
    feedbackPlaceholder: 'Tu opinión es valiosa',
    submitButton: 'Enviar comentarios',
    // A topic is sent as it is shown, and the service sorts requests by the English names.
    topicValues: enUS.feedbackSimpleForm.topicValues,
  },
  feedbackForm: {
    requiredResponse: '*Respuesta obligatoria',
  },
  feedbackAsusSurveyScreen: {
    headline: 'La encuesta no está disponible en este momento',
  },
  feedbackAsusSurveyForm: {
    caption: '*Obligatorio',
    disagree: 'Muy en desacuerdo',
    agree: 'Muy de acuerdo',
    additionalFeedback: 'Agrega más comentarios (opcional)',
    additionalFeedbackPlaceholder: 'Tu opinión es valiosa',
    submitButton: 'Enviar comentarios',
  },
  feedbackDialog: {
    title: '¡Tu opinión importa!',
    description: 'Nos gustaría saber qué piensas de la aplicación Me@Korvani.',
    button: 'Dar mi opinión',
  },
  outbox: {
    feedback: 'tus comentarios',
  },
  snackbarMessage: {
    error: 'Tenemos dificultades técnicas. Inténtalo de nuevo.',
    success: '¡Gracias por tus comentarios!',
  },
};

/**
 * The default export, whereas the English texts are imported by name.
 */
export default esMX;
