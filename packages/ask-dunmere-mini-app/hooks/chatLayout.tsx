/*
 * Shares, through a context, whether the chat input is open and how high the input and the footer
 * are. The composer's parts report their heights from `onLayout` through the setters, and the
 * reducer stores them. `useChatKeyboardConfig` then turns them into the offsets and margins that
 * keep lists and keyboard apart. Both the parts that report and those that read must sit under the
 * same `ChatLayoutProvider`.
 */
import { type ActionOf, defineActions } from '@velmora/global-store';
import { createContext, type ReactNode, useContext, useMemo, useReducer } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isIos, Metrics } from '../theme';

/**
 * A height is undefined until the first layout has been reported, and counts as 0 in
 * `useChatKeyboardConfig`.
 */
interface ChatLayoutState {
  readonly chatInputVisible: boolean;
  readonly chatInputHeight?: number;
  readonly chatFooterHeight?: number;
}

const initialState: ChatLayoutState = { chatInputVisible: true };

/**
 * The reducer relies on type names derived from these keys: `setChatInputVisible` is matched as
 * `SET_CHAT_INPUT_VISIBLE`. Rename a creator and its case together.
 */
export const { types: ChatLayoutTypes, creators: ChatLayoutActionCreators } = defineActions('', {
  setChatInputVisible: (visible: boolean) => ({ visible }),
  setChatInputHeight: (height: number) => ({ height }),
  setChatFooterHeight: (height: number) => ({ height }),
});

type ChatLayoutAction = ActionOf<typeof ChatLayoutActionCreators>;

/** What has just been hidden reports a height of 0, which would make the list jump. */
function chatLayoutReducer(state: ChatLayoutState, action: ChatLayoutAction): ChatLayoutState {
  switch (action.type) {
    case ChatLayoutTypes.SET_CHAT_INPUT_VISIBLE:
      return { ...state, chatInputVisible: action.visible };
    case ChatLayoutTypes.SET_CHAT_INPUT_HEIGHT:
      // Returning the same state object keeps the last real height and leaves the memoised context
      // value as it is.
      return action.height ? { ...state, chatInputHeight: action.height } : state;
    case ChatLayoutTypes.SET_CHAT_FOOTER_HEIGHT:
      return action.height ? { ...state, chatFooterHeight: action.height } : state;
    default:
      return state;
  }
}

export const getChatLayoutApi = (dispatch: (action: ChatLayoutAction) => void) => ({
  setChatInputVisible: (visible: boolean) => dispatch(ChatLayoutActionCreators.setChatInputVisible(visible)),
  setChatInputHeight: (height: number) => dispatch(ChatLayoutActionCreators.setChatInputHeight(height)),
  setChatFooterHeight: (height: number) => dispatch(ChatLayoutActionCreators.setChatFooterHeight(height)),
});

/**
 * Outside a provider the input counts as open and the setters do nothing.
 */
export const ChatLayoutContext = createContext({ ...initialState, ...getChatLayoutApi(() => {}) });

/** Lets the lists of the main stack keep clear of the composer, which floats over them. */
export function ChatLayoutProvider({ children }: { readonly children: ReactNode }) {
  const [state, dispatch] = useReducer(chatLayoutReducer, initialState);
  // `dispatch` never changes, so the state alone decides when consumers render again. The setters
  // are new functions after each change of state, so an effect that lists one as a dependency runs
  // again then.
  const value = useMemo(() => ({ ...state, ...getChatLayoutApi(dispatch) }), [state]);
  return <ChatLayoutContext value={value}>{children}</ChatLayoutContext>;
}

export const useChatLayout = () => useContext(ChatLayoutContext);

/** On iOS the keyboard covers the screen. Android and browsers make the screen smaller. */
export function useChatKeyboardConfig() {
  const { chatInputVisible, chatInputHeight = 0, chatFooterHeight = 0 } = useChatLayout();
  const { top } = useSafeAreaInsets();
  // The footer's last height stays stored while it is hidden, so this margin does not collapse.
  const footerMargin = chatFooterHeight + Metrics.margins.large;
  // On iOS a footer of 120 gives a list offset of 25, and one of 100 or less gives 65. Elsewhere
  // an open input takes the footer's place, so its height alone is the margin.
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
