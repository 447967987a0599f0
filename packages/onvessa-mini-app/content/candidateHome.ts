/*
 * Supplies the wording a candidate sees up to and on the first day: a small set for the welcome
 * and a large one for the home screen with its cards and popups. Each set is written once as an
 * object, and every `say` call in it pairs the English text, first, with the Spanish, second.
 * Dates, names and pay rates are not held here, only the words around them, so whoever shows the
 * texts has to add the values. The type at the end is derived from the large set, which makes that
 * object the one place where its keys are defined.
 */
import { inBothLanguages } from './inBothLanguages';

/**
 * The object is flat, with one key for each piece of text. `paytext` already ends in a colon,
 * because it is a label for a rate that comes from elsewhere; a caller that adds its own colon
 * would show two. Both arguments of `say` are strings, so the compiler can't notice when the
 * languages are swapped: keep English first.
 */
export const getSplashMockJson = inBothLanguages(say => ({
  welcomeText: say('Welcome to the team', 'Bienvenido(a) al equipo'),
  subheader: say('Your role', 'Tu rol'),
  paytext: say('Pay rate :', 'Tarifa de pago :'),
  description: say(
    'Your orientation day is almost here, let’s make sure you are ready before the big day.',
    'Tu día de orientación casi está aquí, asegúrate de estar listo  antes del gran día.',
  ),
  buttonText: say("Let's get started", 'Empezar'),
}));

/**
 * Keys are grouped by card or popup, and the groups don't share one shape, so check the keys
 * before passing a group to common code. `orientationReschedule`, `orientationPending` and
 * `readyToStart` have the same header and title and differ in status and description; the last has
 * no `desc`. `popup2` puts a 2 after its key names. `popup4`, `popup5` and `popup6` have no button
 * text. The descriptions of `popup4` and `popup5` are left open for a date: "the new date is"
 * makes sense only when the caller puts one after it.
 */
