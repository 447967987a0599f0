import { useDispatch } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { useCallback } from 'react';
import type { ChatSource } from '../model/messageTypes';
import { ChatActions, type RequestMetadata } from '../state/chat';

/** Asks a question from anywhere in the assistant, and brings the chat to the front. */
export function useSendChatRequest() {
  const dispatch = useDispatch();
  return useCallback(
    (text: string, source: ChatSource, metadata?: RequestMetadata) => {
      dispatch(ChatActions.chatRequest(text, source, metadata));
      navigate('Chat');
    },
    [dispatch],
  );
}
