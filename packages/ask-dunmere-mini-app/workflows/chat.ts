/*
 * Runs the chat's exchanges, both real questions to the service and mimicked ones whose reply is
 * already known. A real question ends in chatSuccess or chatFailure. A mimicked one shows the
 * user's text, waits a moment as if thinking, and then adds its reply unless something else
 * happens in the chat first. The two have separate watchers, so neither cancels the other, and
 * onMimicChat has to look out for real questions itself.
 */
import { whileSameUser } from '@velmora/global-store';
import { call, delay, put, race, select, take, takeLatest } from '@velmora/global-store/effects';
import type { ServiceResult } from '@velmora/network';
import { uuid } from '@velmora/platform/random';
import { Status } from '../constants';
import {
  createSystemTextMessage,
  createUserTextMessage,
  getChatFailureMessage,
  readMessages,
  type ServiceAnswer,
} from '../model/messages';
import { ChatSourceTypes } from '../model/messageTypes';
import type { Question } from '../services/payloads';
import { logServiceError } from '../services/reporting';
import { VelmoraApi } from '../services/VelmoraApi';
import { ChatActions, ChatSelectors } from '../state/chat';
import { getAskDunmereConfig } from '../state/config';
import { NetworkSelectors } from '../state/network';
import { getConverseLanguage, getConverseUser } from '../state/selectors';

type Action<Name extends keyof typeof ChatActions> = ReturnType<(typeof ChatActions)[Name]>;

/** The conversation's id: one for as long as the app runs. */
const sessionId = uuid();

const MIMICKED_THINKING_MS = 1500;

/**
 * Asks the service and reports one outcome. As takeLatest runs it, a newer question cancels one
 * that is still waiting, whose answer is then not put.
 */
function* onChatRequest({ query, metadata = {} }: Action<'chatRequest'>) {
  const { channelId, verticalId, converseMetadata } = yield* select(getAskDunmereConfig);
  // The route picks the API method and is not sent along: { route: 'converseRequest', a: 1 } calls
  // converseRequest with { a: 1 }.
  const { route = 'converseRequest', ...given } = metadata;
  const ask: (question: Question) => Promise<ServiceResult<ServiceAnswer>> = VelmoraApi[route];

  // converseMetadata is spread last, so the configuration wins over a key of the same name in the
  // question's metadata.
  const result = yield* call(ask, {
    query,
    user: yield* select(getConverseUser),
    sessionId,
    language: getConverseLanguage(),
    channelId,
    verticalId,
    metadata: { ...given, ...converseMetadata },
  });
  // A successful response still counts as a failure when no messages can be read from it.
  if (result.ok && readMessages(result.data)) return yield* put(ChatActions.chatSuccess(result.data));

  const error = result.ok ? new Error('The answer cannot be read') : result.originalError;
  // Read after the call, so that the message fits the connection at the time of the failure and
  // not when the question was asked.
  const isConnected = yield* select(NetworkSelectors.getIsConnected);
  yield* put(ChatActions.chatFailure(getChatFailureMessage(error), isConnected));
  logServiceError('Chat Failure', error, { query, metadata: JSON.stringify(metadata) });
}

/**
 * Has to finish before onMimicChat starts its race, or the user's own message added here would
 * count as news and cut the thinking short.
 */
function* mimicChatRequest(query: string) {
  yield* put(ChatActions.setStatus(Status.loading));
  yield* put(ChatActions.setSuggestions([]));
  yield* put(ChatActions.addChatMessages([createUserTextMessage(query)]));
}

type MimickedReply = Omit<Action<'mimicChatReply'>, 'type'>;

const messagesOf = ({ reply, chatMessages }: MimickedReply) => [
  createSystemTextMessage(reply),
  ...chatMessages,
];

function* mimicChatReply(reply: MimickedReply) {
  yield* put(ChatActions.setStatus(Status.succeeded));
  yield* put(ChatActions.addChatMessages(messagesOf(reply)));
  yield* put(ChatActions.setSuggestions(reply.suggestions));
}

/**
 * Three outcomes are possible. A message added within 1500 ms, such as a notice that feedback was
 * not sent, ends the loading and drops the prepared reply. A real question or its outcome adds the
 * reply but leaves status and suggestions alone. After 1500 ms of quiet the whole reply is shown.
 */
function* onMimicChat(exchange: Action<'mimicChat'>) {
  yield* mimicChatRequest(exchange.query);
  const { known, next } = yield* race({
    known: take(ChatActions.addChatMessages),
    next: take([ChatActions.chatRequest, ChatActions.chatSuccess, ChatActions.chatFailure]),
    thought: delay(MIMICKED_THINKING_MS),
  });
  // What became of it may be known before the reply, and is then said in its place.
  if (known) yield* put(ChatActions.setStatus(Status.succeeded));
  // A real question has come in between: the chips and the last word are for its answer.
  else if (next) yield* put(ChatActions.addChatMessages(messagesOf(exchange)));
  else yield* mimicChatReply(exchange);
}

function* onRetryLastUserMessage() {
  const question = yield* select(ChatSelectors.getLastUserMessage);
  // Without a last user message, or with one that has no text, nothing is asked. Otherwise the
  // text goes out as a new question marked as a retry, without the metadata of the first.
  if (question?.displayText) yield* put(ChatActions.chatRequest(question.displayText, ChatSourceTypes.RETRY));
}

export const ChatSagas = [
  takeLatest(ChatActions.chatRequest, whileSameUser(onChatRequest)),
  takeLatest(ChatActions.mimicChat, whileSameUser(onMimicChat)),
  takeLatest(ChatActions.mimicChatReply, mimicChatReply),
  takeLatest(ChatActions.retryLastUserMessage, onRetryLastUserMessage),
];
