import { deliver } from '@velmora/global-store/outbox';
import { tellElsewhere } from '@velmora/shared-navigation';
import { t } from '../texts';

/** Rejects when they have not arrived. `failure` is for an associate who has left the questionnaire by then. */
export async function sendAnswers<Reply>(send: () => Promise<Reply>, failure: string) {
  const delivery = await deliver({
    about: 'self assessment',
    name: t('outbox.assessment'),
    send,
    tell: tellElsewhere(failure),
  });
  if (!delivery) throw new Error('The answers have not arrived');
  return delivery.answer;
}
