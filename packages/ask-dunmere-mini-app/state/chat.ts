/*
 * Keeps the conversation: its messages, the suggestions, and the status of the question on its
 * way. A `chatRequest` adds the question and sets the status to loading; `chatSuccess` or
 * `chatFailure` then adds the answer or a notice and settles the status. An answer that cannot be
 * read ends as a failure too. Each added message passes through `createMessageList`, which keeps
 * the list newest first, and the selectors rely on that order when they look for the latest
 * question.
 */
import { type ActionOf, defineActions, type GlobalState, noFields } from '@velmora/global-store';
import { Status } from '../constants';
import {
  type ChatMessage,
  createDisconnectedMessage,
  createFailureMessage,
  createMessageList,
  createSystemMessage,
  createUserTextMessage,
  DEFAULT_FAILURE_TEXT,
  formatConverseResponseMessages,
  getSuggestionsFromMessages,
  type MessageFields,
  readMessages,
  type ServiceAnswer,
  type Suggestion,
} from '../model/messages';
import { type ChatSource, ChatUserTypes } from '../model/messageTypes';
import { getSlice } from './slice';

export interface ScanRecord {
  readonly value: string | number;
  readonly type: string;
  /** Asks for the product's modular in place of the product. */
  readonly modular?: boolean;
}

export interface RequestMetadata {
  /** The operation of the service client that answers; the conversation unless given. */
  readonly route?: 'converseRequest' | 'scan' | 'getSchedule';
  readonly scan?: ScanRecord;
  readonly query?: string;
}

interface ChatState {
  readonly status: Status;
  readonly error: string | null;
  /** The newest message at the time of the last question. */
  readonly lastMessageId?: string | null;
  /** Newest first. */
  readonly messages: readonly ChatMessage[];
  readonly suggestions: readonly Suggestion[];
}

/**
 * Merging the field in from here lets `slice.ts` do without an import of this module, which itself
 * imports `getSlice` from there.
 */
declare module './slice' {
  interface AskDunmereState {
    readonly chat: ChatState;
  }
}

const scriptedReply = (
  reply: string,
  chatMessages: readonly ChatMessage[],
  suggestions: readonly Suggestion[],
) => ({
  reply,
  chatMessages,
  suggestions,
});

/**
 * Each creator's name also gives its type constant, as `chatRequest` gives `CHAT_REQUEST`, so
 * renaming one means changing the reducer's case as well. The two mimic actions and
 * `retryLastUserMessage` have no case there and leave the state as it is.
 */
export const { types: ChatTypes, creators: ChatActions } = defineActions('askDunmere/chat/', {
  chatRequest: (query: string, source?: ChatSource, metadata?: RequestMetadata) => ({
    query,
    source,
    metadata,
  }),
  chatSuccess: (response: ServiceAnswer) => ({ response }),
  chatFailure: (error: string, isConnected: boolean) => ({ error, isConnected }),
  setStatus: (status: Status) => ({ status }),
  addChatMessages: (messages: readonly ChatMessage[]) => ({ messages }),
  setSuggestions: (suggestions: readonly Suggestion[]) => ({ suggestions }),
  clearChat: noFields,
  updateChatMessage: (id: string, newFields: MessageFields) => ({ id, newFields }),
  /** An exchange that only looks like one: nothing goes to the service. */
  mimicChat: (query: string, ...reply: Parameters<typeof scriptedReply>) => ({
    query,
    ...scriptedReply(...reply),
  }),
  mimicChatReply: scriptedReply,
  retryLastUserMessage: noFields,
});

const INITIAL_STATE: ChatState = {
  status: Status.idle,
  error: null,
  lastMessageId: null,
  messages: [],
  suggestions: [],
};

const adding = (state: ChatState, added: readonly ChatMessage[]): ChatState => ({
  ...state,
  messages: createMessageList(state.messages, added),
});

