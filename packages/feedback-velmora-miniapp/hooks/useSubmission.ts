import { useTimedMessage } from '@velmora/ui-components/hooks';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import type { SnackBarMessageType } from '../routes';

export const useSnackBar = () => useTimedMessage<SnackBarMessageType>(3500);

/** The sending of a form. After a failure the form is as it was, and can be sent again. */
export function useSubmission() {
  const [status, setStatus] = useState<'editing' | 'sending' | 'sent'>('editing');
  const [message, showMessage] = useSnackBar();

  async function submit(send: () => Promise<unknown>) {
    Keyboard.dismiss();
    showMessage();
    setStatus('sending');
    try {
      await send();
      setStatus('sent');
    } catch {
      showMessage('error');
      setStatus('editing');
    }
  }

  // A form that was sent stays busy until it closes, so that it cannot go out twice.
  return { submit, isSubmitting: status !== 'editing', isSent: status === 'sent', message };
}
