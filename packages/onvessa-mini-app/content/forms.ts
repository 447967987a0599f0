/*
 * Builds the wording of the feedback form and of the vest and badge form. Each callback runs twice
 * while the module loads, once with a `say` that keeps the first text and once with one that keeps
 * the second, so both objects exist before a screen asks. The exported getters then pick one of
 * the two by language, and repeated calls return the same object.
 */
import { inBothLanguages } from './inBothLanguages';

/**
 * `CandidateFeedback` reads these keys by name and also hands the whole object to
 * `RatingSelector`, so a renamed key, `sucessMessage` included, has to change there too.
 */
export const getFeedbackMockJson = inBothLanguages(say => ({
  headerText: say('We would love your feedback', 'Nos encantaría recibir tus comentarios'),
  subText: say(
    'Please take a moment to rate your experience',
    'Tómese un momento para calificar su experiencia',
  ),
  subText2: say(
    'How likely are you to recommend this application to others for their hiring process?',
    '¿Qué probabilidad hay de que recomiende esta aplicación a otras personas para su proceso de contratación?',
  ),
  label1: say('Not at\nall likely', 'Nada\nprobable'),
  label2: say('Extremely\nlikely', 'Extremadamente\nprobable'),
  subHeader: say(
    'Please share why you gave this application that rating (optional)',
    'Comparta por qué le otorgó esa calificación a esta aplicación (opcional)',
  ),
  inputTitle: say('Your feedback is valuable', 'Tus comentarios son valiosos'),
  sucessMessage: say('Thanks for your feedback', 'Gracias por tus comentarios'),
  errorResponse: say(
    'We’re having technical difficulties.\nPlease try again.',
    'Estamos teniendo dificultades técnicas.\nInténtalo de nuevo.',
  ),
  errorMessage: say('*Required response', '*Respuesta requerida'),
  buttonText: say('Submit feedback', 'Enviar comentarios'),
}));

/**
 * The order of `myVestSizes` is part of the contract: `CustomizeGearScreen` pairs it by position
 * with its `SIZE_CODES`, so 'Medium' and 'Mediano', both at index 1, stand for 'M'. Insert, remove
 * or move a size in both lists together. `save` is the message after a successful save, while
 * `buttonTitle` labels the button.
 */
export const getCustomizeGearDataJson = inBothLanguages(say => ({
  save: say('Saved', 'Guardado'),
  size: say('Size', 'Tamaño'),
  myVest: say('Your vest', 'Tu chaleco'),
  myVestDesc: say(
    'We want to be ready for you,\nplease provide the vest size \nyou prefer',
    'Queremos estar listos para ti, \nproporciona el tamaño de chaleco \nque prefieras',
  ),
  myBadge: say('Preferred name', 'Nombre preferido'),
  myBadgeName: say('Enter preferred name', 'Ingresa tu nombre preferido'),
  myBadgeDesc: say(
    'This is the opportunity for you to choose the name that is going to be shown on your badge',
    'Esta es la oportunidad para que elijas el nombre que se mostrará en tu insignia',
  ),
  myVestSizes: [
    say('Small', 'Pequeño'),
    say('Medium', 'Mediano'),
    say('Large', 'Grande'),
    say('Extra Large', 'Extra grande'),
    '2XL',
    '3XL',
    '4XL',
    '5XL',
    '6XL',
  ],
  myVestHelpText: say(
    'These sizes will reflect standard adult t-shirt sizes',
    'Estos tamaños reflejarán los tamaños estándar de camisetas para adultos',
  ),
  errorMessage: say('Response Required', 'Respuesta requerida'),
  errorBadgeName: say(
    "Badge name only accepts A-Z, hyphen (-), or apostrophe (')",
    "El nombre de la insignia solo acepta A-Z, guión (-) o apóstrofo (')",
  ),
  apiError: say(
    'We’re having technical difficulties.\nPlease try again.',
    'Estamos teniendo dificultades técnicas.\nInténtalo de nuevo',
  ),
  buttonTitle: say('Save', 'Guardar'),
}));
