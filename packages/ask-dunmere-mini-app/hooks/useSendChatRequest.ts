import { useDispatch } from '@velmora/global-store';
import { isOnShow, navigate } from '@velmora/shared-navigation';
import { useCallback } from 'react';
import type { ChatSource } from '../model/messageTypes';
import { ChatActions, type RequestMetadata } from '../state/chat';

/** Leaving them would lose what was written or drawn. Only a scan comes from there, and its answer waits in the chat. */
const FORMS = ['responseFeedback', 'EditImage'];

/** Asks a question from anywhere in the assistant, and brings the chat to the front. */
export function useSendChatRequest() {
  const dispatch = useDispatch();
  return useCallback(
    (text: string, source: ChatSource, metadata?: RequestMetadata) => {
      dispatch(ChatActions.chatRequest(text, source, metadata));
      if (!FORMS.some(isOnShow)) navigate('Chat');
    },
    [dispatch],
  );
}
