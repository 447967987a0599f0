import { useSelector } from '@velmora/global-store';
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FlatList, LayoutChangeEvent } from 'react-native';
import { useChatKeyboardConfig, useChatLayout } from '../hooks/chatLayout';
import type { ChatMessage } from '../model/messages';
import { ChatSelectors } from '../state/chat';

const QUIET_MS = 300;

/**
 * Shows the typing bubble while a question runs. Once the answer has stopped growing, puts the question at the
 * top, so that a long answer is read from its start. The list is upside down: offset 0 is its newest end.
 */
export function useChatScrolling(
  list: RefObject<FlatList<ChatMessage> | null>,
  messages: readonly ChatMessage[],
  isLoading: boolean,
) {
  const focusedIndex = useSelector(ChatSelectors.getFocusedMessageIndex);
  const { chatInputVisible } = useChatLayout();
  const { listMargin } = useChatKeyboardConfig();
  // Our own measurements: a browser does not tell the list that a row has moved.
  const [rowHeights] = useState(() => new WeakMap<ChatMessage, number>());
  const viewHeight = useRef(0);
  const isPending = useRef(true);
  const quiet = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [quietSpells, setQuietSpells] = useState(0);

  const showExchange = useEffectEvent(() => {
    if (!isPending.current || isLoading) return;
    isPending.current = false;
    if (chatInputVisible || messages.length === 0) return;
    const exchange = messages.slice(0, focusedIndex + 1);
    // A row that is not laid out yet makes this no number, and the newest end is shown.
    const top = exchange.reduce((sum, message) => sum + (rowHeights.get(message) ?? Number.NaN), listMargin);
    list.current?.scrollToOffset({ offset: Math.max(top - viewHeight.current, 0) || 0 });
  });

  useEffect(() => {
    if (quietSpells > 0) showExchange();
  }, [quietSpells]);

  function waitForQuiet() {
    clearTimeout(quiet.current);
    quiet.current = setTimeout(() => setQuietSpells(count => count + 1), QUIET_MS);
  }
  // The wait that the typing bubble began must not end before the answer has been laid out.
  const onAnswered = useEffectEvent(waitForQuiet);

  useEffect(() => {
    if (isLoading) {
      isPending.current = true;
      list.current?.scrollToOffset({ offset: 0 });
    } else if (quiet.current) onAnswered();
  }, [isLoading, list]);

  useEffect(() => () => clearTimeout(quiet.current), []);

  return {
    onRowLayout: (message: ChatMessage, { nativeEvent }: LayoutChangeEvent) =>
      void rowHeights.set(message, nativeEvent.layout.height),
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      viewHeight.current = nativeEvent.layout.height;
    },
    onContentSizeChange: waitForQuiet,
  };
}
