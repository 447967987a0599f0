/*
 * Holds the Mexican Spanish wording under the same nested keys as the English object. Shared
 * sentences sit in blocks with the same names as the English ones and are spread into the same
 * sections, so the two files can be compared side by side. The English texts are imported as a
 * type only, which is erased when compiled, so loading Spanish does not pull in the English
 * strings. The reader is addressed as "tú", and new texts should keep to that form.
 */
import type { SameKeys } from '@velmora/texts';
import { calendarLocale } from '@velmora/wfm-ui/texts/es-MX';
import type { enUS } from './en-US';

/**
 * Reaches the screens by two ways: through `atRisk` into `card` and `patientPortal.summary`, and
 * directly as `patientPortal.statusBox`. A changed sentence therefore shows in three sections. The
 * 3 days without fever are plain text here and in English, so a new number has to be written in
 * both files.
 */
const quarantine = {
  next_steps: 'Próximos pasos',
  remain_in_quarantine:
    'Permanece en cuarentena y no salgas de casa, salvo para recibir atención médica. No visites lugares públicos ni participes en actividades públicas. Te recomendamos vigilar tus síntomas a diario y consultar a un profesional de la salud.',
  do_not_go_to_facility:
    'Por la salud y la seguridad de nuestros asociados y clientes, y para cumplir las normas de la empresa, no acudas a ninguna instalación durante la cuarentena.',
  estimated_return_to_work_date: 'Fecha estimada de regreso al trabajo',
  to_be_fever_free_requirement:
    'Antes de volver al trabajo debes pasar 3 días sin fiebre y sin medicamentos para bajarla, y contar con la aprobación de un profesional de la salud.',
};

/**
 * The first part ends with a space and the second begins with one, so what is placed between them
 * needs no spaces of its own: "asociados al " + number + " o usa el formulario". `{{address}}` is
 * a placeholder, not a word to translate; under another name it would no longer match the value
 * passed for it. It appears in two of these sentences.
 */
const atRisk = {
  ...quarantine,
  screening_at_risk: 'Tu evaluación indica que debes quedarte en casa y no ir a trabajar.',
  stay_home_at_risk_part_one:
    'Asociados por hora: reporta tu ausencia llamando a la línea de información para asociados al ',
  stay_home_at_risk_part_two: ' o usa el formulario para reportar una ausencia en {{address}}.',
  stay_home_at_risk_salary: 'Asociados asalariados: reporta tu ausencia a tu gerente.',
  covid_testing:
    'Además, es posible que puedas hacerte una prueba gratuita. Tu salud es muy importante para nosotros: visita la página de pruebas de {{address}} para ver centros de pruebas, preguntas frecuentes y otros recursos para protegerte.',
};

/**
 * Goes into `card` and `covidQuestionnaire`, so both places give the same reason for waiting. The
 * 15 minutes are written into the sentence rather than filled in, so changing the figure means
 * editing both languages.
 */
const notYet = {
  assessment_available_15min_before_shift:
    'La autoevaluación solo está disponible desde 15 minutos antes de tu turno.',
  wait_for_your_schedule_before_survey:
    'Espera a que Me@Korvani reciba tu horario antes de hacer la autoevaluación.',
};

/**
 * Shared by `card` and `patientPortal.summary`, as in English. The first sentence asks for a new
 * screening and the second clears the shift, so they belong to opposite cases and should not be
 * shown together.
 */
const outcomes = {
  assessment_expired:
    'Tu autoevaluación anterior venció. Vuelve a revisar si tienes síntomas de COVID-19 antes de presentarte a trabajar.',
  you_may_complete_your_shift: 'Tu evaluación indica que puedes trabajar tu turno como está programado.',
};

/**
 * The annotation ties this object to the shape of the English one, so a new text has to be added
 * to both. Several entries are joined in code and must read well in that order.
 * `screening_completed` ends in "el" because the date follows: "Evaluación hecha el 01/08/2021 a
 * las 9:05am". On the thank-you view the verb meets the lowered noun, so "Repetir" and
 * "Evaluación" become "Repetir evaluación". On the card, "Por favor, ", "actualiza" and " el
 * tablero." form one sentence, and the spaces at their edges are part of it.
 */
