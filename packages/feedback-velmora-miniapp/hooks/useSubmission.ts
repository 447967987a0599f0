import { deliver } from '@velmora/global-store/outbox';
import { useTimedMessage } from '@velmora/ui-components/hooks';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import type { SnackBarMessageType } from '../routes';
import { useTexts } from '../texts';

export const useSnackBar = () => useTimedMessage<SnackBarMessageType>(3500);

/** The sending of a form, named by what it asks for. After a failure it is as it was, and can be sent again. */
export function useSubmission(form: string) {
  const t = useTexts();
  const [status, setStatus] = useState<'editing' | 'sending' | 'sent'>('editing');
  const [message, showMessage] = useSnackBar();

  async function submit(send: () => Promise<unknown>) {
    Keyboard.dismiss();
    showMessage();
    setStatus('sending');
    const delivery = await deliver({
      about: `feedback ${form}`,
      name: t('outbox.feedback'),
      send,
      tellHere: () => showMessage('error'),
      tell: t('snackbarMessage.error'),
    });
    setStatus(delivery ? 'sent' : 'editing');
  }

  // A form that was sent stays busy until it closes, so that it cannot go out twice.
  return { submit, isSubmitting: status !== 'editing', isSent: status === 'sent', message };
}
