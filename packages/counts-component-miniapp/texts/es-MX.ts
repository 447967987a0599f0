/*
 * Holds the Mexican Spanish texts, grouped as the English ones are. The English texts are imported
 * as a type only, so loading this module does not pull them in at run time.
 */
import type { SameKeys } from '@velmora/texts';
import type { enUS } from './en-US';

/**
 * The annotation ties the keys to the English set, so a mismatch shows up when types are checked
 * and not on a screen. Terms such as 'on hand' and 'Field Support' stay in English inside the
 * Spanish sentences.
 */
const esMX: SameKeys<typeof enUS> = {
  common: {
    submit: 'Enviar',
    gotIt: 'Lo tengo',
    retry: 'Volver a intentar',
    notAuthorized:
      'Tu rol no está autorizado para usar esta aplicación. Si es un error, por favor comunícate con field support.',
    close: 'Cerrar',
    minus: 'Uno menos',
    plus: 'Uno más',
  },
  counts: {
    editOnHand: 'Editar on hand',
    retryMessage:
      'Por favor inténtalo de nuevo. Si el problema persiste, por favor contacta a Field Support.',
    countSubmissionSuccess: 'El recuento se ha enviado exitosamente, en este momento se está procesando.',
    currentSalesFloorCount: 'Recuento Actual del Piso de Ventas',
    newSalesFloorCount: 'Nuevo Recuento del Piso de Ventas ',
    unfinshedWork: 'Hay trabajos sin terminar en la bodega',
    uncappedBin: 'Por favor, haz cap al bin antes de actualizar los conteos.',
    bakrun: 'Por favor, usa Bakrun o Tovak en la bodega antes de actualizar los recuentos.',
    salesFloor: 'Piso de ventas',
    feature: 'Feature',
    lbs: 'Introduce en libras',
    yds: 'Ingresa en yardas',
    none: 'Ninguno',
    pendingManagerApproval: 'El recuento está pendiente de aprobación del mánager.',
    tryAgain: 'Por favor espera e inténtalo de nuevo más tarde.',
    countProcessing: 'Se está procesando la solicitud de conteo.',
  },
  applicationErrors: {
    itemInfoFetchError: 'No se puede cargar la información del artículo',
    countSubmissionError: 'Error al enviar On Hand. Por favor inténtalo de nuevo.',
    authorizationError: 'Error al autorizar el usuario.',
    countSubmissionErrorByPendingApproval:
      'Error al enviar on hand. El envío de on hand previo se encuentra en progreso.',
  },
};

/**
 * A default export, because this module is reached through the dynamic import in texts/index.ts.
 */
export default esMX;
