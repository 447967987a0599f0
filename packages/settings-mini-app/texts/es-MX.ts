/*
 * Holds the Mexican Spanish wording of the settings mini app as one nested object of plain
 * strings, without functions or placeholders. index.ts reaches it through a dynamic import, so the
 * default export is the whole interface of this module. The groups are independent of each other
 * even where their keys match: settings reads 'Ajustes' under mainScreen but 'Configuraciones'
 * under screenTitle, and pushNotificationWarning exists both inside notifications and at the top
 * level with different sentences. A change of wording therefore has to be made in each group that
 * should show it.
 */
import type { SameKeys } from '@velmora/texts';
import type { enUS } from './en-US';

/**
 * The satisfies clause at the end has the compiler compare this object with the English one
 * through SameKeys, while enUS itself is imported as a type and brings no English strings along.
 * Several texts name the present state and then what the switch would do next: the title of
 * 'sound-on' says that sounds are active, and its desc explains what turning them off does. The
 * data saver pair reads the other way round from its keys: turnOnDataSaver says that mobile data
 * may be used, turnOffDataSaver that only Wi-Fi is.
 */
export default {
  common: {
    errorFallback: 'Algo salió mal',
    version: 'versión',
    close: 'Cerrar',
  },
  mainScreen: {
    settings: 'Ajustes',
    language: 'Idioma',
    push_notifications: 'Notificaciones',
    change_pin: 'Cambiar PIN',
    versions: 'Versión',
    terms_of_use: 'Condiciones de uso',
    '3rd_party_notices': 'Avisos de terceros',
    privacy_policy: 'Política de privacidad',
    speed_test: 'Prueba de velocidad de Internet',
    timeclock: 'Registros del turno de hoy',
    cellular_saver: 'Ahorro de datos',
  },
  screenTitle: {
    settings: 'Configuraciones',
    language: 'Idioma',
    push_notifications: 'Notificaciones',
    versions: 'Versión',
    terms_of_use: 'Condiciones de uso',
    '3rd_party_notices': 'Avisos de terceros',
    privacy_policy: 'Política de privacidad',
    timeclock: 'Registros del turno de hoy',
    cellular_saver: 'Ahorro de datos',
  },
  language: {
    title: 'Selecciona el idioma que quieres usar en la app',
  },
  notifications: {
    pushNotificationsOn: 'Notificaciones activadas',
    pushNotificationsOff: 'Notificaciones desactivadas',
    shiftModification: {
      title: 'Modificaciones de turno',
      desc: 'Cualquier cambio en mi horario',
    },
    shiftSwap: {
      title: 'Cambios de turno',
      desc: 'Solicitudes aprobadas, denegadas y canceladas.',
    },
    timeOff: {
      title: 'Solicitudes de tiempo libre',
      desc: 'Aprobación o denegación de una solicitud',
    },
    notReceivingNotifications:
      'Enciende para activar las notificaciones de modificaciones del turno, cambios de turno y  solicitudes de tiempo libre',
    receivingNotifications:
      'Apagar para desactivar las notificaciones de modificaciones del turno, cambios de turno y  solicitudes de tiempo libre',
    pushNotificationWarning:
      'Lo sentimos, actualmente no podemos actualizar la configuración de las notificaciones push. Por favor, inténtelo de nuevo más tarde.',
  },
  timeClock: {
    'sound-on': {
      title: 'Sonidos activados para los registros del turno de hoy',
      desc: 'Apagar para desactivar los sonidos y las vibraciónes al marcar la entrada, el inicio y fin de las comidas y marcar la salida',
      snackbarTitle: 'Activaste los sonidos para los registros del turno de hoy',
    },
    'sound-off': {
      title: 'Sonidos desactivados para los registros del turno de hoy',
      desc: 'Encender para activar los sonidos y las vibraciónes al marcar la entrada, el inicio y fin de las comidas y marcar la salid',
      snackbarTitle: 'Desactivaste los sonidos para los registros del turno de hoy',
    },
  },
  pushNotificationWarning: 'No pudimos activar las notificaciones. Intenta de nuevo más tarde.',
  termsOfUseWarning: 'Las condiciones de uso no están disponibles por ahora. Intenta de nuevo más tarde.',
  thirdPartyIntroduction:
    'Me@Korvani incluye obras de terceros. Agradecemos a sus autores; sus avisos y licencias aparecen a continuación en su idioma original.',
  thirdPartyWarning: 'Los avisos de terceros no están disponibles por ahora. Intenta de nuevo más tarde.',
  versionWarning: 'La lista de versiones de la app no está disponible por ahora. Intenta de nuevo más tarde.',
  impersonation: {
    mode: 'Modo suplantado',
  },
  dataSaverOn: 'Ahorro de datos activado',
  dataSaverOff: 'Ahorro de datos desactivado',
  turnOnDataSaver: 'Me@Korvani tiene permitido el uso de datos móviles cuando no haya Wi-Fi disponible',
  turnOffDataSaver: 'Me@Korvani solo puede usar Wi-Fi y el uso de datos móviles estara restringido',
  saverOnSnackbarMsg: 'Ahorro de datos activado, Me@Korvani solo usará Wi-Fi para conectarse',
  saverOffSnackbarMsg: 'Ahorro de datos desactivado, Me@Korvani puede usar tus datos móviles',
} satisfies SameKeys<typeof enUS>;
