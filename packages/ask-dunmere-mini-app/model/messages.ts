import { uuid } from '@velmora/platform/random';
import { ChatMessageTypes, ChatUserTypes } from './messageTypes';

export const MAX_MESSAGES = 75;

export const DEFAULT_FAILURE_TEXT = 'Sorry, there was an issue processing your request. Please try again.';

export interface MessageFields {
  readonly type?: string;
  readonly displayText?: string;
  readonly speech?: string;
  /** Each card declares the fields of its own type. */
  readonly [field: string]: unknown;
}

export interface ChatMessage extends MessageFields {
  /** New with every change, which is how a row knows to render again. */
  readonly id: string;
  readonly userType: keyof typeof ChatUserTypes;
}

/** The one property of an answer card. */
export interface CardProps<Fields> {
  readonly message: Fields;
}

/** A chip. Its `type` chooses what a press does, and which further fields it has. */
export interface Suggestion {
  readonly type?: string;
  readonly text: string;
  /** Asked in place of `text`. */
  readonly chatText?: string;
  readonly icon?: string;
  readonly highlight?: boolean;
  readonly onPress?: () => void;
}

export interface ServiceAnswer {
  /** A record with `messages`, or its JSON. */
  readonly rawResponse?: unknown;
  readonly shortText?: string;
  readonly longText?: string;
  readonly intentName?: string;
}

export const createUserMessage = (fields: MessageFields): ChatMessage => ({
  ...fields,
  id: uuid(),
  userType: ChatUserTypes.USER,
});

export const createSystemMessage = (fields: MessageFields): ChatMessage => ({
  ...fields,
  id: uuid(),
  userType: ChatUserTypes.SYSTEM,
});

export const createTextMessage = (displayText: string, speech?: string) => ({
  type: ChatMessageTypes.TEXT,
  displayText,
  speech: speech || displayText,
});

export const createUserTextMessage = (displayText: string, speech?: string) =>
  createUserMessage(createTextMessage(displayText, speech));

export const createSystemTextMessage = (displayText: string, speech?: string) =>
  createSystemMessage(createTextMessage(displayText, speech));

/** Offers another try, of the last question unless told otherwise: what was given need not be given again. */
export const createFailureMessage = (text: string, onRetry?: () => void) =>
  createSystemMessage({ ...createTextMessage(text), canRetry: true, onRetry });

export const createDisconnectedMessage = () =>
  createSystemMessage({ type: ChatMessageTypes.NOT_CONNECTED_CARD });

export const createFeedbackPromptMessage = () =>
  createSystemMessage({ type: ChatMessageTypes.FEEDBACK_PROMPT_CARD });

export const isActionListMessage = ({ type }: MessageFields) => type === ChatMessageTypes.ACTION_LIST;
export const isNotActionListMessage = (message: MessageFields) => !isActionListMessage(message);

/** Those entries of a list from outside that can be shown as chips. */
export const onlyChips = (list: unknown): readonly Suggestion[] =>
  Array.isArray(list) ? list.filter(chip => typeof chip?.text === 'string') : [];

export const getSuggestionsFromMessages = (messages: readonly MessageFields[]) =>
  onlyChips(messages.find(isActionListMessage)?.suggestions);

export const formatConverseResponseMessages = (messages: readonly MessageFields[]) =>
  messages.filter(isNotActionListMessage).map(createSystemMessage);

/** `existing` is newest first, as the result is; `added` is oldest first. */
export function createMessageList(existing: readonly ChatMessage[], added: readonly ChatMessage[]) {
  const overflows = existing.length + added.length > MAX_MESSAGES;
  const kept = overflows ? existing.slice(0, -added.length) : existing;
  return [...[...added].reverse(), ...kept].slice(0, MAX_MESSAGES);
}

/** A text without words would be an empty bubble. */
const hasContent = (message?: MessageFields) =>
  !!message && (message.type !== ChatMessageTypes.TEXT || !!message.displayText);

/** The messages of an answer, oldest first. Nothing when the answer cannot be read. */
export function readMessages(answer: ServiceAnswer | undefined): readonly MessageFields[] | undefined {
  try {
    const raw =
      typeof answer?.rawResponse === 'string' ? JSON.parse(answer.rawResponse) : answer?.rawResponse;
    const messages: MessageFields[] = (raw?.messages ?? []).filter(hasContent);
    if (messages.length > 0) return messages;
    return answer?.shortText ? [createTextMessage(answer.shortText, answer.longText)] : undefined;
  } catch {
    return undefined;
  }
}

export function getChatFailureMessage(error: unknown) {
  const text = (error as { response?: { data?: ServiceAnswer } } | undefined)?.response?.data?.longText;
  return text && typeof text === 'string' ? text : DEFAULT_FAILURE_TEXT;
}
