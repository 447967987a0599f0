import type { SameKeys } from '@velmora/texts';
import { enUS } from './en-US';

/** The stores call most metrics by their English names. */
const esMX: SameKeys<typeof enUS> = {
  ...enUS,
  loading: 'Cargando',
  salesCard: {
    ...enUS.salesCard,
    sales: 'ventas',
    lastUpdated: 'Última Actualización: ',
    today: 'Hoy',
    indexToPlan: 'Índice Del Plan',
  },
  modularsCard: { ...enUS.modularsCard, ready: 'Listo' },
};

export default esMX;
