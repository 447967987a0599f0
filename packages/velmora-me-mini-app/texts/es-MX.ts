/*
 * Holds the profile tab's texts in Mexican Spanish, loaded on demand. The English texts are
 * imported only as a type, so this module doesn't pull them in at run time.
 */
import type { SameKeys } from '@velmora/texts';
import type { enUS } from './en-US';

const esMX: SameKeys<typeof enUS> = {
  emptyState: 'No disponible',
  meScreen: { qinNumberConfirmation: 'Número QIN copiado' },
  profile: {
    hiredDate: 'Fecha de contratación: {{hireDate}}',
    copy: 'Copiar',
    fullSchedule: 'Horario completo',
    clockedIn: 'Entrada registrada',
    clockedOut: 'Salida registrada',
  },
  myRole: { title: 'Mi rol', role: '{{role}}' },
  mySite: { title: 'Mi tienda', store: 'Tienda' },
};

export default esMX;