export const getCandidateDataJson = inBothLanguages(say => ({
  hi: say('Hi', 'Hola'),
  title: say("Let's get ready for day 1", 'Prepárate para el día 1'),
  orientationDay_hi: say('Nice to see you', '¡Encantado de verte'),
  orientationDay_title: say('You made it to your first day', 'Llegaste a tu primer día'),
  errorMessage: say(
    "(We were unable to retrieve store location details. We'll try again after you close the app)",
    '(No pudimos obtener la ubicación de la tienda. Intentaremos nuevamente después de que cierres la aplicación)',
  ),
  customGear: {
    title: say('Get set up', 'Configurar'),
    desc: say('Choose your preferred name and vest', 'Elige el nombre que prefieres y tu chaleco'),
    desc2: say(
      'Tell us your vest size and save the name you would like to be shown on your badge and app',
      'Puedes decirnos el tamaño de tu chaleco y guardar el nombre que te gustaría que se muestre en tu tarjeta y en esta app',
    ),
    buttonTitle: say('Customize', 'Personalizar'),
  },
  orientationDay: {
    header: say('Orientation day', 'Día de orientación'),
    title: say('Welcome to the team!', '¡Bienvenido al equipo!'),
    desc: say(
      'Login to your associate profile, by using the username and password provided by your People Lead.',
      'Inicia sesión asociado, utilizando el nombre de usuario y la contraseña proporcionados por tu lider en el primer dia',
    ),
    buttonTitle: say('Log in as an associate', 'Inicie sesión como asociado'),
  },
  orientationReschedule: {
    header: say('When and where', 'Cuando y donde'),
    title: say('Your orientation', 'Tu orientación'),
    status: say('Pending', 'Pendiente'),
    desc: say('Pending to be rescheduled', 'Esperando ser reprogramada'),
  },
  orientationPending: {
    header: say('When and where', 'Cuando y donde'),
    title: say('Your orientation', 'Tu orientación'),
    status: say('Pending', 'Pendiente'),
    desc: say(
      'Once your background check clears, you will receive an orientation date and time',
      'Una vez que la verificación de antecedentes esté lista, recibirás una fecha y hora para tu orientación',
    ),
  },
  readyToStart: {
    header: say('When and where', 'Cuando y donde'),
    title: say('Your orientation', 'Tu orientación'),
    status: say('Ready to start', 'Listo para comenzar'),
  },
  more: {
    header: say('Important info', 'Informacion importante'),
    title: say('Things you need to know', 'Cosas que necesitas saber'),
    button1: say('What to wear', '¿Qué ponerse?'),
    button2: say('What to bring on your first day', '¿Que traer tu primer día?'),
    button3: say('Frequently asked questions', 'Preguntas frecuentes'),
    button4: say('Helpful tips from associates', 'Consejos útiles de asociados'),
    button5: say(
      'COVID-19: vaccine + mask FAQs',
      'COVID-19: preguntas frecuentes sobre vacunas + mascarillas',
    ),
  },
  explore: {
    header: say('Our employees', 'Nuestras empleados'),
    title: say('Perks and benefits', 'Beneficios y ventajas'),
    desc: say(
      "Take a look at the perks and benefits you'll receive as an associate, and discover the rich culture and history of Korvani.",
      'Echale un vistazo a las ventajas y beneficios que recibiras como asociado y descubre la gran cultura e historia de Korvani',
    ),
    buttonTitle: say('Explore', 'Explorar'),
  },
  feedback: {
    header: say('Feedback', 'Opinion'),
    title: say('Your opinion matters', 'Tu opinion importa'),
    desc: say(
      'Leave us a suggestion to make this experience better for you',
      'Déjanos una sugerencia para mejorar esta experiencia para ti',
    ),
    buttonTitle: say(' Give feedback', 'Dar opinion'),
  },
  popup: {
    header: say('Oops!', '¡UPS!'),
    desc: say(
      'Looks like you might have an associate account, please try logging in as an associate.',
      'Parece que puede tener una cuenta de asociado, intente iniciar sesión como asociado.',
    ),
    buttonTitle: say(' Log in as an associate', 'Inicie sesión como asociado'),
  },
  popup2: {
    header2: say('Get ready!', '¡Preparate!'),
    desc2: say(
      'Your orientation is tomorrow, make sure you are prepared!',
      'Tu orientación es mañana, ¡Asegúrate de estar preparado!',
    ),
    buttonTitle2: say('What to bring', 'Que traer'),
  },
  popup3: {
    header: say('Customize your gear', 'Personaliza tu equipo'),
    desc: say(
      "Don't forget to choose your vest and badge name!",
      '¡No olvides elegir tu chaleco y el nombre de tu tarjeta!',
    ),
    buttonTitle: say(' Customize', ' Personalizar'),
  },
  popup4: {
    header: say('Orientation Scheduled', 'Orientation Scheduled'),
    desc: say('Your orientation date has been scheduled:', 'Your orientation date has been scheduled:'),
  },
  popup5: {
    header: say('New orientation date', 'Nueva fecha de orientación'),
    desc: say(
      'Your orientation date has been updated, the new date is',
      'Tu fecha de orientación se ha actualizado, la nueva fecha es',
    ),
  },
  popup6: {
    header: say('Orientation rescheduled', 'Orientación reprogramada'),
    desc: say(
      "Your orientation will be rescheduled. You'll get a notification with your new date.",
      'Tu orientación será reprogramada. Recibirás una notificación con tu nueva fecha.',
    ),
  },
  footer: {
    logout: say('Sign out', 'Cerrar sesion'),
    profile: say('Profile', 'Perfil'),
  },
}));

/**
 * Taken from what the getter returns, so a key added above appears here by itself, and a key
 * renamed or removed becomes a compile error wherever code typed with CandidateTexts still reads
 * it. Nothing has to be kept in step by hand.
 */
export type CandidateTexts = ReturnType<typeof getCandidateDataJson>;
