/*
 * Holds the questions candidates ask before they start, with the answers, in English and Spanish.
 * Every entry has an id, a title and a main answer; some go on with a list of points, and one goes
 * on with a link in the middle of its sentence. The extra fields are optional, and their presence
 * is what tells one kind of entry from another, so code that shows them has to test for each. The
 * order of the array is the order of the ids, from 1 to 6.
 */
import { inBothLanguages } from './inBothLanguages';
import type { FaqEntry } from './types';

/**
 * The return type is written out, so every entry is seen as a FaqEntry, its optional fields can be
 * read on any of them, and a misspelled key doesn't compile. Entry 1 is one sentence in three
 * parts: `details` ends in 'are in ' with a space, `hyperlinkDetails` adds 'My profile' and `dot`
 * closes it, which gives 'are in My profile.' with the full stop outside the link. `dot` skips
 * `say` because it is the same in both languages. Entries 3 and 4 end `details` with a colon,
 * since their `subDetails` complete the sentence. Give a new entry an unused id.
 */
export const getFaqDataJson = inBothLanguages((say): { Data: readonly FaqEntry[] } => ({
  Data: [
    {
      id: 1,
      title: say('Where and when is my orientation?', '¿Dónde y cuándo es mi orientación?'),
      details: say(
        'The date and time are on your home screen as soon as they are set, and we notify you if they change. Your store’s address and phone number are in ',
        'La fecha y la hora aparecen en tu pantalla de inicio en cuanto se confirman, y te avisamos si cambian. La dirección y el teléfono de tu tienda están en ',
      ),
      hyperlinkDetails: say('My profile', 'Mi perfil'),
      dot: '.',
    },
    {
      id: 2,
      title: say('Is orientation paid?', '¿Se paga la orientación?'),
      details: say(
        'Yes. It takes about four hours, and you are paid your usual rate from the minute it begins. The hours are part of your first paycheck.',
        'Sí. Dura unas cuatro horas y se paga con tu tarifa habitual desde el primer minuto. Esas horas se incluyen en tu primer pago.',
      ),
    },
    {
      id: 3,
      title: say('What happens on my first day?', '¿Qué pasa en mi primer día?'),
      details: say(
        'Your People Lead meets you at the service desk. Together you will:',
        'Tu líder de personal te recibe en el mostrador de servicio. Juntos van a:',
      ),
      subDetails: [
        say('Finish your paperwork', 'Completar tus documentos'),
        say('Pick up your vest and badge', 'Recoger tu chaleco y tu gafete'),
        say(
          'Tour the store and learn the safety basics',
          'Recorrer la tienda y repasar las normas de seguridad',
        ),
        say('Meet your team and your training buddy', 'Conocer a tu equipo y a quien te capacitará'),
        say('Go through your first schedule', 'Revisar tu primer horario'),
      ],
    },
    {
      id: 4,
      title: say(
        'What can I do in this app once I start?',
        '¿Qué podré hacer en esta aplicación cuando empiece?',
      ),
      details: say(
        'You get an associate username and password on your first day. With them you can:',
        'En tu primer día recibirás un usuario y una contraseña de asociado. Con ellos podrás:',
      ),
      subDetails: [
        say('Clock in and out', 'Registrar tu entrada y tu salida'),
        say('See your schedule and swap shifts', 'Ver tu horario y cambiar turnos'),
        say('Request time off', 'Solicitar tiempo libre'),
        say('Look up items and talk to your team', 'Consultar artículos y hablar con tu equipo'),
      ],
    },
    {
      id: 5,
      title: say('What if I can’t make it?', '¿Y si no puedo asistir?'),
      details: say(
        'Call your store as early as you can and ask for the People Lead, who will find another day with you. If you feel sick, please stay home: your job will wait.',
        'Llama a tu tienda lo antes posible y pregunta por el líder de personal, que buscará otro día contigo. Si te sientes mal, quédate en casa: tu puesto te esperará.',
      ),
    },
    {
      id: 6,
      title: say('Can I ask for an accommodation?', '¿Puedo pedir una adaptación?'),
      details: say(
        'Of course. Tell your People Lead what you need because of a disability, a pregnancy or your religion, such as an interpreter, a seat or a place to pray. You can ask before your first day or at any time after.',
        'Por supuesto. Dile a tu líder de personal qué necesitas por una discapacidad, un embarazo o tu religión, como un intérprete, un asiento o un lugar para orar. Puedes pedirlo antes de tu primer día o en cualquier momento.',
      ),
    },
  ],
}));
