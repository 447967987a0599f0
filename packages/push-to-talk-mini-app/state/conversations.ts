/*
 * Keeps the state of talks: the start and stop of one, the current conversation, the talk heard
 * last and the recent calls. A start or stop request raises its flag and clears its old error; the
 * success or failure that follows lowers the flag, and a failure leaves its message. Only the user
 * id of the last speaker is looked up in the roster, at the time of reading, so this slice holds
 * no copy of the roster entry.
 */
import { type ActionOf, defineActions, fieldsOf, type GlobalState, noFields } from '@velmora/global-store';
import { findAssociateByBaseUserId } from '../shared/people';
import type {
  PttConversation,
  PttGroup,
  ReceivedTalk,
  RecentConversation,
  TalkTarget,
} from '../shared/types';
import { AssociateSelectors } from './associates';
import { subSlice } from './subSlice';

export type Recipient = { readonly userId: string } | PttGroup;

/**
 * Keeps the list from growing for as long as the app runs.
 */
const MOST_RECENT_CALLS = 200;

const INITIAL_STATE = {
  startingConversation: false,
  startError: null as string | null,
  stoppingConversation: false,
  stopError: null as string | null,
  currentConversation: null as PttConversation | null,
  /** The talk that was received last, to a group or not. */
  conversingAssocInGroup: null as ReceivedTalk | null,
  /** Oldest first. */
  recentConversations: [] as readonly RecentConversation[],
};
type State = Readonly<typeof INITIAL_STATE>;

export const { types: ConversationTypes, creators: ConversationActions } = defineActions(
  'ptt/conversations/',
  {
    startConversationRequest: (recipients: readonly Recipient[]) => ({ recipients }),
    startConversationSuccess: (recipients: PttGroup | readonly string[], isGroupModel: boolean) => ({
      recipients,
      isGroupModel,
    }),
    startConversationFailure: (startError: string) => ({ startError }),
    stopConversationRequest: noFields,
    stopConversationSuccess: noFields,
    stopConversationFailure: (stopError: string) => ({ stopError }),
    // The reducer leaves the state alone on this one; the talk that counts as heard last is set by
    // setConversingAssocInGroup.
    receivedConversation: (conversation: ReceivedTalk) => ({ conversation }),
    setConversingAssocInGroup: (conversation: ReceivedTalk) => ({ conversation }),
    setCurrentConversation: (conversation: PttConversation | null) => ({ conversation }),
    addRecentConversation: (recentConversation: RecentConversation) => ({ recentConversation }),
    // Does not change the current conversation by itself: that takes setCurrentConversation or a
    // reset.
    openConversation: (entity: TalkTarget) => ({ entity }),
    resetConversations: noFields,
  },
);

export function ConversationReducer(
  state: State = INITIAL_STATE,
  action: ActionOf<typeof ConversationActions>,
): State {
  switch (action.type) {
    case ConversationTypes.START_CONVERSATION_REQUEST:
      return { ...state, startingConversation: true, startError: null };
    case ConversationTypes.START_CONVERSATION_SUCCESS:
      // Only the flag falls. The recipients are not kept, and currentConversation has to be set by
      // its own action.
      return { ...state, startingConversation: false };
    case ConversationTypes.START_CONVERSATION_FAILURE:
      return { ...state, ...fieldsOf(action), startingConversation: false };
    case ConversationTypes.STOP_CONVERSATION_REQUEST:
      return { ...state, stoppingConversation: true, stopError: null };
    case ConversationTypes.STOP_CONVERSATION_SUCCESS:
    case ConversationTypes.STOP_CONVERSATION_FAILURE:
      // A success carries no fields, so stopError stays null as the request left it; a failure
      // writes its message there.
      return { ...state, ...fieldsOf(action), stoppingConversation: false };
    case ConversationTypes.SET_CONVERSING_ASSOC_IN_GROUP:
      return { ...state, conversingAssocInGroup: action.conversation };
    case ConversationTypes.SET_CURRENT_CONVERSATION:
      // Also drops the error of the last start, which would otherwise show up beside the next
      // conversation. Null closes the current one.
      return { ...state, currentConversation: action.conversation, startError: null };
    case ConversationTypes.ADD_RECENT_CONVERSATION: {
      const calls = [...state.recentConversations, action.recentConversation];
      // New calls go to the end, and a negative slice keeps the end: of 201 calls the first, the
      // oldest, is cut. A list of 200 or fewer stays whole.
      return { ...state, recentConversations: calls.slice(-MOST_RECENT_CALLS) };
    }
    case ConversationTypes.RESET_CONVERSATIONS:
      return INITIAL_STATE;
    default:
      return state;
  }
}

export const getConversationState = subSlice<State>('conversations', INITIAL_STATE);

export const ConversationSelectors = {
  getConversationState,
  isStartingConversation: getConversationState.at('startingConversation'),
  getStartConversationError: getConversationState.at('startError'),
  isStoppingConversation: getConversationState.at('stoppingConversation'),
  getStopConversationError: getConversationState.at('stopError'),
  getCurrentConversation: getConversationState.at('currentConversation'),
  getPlainConversingAssocInGroup: getConversationState.at('conversingAssocInGroup'),
  getRecentConversations: getConversationState.at('recentConversations'),

  /** The roster entry of whoever was heard last. */
  getConversingAssocInGroup(state: GlobalState) {
    const talk = getConversationState(state).conversingAssocInGroup;
    // Undefined until a talk was heard. As the lookup runs on each read, the result follows
    // changes of the roster, such as a new status.
    return talk ? findAssociateByBaseUserId(talk.userId, AssociateSelectors.getAssociates(state)) : undefined;
  },
};
