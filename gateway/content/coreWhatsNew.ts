/*
 * Holds the news of the first release in two shapes, a flat one for most divisions and a sectioned
 * one for the markets. Both are put together from the same cards, coming features and
 * restrictions, so a text is corrected once for all. The shell's section picks one of them by
 * division.
 */
import { both } from './bothLanguages';

/**
 * In the markets' version this card stands alone in the first section, and the other two cards
 * share the second.
 */
const clockNews = {
  image: 'LocationIllustration',
  title: both('Clock in from your phone', 'Marca tu entrada desde el teléfono'),
  text: both(
    'Start your shift, take your meal and clock out without walking to the time clock.',
    'Empieza tu turno, sal a comer y marca tu salida sin ir hasta el reloj checador.',
  ),
};

/**
 * Goes with `pinFeatureEnabled` in the shell's section; without a PIN this card would announce
 * something the app does not offer.
 */
const pinNews = {
  image: 'PinIllustration',
  title: both('Back in with four digits', 'Vuelve a entrar con cuatro dígitos'),
  text: both(
    'The app locks when you put it down. Your PIN opens it right where you left off.',
    'La app se bloquea cuando la dejas. Tu PIN la abre justo donde te quedaste.',
  ),
};

/**
 * Sends people to Settings, so it relies on `enableDataSaver` there.
 */
const dataSaverNews = {
  image: 'DataSaverIllustration',
  title: both('Keep your data for yourself', 'Cuida tus datos móviles'),
  text: both(
    'Turn on the data saver in Settings and the app only uses Wi-Fi.',
    'Activa el ahorro de datos en Ajustes y la app solo usará Wi-Fi.',
  ),
};

/**
 * The flat version lists these directly; the markets' version wraps them in a single section with
 * its own heading.
 */
const comingFeatures = [
  both('Your schedule and shift swaps', 'Tu horario y cambios de turno'),
  both('Time-off requests', 'Solicitudes de tiempo libre'),
  both('A walkie-talkie for your team', 'Un walkie-talkie para tu equipo'),
];

/**
 * `list` is optional: the first entry introduces its conditions with a colon, the second says
 * everything in its text.
 */
const restrictions = [
  {
    title: both('Time clock', 'Reloj checador'),
    text: both('To clock in or out you need to:', 'Para marcar tu entrada o salida necesitas:'),
    list: [
      both('Be at your store or on its Wi-Fi', 'Estar en tu tienda o conectado a su Wi-Fi'),
      both('Share your location with the app', 'Compartir tu ubicación con la app'),
    ],
  },
  {
    title: both('Store tools', 'Herramientas de la tienda'),
    text: both(
      'Vantra, item information, shelf availability and approvals only work while you are clocked in.',
      'Vantra, la información de artículos, la disponibilidad en estantes y las aprobaciones solo funcionan durante tu turno.',
    ),
  },
];

/**
 * Here `whatsNew` holds cards, and in the markets' version sections whose `data` holds cards. The
 * two are not interchangeable entry by entry.
 */
export const firstRelease = {
  whatsNew: [clockNews, pinNews, dataSaverNews],
  whatsNext: comingFeatures,
  restrictions,
};

/** The same news in sections, under the markets' own headings. */
export const firstReleaseForMarkets = {
  version: '2',
  whatsNew: [
    { title: both('New in Korvani Markets', 'Nuevo en Korvani Markets'), data: [clockNews] },
    { title: both('Your phone, your rules', 'Tu teléfono, tus reglas'), data: [pinNews, dataSaverNews] },
  ],
  whatsNext: [{ title: both('Coming to your market', 'Próximamente en tu mercado'), data: comingFeatures }],
  restrictions,
};
