import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isIos, Metrics } from '../theme';

interface ChatLayoutState {
  readonly chatInputVisible: boolean;
  readonly chatInputHeight?: number;
  readonly chatFooterHeight?: number;
}

const initialState: ChatLayoutState = { chatInputVisible: true };

/** What has just been hidden reports a height of 0, which would make the list jump. */
const getChatLayoutApi = (change: (fields: Partial<ChatLayoutState>) => void) => ({
  setChatInputVisible: (chatInputVisible: boolean) => change({ chatInputVisible }),
  setChatInputHeight: (chatInputHeight: number) => void (chatInputHeight && change({ chatInputHeight })),
  setChatFooterHeight: (chatFooterHeight: number) => void (chatFooterHeight && change({ chatFooterHeight })),
});

const ChatLayoutContext = createContext({ ...initialState, ...getChatLayoutApi(() => {}) });

/** Lets the lists of the main stack keep clear of the composer, which floats over them. */
export function ChatLayoutProvider({ children }: { readonly children: ReactNode }) {
  const [state, setState] = useState(initialState);
  const value = useMemo(
    () => ({ ...state, ...getChatLayoutApi(fields => setState(old => ({ ...old, ...fields }))) }),
    [state],
  );
  return <ChatLayoutContext value={value}>{children}</ChatLayoutContext>;
}

export const useChatLayout = () => useContext(ChatLayoutContext);

/** On iOS the keyboard covers the screen. Android and browsers make the screen smaller. */
export function useChatKeyboardConfig() {
  const { chatInputVisible, chatInputHeight = 0, chatFooterHeight = 0 } = useChatLayout();
  const { top } = useSafeAreaInsets();
  const footerMargin = chatFooterHeight + Metrics.margins.large;
  return isIos
    ? {
        behavior: 'padding' as const,
        inputOffset: top + 10,
        listOffset: chatFooterHeight > 100 ? 25 : 65,
        listMargin: footerMargin,
      }
    : {
        behavior: undefined,
        inputOffset: 0,
        listOffset: 0,
        listMargin: chatInputVisible ? chatInputHeight : footerMargin,
      };
}
