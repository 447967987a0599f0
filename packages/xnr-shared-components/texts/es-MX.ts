/*
 * Maps text keys to Mexican Spanish wording, with double braces around the names of values to be
 * filled in.
 */
import type { SameKeys } from '@velmora/texts';
import type enUS from './en-US';

/**
 * `satisfies` checks the table against a type built from the English texts while compiling and
 * adds nothing at run time.
 */
export default {
  dismissAlert: 'Descartar alerta',
  loading: 'Cargando',
  progress: 'Progreso',
  close: 'Cerrar',
  cancel: 'Cancelar',
  done: 'Listo',
  clear: 'Borrar',
  expand: 'Expandir',
  collapse: 'Contraer',
  date: 'Fecha',
  time: 'Hora',
  chooseDate: 'Elige una fecha',
  chooseTime: 'Elige una hora',
  reviews: '{{total}} reseñas',
  options: '{{total}} opciones',
  stars: '{{value}} de 5 estrellas',
  position: '{{position}} de {{total}}',
  noPicture: 'Sin imagen',
  barcode: 'Código de barras {{value}}',
  qrCode: 'Código QR',
} satisfies SameKeys<typeof enUS>;
