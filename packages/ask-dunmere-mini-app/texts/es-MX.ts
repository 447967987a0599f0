/*
 * Lays Spanish texts over the English table. The spread is shallow: a group named here replaces
 * the English one whole and must have all its keys, while a group left out, such as `navigation`
 * or `storeMap`, stays English.
 */
import type { SameKeys } from '@velmora/texts';
import { enUS } from './en-US';

// The answer cards are in English, and so are the titles and notices that go with them.
const esMX: SameKeys<typeof enUS> = {
  ...enUS,
  chatControls: { speak: 'Hablar', search: 'Buscar', scan: 'Escanear' },
  speech: {
    unavailable: 'Este dispositivo no reconoce la voz. Puedes escribir tu pregunta.',
    offline: 'Para reconocer la voz hace falta mejor conexión. Inténtalo de nuevo o escribe tu pregunta.',
    denied: 'Para preguntar con la voz, permite el micrófono en los ajustes. También puedes escribir.',
  },
  feedback: {
    name: 'tus comentarios',
    tryAgain: 'Tus comentarios no se enviaron. Revisa tu conexión e inténtalo de nuevo.',
    notSent: 'No se enviaron. Puedes enviarlos de nuevo desde el chat de Ask Dunmere.',
  },
  print: {
    name: 'tus documentos',
    notConfirmed: 'La impresora "{{printer}}" no los confirmó. Revísala e imprímelos de nuevo.',
  },
  labels: {
    back: 'Atrás',
    close: 'Cerrar',
    send: 'Enviar',
    stopListening: 'Dejar de escuchar',
    discover: 'Qué puedes preguntar',
    flash: 'Linterna',
    typing: 'Dunmere está escribiendo',
    storeMap: 'Mapa de la tienda',
  },
};

/**
 * The dynamic import in `index.ts` hands over the module without picking a named export, so the
 * table is given as its default.
 */
export default esMX;
