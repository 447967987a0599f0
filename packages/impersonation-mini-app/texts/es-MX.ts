import type { SameKeys } from '@velmora/texts';
import { DOMAINS } from '../constants';
import type { enUS } from './en-US';

export default {
  screenTitle: 'Interpretación',
  startText: 'Iniciar la suplantación',
  exitText: 'Salir de la suplantación',
  primaryBtnTxt: 'Salida',
  secondaryBtnTxt: 'Cancelar',
  invalidUserId: 'ID de usuario invalido',
  warningTxt: 'Lo sentimos, no podemos suplantar. Por favor, inténtelo de nuevo más tarde.',
  invalidSiteId: 'ID de sitio no válido',
  ...DOMAINS,
  allowGeoClk: 'Permitir la validación geográfica al marcar',
  mode: 'Modo de suplantación',
  userId: 'ID de usuario',
  siteId: 'ID de sitio',
  domain: 'Dominio',
  close: 'Cerrar',
  exitQuestion: '¿Seguro que quieres salir del modo de suplantación?',
  notAllowed: 'Tu cuenta no tiene permiso para ver la app como otro asociado.',
} satisfies SameKeys<typeof enUS>;