/**
 * `error` keeps the given text even when the device is offline and the list shows the disconnected
 * notice instead.
 */
const failing = (state: ChatState, error: string, isConnected: boolean): ChatState => ({
  ...adding(state, [isConnected ? createFailureMessage(error) : createDisconnectedMessage()]),
  status: Status.failed,
  error,
});

function answering(state: ChatState, response: ServiceAnswer): ChatState {
  const messages = readMessages(response);
  // An answer did arrive, so the connection counts as up and the list gets the failure message,
  // not the disconnected one.
  if (!messages) return failing(state, DEFAULT_FAILURE_TEXT, true);
  return {
    ...adding(state, formatConverseResponseMessages(messages)),
    status: Status.succeeded,
    error: null,
    suggestions: getSuggestionsFromMessages(messages),
  };
}

export function ChatReducer(state = INITIAL_STATE, action: ActionOf<typeof ChatActions>): ChatState {
  switch (action.type) {
    case ChatTypes.CHAT_REQUEST:
      // An empty query, as from a card that asks without words, adds no message but still starts
      // loading. `lastMessageId` comes from the old state, so it names the message before this
      // question, and is undefined for the first question of an empty chat.
      return {
        ...(action.query ? adding(state, [createUserTextMessage(action.query)]) : state),
        status: Status.loading,
        error: null,
        lastMessageId: state.messages[0]?.id,
        suggestions: [],
      };
    case ChatTypes.CHAT_SUCCESS:
      return answering(state, action.response);
    case ChatTypes.CHAT_FAILURE:
      return failing(state, action.error, action.isConnected);
    case ChatTypes.SET_STATUS:
      return { ...state, status: action.status };
    case ChatTypes.ADD_CHAT_MESSAGES:
      return adding(state, action.messages);
    case ChatTypes.SET_SUGGESTIONS:
      return { ...state, suggestions: action.suggestions };
    case ChatTypes.CLEAR_CHAT:
      return INITIAL_STATE;
    case ChatTypes.UPDATE_CHAT_MESSAGE: {
      // The new fields win over the old ones, and the message is built again from the result. An
      // id that is not in the list changes no message.
      const update = (message: ChatMessage) =>
        message.id === action.id ? createSystemMessage({ ...message, ...action.newFields }) : message;
      return { ...state, messages: state.messages.map(update) };
    }
    default:
      return state;
  }
}

/**
 * Falling back to the one shared constant gives selectors the same arrays on each call while the
 * slice is absent.
 */
const getChat = (state: GlobalState) => getSlice(state)?.chat ?? INITIAL_STATE;

export const ChatSelectors = {
  getChatStatus: (state: GlobalState) => getChat(state).status,
  getChatError: (state: GlobalState) => getChat(state).error,
  getChatMessages: (state: GlobalState) => getChat(state).messages,
  getSuggestions: (state: GlobalState) => getChat(state).suggestions,
  // The list is newest first, so the first match is the latest question; without one the result is
  // undefined.
  getLastUserMessage: (state: GlobalState) =>
    getChat(state).messages.find(({ userType }) => userType === ChatUserTypes.USER),

  /** Where the last exchange begins: at its question, or at the first answer when a card asked without words. */
  getFocusedMessageIndex(state: GlobalState) {
    const { messages, lastMessageId } = getChat(state);
    const question = messages.findIndex(({ userType }) => userType === ChatUserTypes.USER);
    const before = messages.findIndex(({ id }) => id === lastMessageId);
    // A smaller index is newer. With two answers, a question and then the marked message at 3,
    // both candidates are 2, the question. If a card asked without words, the mark is at 2 and an
    // older question further back, so `before - 1` gives 1, the first new answer. A mark that is
    // not found leaves the question to decide. The outer `max` turns -1 into 0, for an empty list
    // or when nothing has followed the mark.
    return Math.max(before < 0 ? question : Math.min(question, before - 1), 0);
  },
};