const esMX: SameKeys<typeof enUS> = {
  calendarLocale,
  card: {
    ...atRisk,
    ...notYet,
    ...outcomes,
    at: 'a las',
    cleared_to_work: 'Puedes trabajar',
    could_not_load_last_assessment: 'No se pudo cargar la última evaluación',
    could_not_load_status: 'No se pudo cargar el estado de la evaluación.',
    current_status: 'Estado actual',
    dismiss: 'Descartar',
    last_assessment_taken: 'Última evaluación',
    learn_more: 'Más información',
    please: 'Por favor, ',
    please_screen_symptoms: 'Revisa si tienes síntomas de COVID-19 antes de presentarte a trabajar',
    refresh: 'actualiza',
    retry: 'Reintentar',
    screen_now: 'Evaluarme',
    self_assessment: 'Autoevaluación de Covid-19',
    start_assessment: 'Iniciar evaluación',
    the_dashboard: ' el tablero.',
    time_to_self_assess: 'Es hora de evaluarte',
    view_results: 'Ver resultados',
  },
  covidSummary: {
    error_retrieving_results: 'Error al obtener los resultados',
    retry: 'Reintentar',
  },
  covidQuestionnaire: {
    ...notYet,
    error_submitting_survey: 'La autoevaluación no se envió.',
    refresh: 'Actualizar',
    unable_to_retrieve: 'No se pudo obtener la evaluación.\nActualiza para intentarlo de nuevo.',
  },
  navigation: {
    close: 'Cerrar',
    covid_assessment: 'Autoevaluación de Covid-19',
  },
  outbox: {
    assessment: 'tu autoevaluación',
  },
  patientPortal: {
    datePicker: {
      cancel: 'Regresar',
      confirm: 'Confirmar',
      select_date: 'Fecha',
    },
    highRiskInfo: {
      avoid_using_public_transport: 'Evita el transporte público, los viajes compartidos y los taxis.',
      CDC_learn_more_link_risk_assesment: 'Más información: {{address}}',
      CDC_guidance_definitions: 'Guía y definiciones de los CDC',
      CDC_learn_more_link_transmission: 'Más información: {{address}}',
      call_ahead: 'Llama antes de visitar a tu médico',
      clean_hands: 'Lávate las manos con frecuencia',
      clean_surfaces: 'Limpia a diario las superficies que más se tocan',
      community_spread: 'Propagación comunitaria',
      contact_health_provider:
        'Por la salud de nuestros asociados y clientes, y para cumplir las normas de la empresa, ve a casa y consulta a un profesional de la salud.',
      contact_morvath_part_one: 'Comunícate hoy con {{name}} en {{address}} o por teléfono al',
      contact_morvath_part_two: 'para iniciar el trámite de tu licencia y asegurar tu pago.',
      cover_coughs: 'Cúbrete al toser y estornudar',
      for_positive_cases: 'Para casos de alto riesgo y positivos de Covid-19',
      infected_area_message:
        'Hay personas contagiadas con el virus en una zona, y algunas no saben cómo ni dónde se contagiaron.',
      isolation_precautions: 'Precauciones para el cuidado y el aislamiento en casa',
      leave_policy: 'Política de licencia de emergencia por COVID-19',
      level_three_leave_policy:
        'Si das positivo a COVID-19, o tu médico dice que probablemente lo tienes, llama a {{name}} y entrega la documentación para que aplique la licencia de emergencia de nivel 3.',
      level_two_leave_policy: 'Como te enviamos a casa, aplicará nuestra licencia de emergencia de nivel 2.',
      local_health_care_setting_guidance: 'Guía para centros de salud locales',
      monitor_symptoms: 'Vigila tus síntomas',
      report_absence:
        'Reporta tu ausencia a diario en la línea de información para asociados o en el formulario de ausencias. Las ausencias estarán justificadas.',
      separate_yourself: 'Aléjate de otras personas y animales en tu casa',
      stay_home:
        'Quédate en casa, salvo para recibir atención médica. No vayas al trabajo, a la escuela ni a lugares públicos.',
      wear_mask: 'Usa cubrebocas cerca de otras personas',
    },
    statusBox: quarantine,
    statusChip: {
      go_to_work: 'Ve a trabajar',
      stay_at_home: 'Quédate en casa',
      time_to_self_assess: 'Es hora de evaluarte',
    },
    successInstructions: {
      covid_screener:
        'Muestra esta pantalla a la persona encargada del filtro de COVID-19 de tu tienda antes de empezar tu turno',
      get_your_code_scanned: '2. Pide que escaneen tu código',
      present_qr_to_a_screener: '1. Muestra el código QR en el filtro de entrada',
      verify_as_no_indentifiable:
        'Confirmarán que, según tu autoevaluación, no presentas un riesgo identificable.',
      verifies_you_as_no_identifiable_risk:
        'Esto confirma que, según tu autoevaluación, no presentas un riesgo identificable.',
      when_you_arrive_at_work: 'Cuando llegues al trabajo:',
    },
    summary: {
      ...atRisk,
      ...outcomes,
      assessment: 'Evaluación',
      at: 'a las',
      current_status: 'Estado actual',
      done: 'Ok',
      hourly: 'Por hora',
      last_assessment_taken: 'Última evaluación',
      name: 'Nombre',
      no_identifiable_risk: 'Sin riesgo identificable',
      position_type: 'Tipo de puesto',
      retake: 'Repetir',
      salaried: 'Asalariado',
      screening_completed: 'Evaluación hecha el',
      screen_symptoms: 'Revisa si tienes síntomas de COVID-19 antes de presentarte a trabajar.',
      start: 'Iniciar',
      thank_you_for_completing_your_self_assessment: 'Gracias por completar tu autoevaluación',
    },
    survey: {
      at: 'a las',
      current_status: 'Estado actual',
      error_submitting_survey: 'Hubo un error al enviar tu evaluación.\nInténtalo de nuevo.',
      screen_for_symptoms:
        'Pedimos a todos los asociados que revisen con regularidad si tienen síntomas de COVID-19. Por la salud y la seguridad de todos, confiamos en que responderás con la verdad.',
      self_assessment: 'Autoevaluación',
      submit: 'Enviar',
    },
    surveyV2: {
      all_questions_required: '*Todas las preguntas de la evaluación son obligatorias.',
      back: 'Atrás',
      date: 'Fecha',
      error_submitting_your_assessment: 'Hubo un error al enviar tu evaluación.',
      next: 'Siguiente',
      no_date: 'No elegiste una fecha.',
      no_response: 'No elegiste una respuesta.',
      select_all_that_apply: 'Elige todas las que apliquen',
      select_date: 'Elige una fecha',
      select_one: 'Elige una',
    },
  },
};

/**
 * A default export, unlike the named `enUS`, so an importer takes the whole set of texts without
 * knowing its name here.
 */
export default esMX;
