/*
 * Holds the Mexican Spanish texts under the same keys as the English table. The English import is
 * for its type alone, so loading this module does not pull in the English strings. `index.ts`
 * loads it through a dynamic import under the language code `es-MX`.
 */
import type { SameKeys } from '@velmora/texts';
import type { enUS } from './en-US';

/**
 * The type ties the keys to the English ones, so a key is added, renamed or dropped in both tables
 * together. Names in double braces stay untranslated, because callers pass values by those names,
 * but they may move within the sentence: a count of 7 reads '7 Outs scanned' in English and 'Se
 * escanearon 7 Outs' here.
 */
const esMX: SameKeys<typeof enUS> = {
  mainStack: { home: 'Disponibilidad en los estantes', scanOuts: 'Escanear outs' },
  continueScanningBody: {
    baseText:
      'Primero, localiza los artículos que están fuera de stock y luego escanea la etiqueta de estante para marcarla como out.',
    scanButton: 'Empieza a escanear',
  },
  summaryError: {
    message: 'No se pudieron cargar los outs de esta semana. Aún puedes escanear.',
    tryAgain: 'Reintentar',
  },
  departmentOutsList: {
    inProgress: 'En progreso',
    notStarted: 'No empezado',
    continueScanning: 'Seguir escaneando',
    totalOuts: '{{totalOuts}} outs Totales',
  },
  departmentOutsListHeader: { outsScanned: 'Outs escaneados' },
  scannerInstructions: { scannerInstructions: 'Para escanear, apunta a la etiqueta de estante' },
  scanOutsScreen: {
    invalidShelfLabel: '¡Oh, no, eso no parece una etiqueta de estante! Inténtalo de nuevo.',
    scanShelfLabel: 'Escanea la etiqueta de estante',
    notRemoved: 'No se pudo eliminar la etiqueta. Inténtalo de nuevo.',
    alreadySaved: 'Este out ya se guardó y ya no se puede eliminar.',
  },
  notSaved: {
    message: 'Tus escaneos aún no se guardaron. Revisa tu conexión e inténtalo de nuevo.',
    leave: 'Salir sin guardar',
  },
  notCompleted: {
    message: 'Tus escaneos se enviaron, pero no se pudo finalizar la sesión. Inténtalo de nuevo.',
    leave: 'Salir sin finalizar',
  },
  upcItemList: {
    messageError: 'No podemos localizar el artículo que acabas de escanear. Inténtalo de nuevo más tarde.',
    lookingUp: 'Buscando…',
    notFound: 'No se encontró. Escanéala de nuevo.',
    label: 'Etiqueta: {{start}}',
  },
  unsent: {
    label: 'la etiqueta {{value}}',
    outNotSaved: 'Este out no se guardó. Vuelve a escanear la etiqueta.',
    outs: 'tus outs escaneados',
    outsNotSaved: 'No se guardaron todos. Vuelve a escanear estos: {{names}}',
  },
  scanOutsFooter: {
    snackbar: 'La etiqueta {{lastFourOfRemovedItem}} se eliminó exitosamente',
    outsScanned: 'Se escanearon {{outsScanned}} Outs',
  },
  doneButton: { doneScanning: 'Terminé de escanear' },
  doneScanningModal: {
    areYouDoneScanning: '¿Terminaste de escanear?',
    progressWillBeSavedWhenExit: 'Se guardará tu progreso cuando salgas.',
    noContinue: 'No, continúa',
  },
  labels: {
    close: 'Cerrar',
    torchOn: 'Encender la luz',
    torchOff: 'Apagar la luz',
    search: 'Buscar',
    remove: 'Eliminar {{name}}',
  },
};

/**
 * The import in `index.ts` hands over the whole module without picking a name from it, so the
 * table is offered as the default export.
 */
export default esMX;
