/*
 * Answers a request for the shell's configuration: locking times, news, update offers and the
 * notice for a retired version. Only the division in the request's scope changes the answer; the
 * release and access parts are constants merged in at the end.
 */
import { IMPERSONATOR_GROUP, stores } from '../company';
import { both } from './bothLanguages';
import type { ConfigRequest } from './ConfigRequest';
import { firstRelease, firstReleaseForMarkets } from './coreWhatsNew';

const DOWNLOADS = 'https://apps.korvani.example/velmora';
const MINUTE_MS = 60_000;

/**
 * A version is a key in three places: each platform's addresses and the release notes. Version
 * 1.1.0 has them all, while 1.0.0 has addresses but no notes.
 */
const releases = {
  // Publish 1.1.0 here, and the app offers it with the notes below.
  velmoraUpdates: { versionNumber: '1.0.0', forceUpdate: false },
  urlUpdatesList: [
    { platform: 'ios', '1.0.0': `${DOWNLOADS}/1.0.0/velmora.ipa`, '1.1.0': `${DOWNLOADS}/1.1.0/velmora.ipa` },
    {
      platform: 'android',
      '1.0.0': `${DOWNLOADS}/1.0.0/velmora.apk`,
      '1.1.0': `${DOWNLOADS}/1.1.0/velmora.apk`,
    },
  ],
  versionReleaseNotes: {
    '1.1.0': {
      title: both('A new version is ready', 'Hay una nueva versión'),
      description: both(
        'It only takes a minute. Here is what you get:',
        'Solo toma un minuto. Esto es lo que incluye:',
      ),
      button: both('Get the update', 'Obtener la actualización'),
      'en-US': ['Faster clocking on weak Wi-Fi', 'Clearer messages when your location cannot be found'],
      'es-MX': [
        'Marcaje más rápido con Wi-Fi débil',
        'Mensajes más claros cuando no se encuentra tu ubicación',
      ],
    },
  },
};

/**
 * The notice is sent along even while `isAccessible` is true.
 */
const access = {
  isAccessible: true,
  accessConfigContent: {
    title: both('This version has been retired', 'Esta versión ya no está disponible'),
    body: both(
      'Get the current Me@Korvani to keep going. Until then, use the time clock in your store.',
      'Descarga la versión actual de Me@Korvani para continuar. Mientras tanto, usa el reloj checador de tu tienda.',
    ),
    button: both('Download now', 'Descargar ahora'),
    urls: { ios: `${DOWNLOADS}/ios`, android: `${DOWNLOADS}/android`, web: DOWNLOADS },
  },
};

/** The shell's section. */
export function core({ scope }: ConfigRequest) {
  // "dev/US/28" gives "28", the markets' code. A scope with fewer than three parts gives
  // undefined, which counts as no market and gets the general settings.
  const [, , division] = scope.split('/');
  // A market's handhelds lie within the customers' reach, so they lock sooner.
  const isMarket = division === stores.market.division.code;
  // Markets lock after 3 × 60,000 = 180,000 ms of inactivity, others after 300,000; the background
  // limit is 14,400,000 ms for both.
  return {
    pinFeatureEnabled: true,
    biometricsEnabled: true,
    inactivityTimeMs: (isMarket ? 3 : 5) * MINUTE_MS,
    backgroundIdleTimeMs: 240 * MINUTE_MS,
    impersonatorGroups: [IMPERSONATOR_GROUP],
    whatsNew: { '1.0.x': isMarket ? firstReleaseForMarkets : firstRelease },
    ...releases,
    ...access,
  };
}
