/*
 * Builds the questions of each workflow step and the result shown at the end, and decides the risk
 * from the answers. The second step depends on the first, so stepsFor has to be called again with
 * the answers so far. A result is written from a stored assessment and not from its answers, so it
 * also fits one made by the other version.
 */
import { type Answers, type Assessment, type Say, withoutOffset } from './assessments';

const [MAIN_HEADER, SUB_HEADER, PARAGRAPH, CONTINUATION] = [1, 2, 3, 4];
const [TEXT, EPOCH, HYPERLINK] = [1, 2, 3];
const [NORMAL, NONE_OF_THE_ABOVE] = [1, 2];

/**
 * Rows are numbered from 0 in the order given, and a row without a type is plain text. A sentence
 * that goes on in a continuation ends with a space, so the parts read on when joined.
 */
const messages = (...rows: (readonly [section: number, text: string, type?: number])[]) =>
  rows.map(([section, text, type = TEXT], order) => ({ order, section, type, text }));

const option = (value: string, label: string, type = NORMAL) => ({ value, label, type });

/**
 * Ticking none together with a symptom still counts as having symptoms; an empty or missing list
 * does not.
 */
const hasSymptoms = (answers: Answers) => answers.symptoms?.some(value => value !== 'none') ?? false;

export const isAtRisk = (answers: Answers) => hasSymptoms(answers) || answers.tested?.[0] === 'yes';

/** The steps of a run, as far as the answers so far decide them. */
export function stepsFor(answers: Answers, say: Say) {
  const symptoms = {
    introMessage: messages(
      [MAIN_HEADER, say('Before your shift', 'Antes de tu turno')],
      [PARAGRAPH, say('A few questions keep your team safe. ', 'Unas preguntas protegen a tu equipo. ')],
      [CONTINUATION, say('It takes less than a minute.', 'Toma menos de un minuto.')],
    ),
    questions: [
      {
        questionId: 'symptoms',
        questionType: 'checkbox',
        question: say('Do you have any of these today?', '¿Tienes hoy alguno de estos síntomas?'),
        questionOptions: [
          option('fever', say('Fever or chills', 'Fiebre o escalofríos')),
          option('cough', say('A new cough', 'Tos nueva')),
          option('taste', say('Loss of taste or smell', 'Pérdida del gusto o del olfato')),
          option('none', say('None of the above', 'Ninguno de los anteriores'), NONE_OF_THE_ABOVE),
        ],
      },
    ],
  };
  const onset = {
    questionId: 'onset',
    questionType: 'date',
    question: say('When did your symptoms begin?', '¿Cuándo empezaron tus síntomas?'),
  };
  const tested = {
    questionId: 'tested',
    questionType: 'radio',
    question: say('Have you tested positive in the last 10 days?', '¿Diste positivo en los últimos 10 días?'),
    questionOptions: [option('yes', say('Yes', 'Sí')), option('no', 'No')],
  };
  // Ticking cough asks for onset and tested, ticking none for tested alone. There are two steps
  // either way, and a run ends when both are answered.
  return [symptoms, { questions: hasSymptoms(answers) ? [onset, tested] : [tested] }];
}

export function resultOf({ person, atRisk, time, returnTime }: Assessment, say: Say) {
  // Built also for someone without a risk, when returnTime is undefined, but sent only when atRisk
  // is set. The return time is a row of its own, in milliseconds and marked EPOCH, instead of a
  // date written into the sentence.
  const stayHome = messages(
    [MAIN_HEADER, say('Please stay home today', 'Por favor, quédate en casa hoy')],
    [PARAGRAPH, say('You can expect to be back at work on ', 'Podrás volver al trabajo el ')],
    [CONTINUATION, String(returnTime), EPOCH],
    [CONTINUATION, '.'],
    [SUB_HEADER, say('Report your absence', 'Reporta tu ausencia')],
    [PARAGRAPH, say('Tell your manager, or use ', 'Avisa a tu gerente o usa ')],
    [CONTINUATION, 'https://one.korvani.example/absence', HYPERLINK],
  );
  const cleared = messages(
    [MAIN_HEADER, say('No identifiable risk', 'Sin riesgo identificable')],
    [PARAGRAPH, say('You may work your shift as scheduled.', 'Puedes trabajar tu turno como está previsto.')],
  );
  // The returnDate is undefined without a risk. With one it is milliseconds as text, while
  // submittedOn is a written UTC time.
  return {
    submittedOn: withoutOffset(time),
    userDetails: { firstName: person.firstName, lastName: person.lastName },
    assessmentOutcome: {
      atRisk,
      returnDate: returnTime && String(returnTime),
      resultMessage: atRisk ? stayHome : cleared,
      generalGuidelines: messages(
        [SUB_HEADER, say('Look after yourself', 'Cuídate')],
        [
          PARAGRAPH,
          say('Wash your hands often, and rest when ill.', 'Lávate las manos y descansa si enfermas.'),
        ],
      ),
    },
  };
}
