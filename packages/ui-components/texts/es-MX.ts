/*
 * Holds the Mexican Spanish texts under the same keys as the English ones, the nested `labels`
 * included. Entries that point to `enUS` show the English text and follow its changes. `index.ts`
 * loads this module through a dynamic import.
 */
import type { SameKeys } from '@velmora/texts';
import { enUS } from './en-US';

/**
 * Keys are copied letter by letter from the English object, `acces_` included, because the
 * components look texts up by them. Names in double braces are filled in when a text is shown and
 * must stay untranslated: 0 and 4 turn `digitsEntered` into '0 de 4 dígitos ingresados'.
 * `newCount` and its `_plural` twin are the forms for one and for several, as in '1 nuevo' and '12
 * nuevos'. The line breaks and the closing space in `acces_app_byod_content_android_2` belong to
 * the text, as they part it from its neighbours.
 */
const esMX: SameKeys<typeof enUS> = {
  access_app_byod_title: 'BYOD requerido',
  acces_app_byod_content_android_1:
    'Para acceder a {{appName}}, debes estar inscrito a BYOD (Trae tú propio dispositivo).',
  acces_app_byod_content_android_2: '\n\nSi ya estás inscrito, ',
  acces_app_byod_content_android_3: 'busca en tú sección de Work (Trabajo) la app de Me@.',
  access_app_byod_title_ios: enUS.access_app_byod_title_ios,
  acces_app_byod_content_ios_1: enUS.acces_app_byod_content_ios_1,
  acces_app_byod_content_ios_2: enUS.acces_app_byod_content_ios_2,
  acces_app_byod_content_ios_3: enUS.acces_app_byod_content_ios_3,
  acces_app_byod_download_title_ios: enUS.acces_app_byod_download_title_ios,
  acces_app_byod_enroll_title_ios: enUS.acces_app_byod_enroll_title_ios,
  acces_app_byod_content_ios:
    'Para acceder a {{appName}}, debes estar inscrito a BYOD (Trae tú propio dispositivo).',
  enroll_byod_button: 'Inscribir a BYOD',
  byod_link: enUS.byod_link,
  download_app_title: 'Descargar la aplicación {{appName}}',
  download_app_content: 'Puede descargar la aplicación {{appName}} para su dispositivo',
  download_app_button: 'Ir a las aplicaciones de Korvani',
  clocked_in_title: 'Debe registrar la entrada',
  clocked_in_content: 'Debe registrar su entrada para acceder a la aplicación {{appName}}',
  not_connected_to_network:
    'No estas conectado a ninguna red y la información puede no estar actualizada, revisa tus ajustes de Wi-FI',
  data_settings: 'Ver configuración de datos',
  dataSaverOn: 'Ahorro de datos activado',
  dataSaverOff: 'Ahorro de datos desactivado',
  clockedIn: 'En turno',
  clockedOut: 'Fuera del turno',
  gotIt: 'Entendido',
  labels: {
    back: 'Atrás',
    close: 'Cerrar',
    menu: 'Menú',
    closeMenu: 'Cerrar el menú',
    inbox: 'Bandeja de entrada',
    newCount: '{{count}} nuevo',
    newCount_plural: '{{count}} nuevos',
    news: 'hay novedades',
    unread: 'Sin leer',
    deleteDigit: 'Borrar',
    FaceID: 'Desbloquear con tu rostro',
    TouchID: 'Desbloquear con tu huella',
    digitsEntered: '{{entered}} de {{length}} dígitos ingresados',
    previousMonth: 'Mes anterior',
    nextMonth: 'Mes siguiente',
    previousWeek: 'Semana anterior',
    nextWeek: 'Semana siguiente',
    showMonth: 'Mostrar todo el mes',
    showWeek: 'Mostrar una semana',
    day: '{{weekday}}, {{day}} de {{month}} de {{year}}',
    selectedDay: '{{day}}, seleccionado',
  },
};

/**
 * The default export is what the import in `index.ts` finds; that call names no other export.
 */
export default esMX;
