import { deliver } from '@velmora/global-store/outbox';
import { t } from '../texts';

/** Rejects when they have not arrived. `tellHere` shows the failure in the questionnaire. */
export async function sendAnswers<Reply>(
  send: () => Promise<Reply>,
  failure: string,
  tellHere: (text: string) => void,
) {
  const delivery = await deliver({
    about: 'self assessment',
    name: t('outbox.assessment'),
    send,
    replacedByNext: true,
    tell: failure,
    tellHere,
  });
  if (!delivery) throw new Error('The answers have not arrived');
  return delivery.answer;
}
