/*
 * Serves a health form in English or Spanish and scores it as soon as it is posted. A posted form
 * is checked for its id and its base answers, then reduced to a risk and an onset, which go to the
 * shared assessments. Reading and posting both answer with the same summary of the last result.
 */
import type { Person } from '../../company';
import { Refusal } from '../../desk';
import { associateNamed, fieldsIn, storeNamed } from '../time/requests';
import {
  type Answers,
  type Assessment,
  type Assessments,
  type Say,
  sayIn,
  withoutOffset,
} from './assessments';

const LOCATION = '/workforce/healthsurvey/v1/locations/:store';
const QUESTIONNAIRE_ID = 'screening-7';

function questionnaire(say: Say) {
  // The values stay yes and no in both languages, because the scoring compares with them and not
  // with the labels.
  const yesOrNo = (id: string, name: string) => ({
    id,
    name,
    type: 'RADIO',
    options: [
      { name: say('Yes', 'Sí'), value: 'yes' },
      { name: 'No', value: 'no' },
    ],
  });
  // The sequence orders both lists together, so each follow-up comes right after the base question
  // that its criteria name.
  return {
    questionnaireId: QUESTIONNAIRE_ID,
    sequence: ['symptoms', 'onset', 'contact', 'vaccinated'],
    baseQuestions: [
      yesOrNo(
        'symptoms',
        say(
          'In the last 48 hours, have you had a fever, a new cough or trouble breathing?',
          'En las últimas 48 horas, ¿has tenido fiebre, tos nueva o dificultad para respirar?',
        ),
      ),
      yesOrNo(
        'contact',
        say(
          'In the last 14 days, were you close to someone who has COVID-19?',
          'En los últimos 14 días, ¿estuviste cerca de alguien con COVID-19?',
        ),
      ),
    ],
    followupQuestions: [
      {
        id: 'onset',
        type: 'DATE',
        name: say('When did your symptoms begin?', '¿Cuándo empezaron tus síntomas?'),
        criteria: [{ questionId: 'symptoms', value: 'yes' }],
        requiredMinimumDaysAway: 7,
      },
      {
        ...yesOrNo('vaccinated', say('Are you fully vaccinated?', '¿Tienes todas tus vacunas?')),
        criteria: [{ questionId: 'contact', value: 'yes' }],
      },
    ],
  };
}

/**
 * Without an earlier assessment the last two fields are undefined, and JSON leaves them out.
 */
const summaryOf = (person: Person, last?: Assessment) => ({
  associate: {
    qin: person.qin,
    firstName: person.firstName.toUpperCase(),
    lastName: person.lastName.toUpperCase(),
    type: person.payType === 'H' ? 'HOURLY' : 'SALARIED',
  },
  assessmentId: last?.id,
  lastAssessment: last && {
    riskLevel: last.atRisk ? 2 : 0,
    dateCreated: withoutOffset(last.time),
    returnDate: last.returnTime && withoutOffset(last.returnTime),
  },
});

/** Version 1: one form a store, scored when it is posted. */
export function addQuestionnaire({ route, add, lastOf }: Assessments) {
  route('GET', `${LOCATION}/questionnaires`, ({ params, query }) => {
    storeNamed(params.store ?? '');
    return questionnaire(sayIn(query.language));
  });

  route('GET', `${LOCATION}/riskassessments`, request => {
    const person = associateNamed(request, request.query.qin);
    return summaryOf(person, lastOf(person));
  });

  route('POST', `${LOCATION}/riskassessments`, request => {
    storeNamed(request.params.store ?? '');
    const fields = fieldsIn(request.body);
    const { associate } = request.body as { associate?: { qin?: string } };
    const person = associateNamed(request, associate?.qin ?? request.person.qin);
    if (fields.text('questionnaireId') !== QUESTIONNAIRE_ID) throw new Refusal(404, 'No such questionnaire');

    const answers: Answers = Object.fromEntries(
      fields.list('questions').map(entry => [fieldsIn(entry).text('id'), fieldsIn(entry).list('values')]),
    ) as Answers;
    // An empty list counts as no answer. Follow-ups are not demanded, since they depend on the
    // base answers.
    if (!answers.symptoms?.length || !answers.contact?.length)
      throw new Refusal(400, 'Every base question needs an answer');

    const said = (id: string) => answers[id]?.includes('yes') ?? false;
    // Symptoms alone are enough. Contact counts unless vaccination is confirmed: with vaccinated
    // no or unanswered it is a risk.
    const atRisk = said('symptoms') || (said('contact') && !said('vaccinated'));
    // A missing or unreadable date parses to NaN, for which add counts from today. Symptoms that
    // began on the 1st give a return on the 11th at noon UTC.
    const onset = said('symptoms') ? Date.parse(answers.onset?.[0] ?? '') : undefined;
    return summaryOf(person, add(person, answers, atRisk, onset));
  });
}
