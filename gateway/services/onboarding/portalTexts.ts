/**
 * Holds fixed portal wording in English and Spanish: question-and-answer pairs here, and the
 * groups of papers for identity and the right to work further down. Both are plain data keyed by
 * language code. Each entry is an array of two strings, heading first and text second, so the
 * position and not a field name tells them apart. The two languages carry the same entries in the
 * same order, so a change to one needs its counterpart in the other.
 */
export const covidAnswers = {
  en: [
    [
      'Do I need a vaccine to start?',
      'No. If you want one, it is free in our pharmacies, and the time is paid.',
    ],
    [
      'Do I have to wear a mask?',
      'Only where local rules require it. You are always welcome to wear one, and the service desk has free ones.',
    ],
    [
      'What if I feel sick on my first day?',
      'Stay home and call your store. We will find a new date with you.',
    ],
  ],
  es: [
    [
      '¿Necesito vacunarme para empezar?',
      'No. Si quieres hacerlo, es gratis en nuestras farmacias y el tiempo se paga.',
    ],
    [
      '¿Tengo que usar mascarilla?',
      'Solo donde las normas locales lo pidan. Siempre puedes usarla, y las hay gratis en el mostrador de servicio.',
    ],
    [
      '¿Y si me siento mal el primer día?',
      'Quédate en casa y llama a tu tienda. Buscaremos contigo una nueva fecha.',
    ],
  ],
};

/**
 * Each entry pairs a list's heading with examples of papers that belong to it. The letters A, B
 * and C are the same in both languages.
 */
export const documentLists = {
  en: [
    [
      'List A: identity and the right to work',
      'A U.S. passport, a permanent resident card or an employment authorization document.',
    ],
    ['List B: identity', 'A driver’s license, a state ID card or a school ID card with a photo.'],
    ['List C: the right to work', 'A Social Security card or a certified birth certificate.'],
  ],
  es: [
    [
      'Lista A: identidad y permiso de trabajo',
      'Un pasaporte de EE. UU., una tarjeta de residente permanente o una autorización de empleo.',
    ],
    [
      'Lista B: identidad',
      'Una licencia de conducir, una identificación estatal o una credencial escolar con foto.',
    ],
    ['Lista C: permiso de trabajo', 'Una tarjeta del Seguro Social o un acta de nacimiento certificada.'],
  ],
};
