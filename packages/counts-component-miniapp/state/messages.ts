/*
 * Supplies the counts feature's messages in the user's language. The 'counts' section of the
 * remote configuration is read through a selector that has the built-in texts as its default. The
 * lookup then works on whichever set the selector gave, and goes back to the built-in texts for a
 * single message that the set cannot supply.
 */
import { remoteSection } from '@velmora/global-store';
import { getValueForLanguage, type LocalizedValue } from '@velmora/texts';

// The remote configuration spells "unfinshedWork" like this too.
const DEFAULT_MESSAGES = {
  itemInfoFetchErrorMsg: {
    'en-US': 'Cannot load item information',
    'es-MX': 'No se puede cargar la información del artículo',
  },
  retryMessage: {
    'en-US': 'Please try again. If the problem persists, please contact Field Support.',
    'es-MX': 'Por favor inténtalo de nuevo. Si el problema persiste, por favor contacta a Field Support.',
  },
  unfinshedWork: {
    'en-US': 'There is unfinished work in the backroom',
    'es-MX': 'Hay trabajos sin terminar en la bodega',
  },
  bakrun: {
    'en-US': 'Please use Bakrun or Tovak in the backroom before updating counts.',
    'es-MX': 'Por favor, usa Bakrun o Tovak en la bodega antes de actualizar los recuentos.',
  },
  uncappedBin: {
    'en-US': 'Please cap bin before updating counts.',
    'es-MX': 'Por favor, haz cap al bin antes de actualizar los conteos.',
  },
  pendingManagerApprovalMsg: {
    'en-US': 'Count is pending manager approval',
    'es-MX': 'El recuento está pendiente de aprobación del mánager.',
  },
  countProcessingMsg: {
    'en-US': 'Count request is processing.',
    'es-MX': 'Se está procesando la solicitud de conteo.',
  },
  tryAgain: {
    'en-US': 'Please wait and try again later.',
    'es-MX': 'Por favor espera e inténtalo de nuevo más tarde',
  },
  countSubmissionErrorMsg: {
    'en-US': 'On Hand submission failed. Please try again later.',
    'es-MX': 'Error al enviar On Hand. Por favor inténtalo de nuevo.',
  },
  countSubmissionErrorByPendingApprovalMsg: {
    'en-US': 'On Hand submission failed. Previous on hand submission is in-progress.',
    'es-MX': 'Error al enviar on hand. El envío de on hand previo se encuentra en progreso.',
  },
  countSubmissionSuccessMsg: {
    'en-US': 'Counts submitted successfully, currently processing.',
    'es-MX': 'El recuento se ha enviado exitosamente, en este momento se está procesando.',
  },
};

/**
 * Derived from the built-in set, so each name that type-checks has a text to fall back on.
 */
export type MessageName = keyof typeof DEFAULT_MESSAGES;

/**
 * Partial makes the type checker treat every message as possibly absent, which a remote set needs.
 */
type Messages = Readonly<Partial<Record<MessageName, LocalizedValue>>>;

export const countsMessagesSelector = remoteSection<{ messages: Messages }>('counts', {
  messages: DEFAULT_MESSAGES,
});

/** A remote set takes the place of ours, and may lack a message. */
export function getLocalizedMessage(messages: Messages, name: MessageName, language: string) {
  // The remote text is tried first, in the language asked for.
  const text = getValueForLanguage(messages[name], language);
  // Remote data is not held to its declared type at run time, so undefined, an empty string and a
  // non-string all lead to the built-in text. The final step turns a missing built-in value into
  // an empty string, so callers need no null check.
  return text && typeof text === 'string'
    ? text
    : (getValueForLanguage(DEFAULT_MESSAGES[name], language) ?? '');
}
