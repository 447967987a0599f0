/*
 * Builds request bodies from typed records, without sending anything. Conversation and direct
 * requests share the facts about the asker but nest them differently, and feedback has a flat
 * shape of its own.
 */
import { ChatMessageTypes } from '../model/messageTypes';
import type { RequestMetadata } from '../state/chat';
import type { ConverseUser } from '../state/selectors';

export interface Question {
  readonly query: string;
  readonly user: ConverseUser;
  readonly sessionId: string;
  readonly language: string;
  readonly channelId?: string;
  readonly verticalId?: string;
  readonly metadata: Omit<RequestMetadata, 'route'>;
}

export interface DirectRequest {
  readonly user: ConverseUser;
  readonly language?: string;
  readonly metadata?: object;
  readonly entities?: object;
}

/**
 * The capabilities come from the message types themselves, so a type added there is announced
 * without a change here.
 */
const aboutTheAsker = (user: ConverseUser, language?: string) => ({
  user,
  viewingSite: {},
  isVelmora: 'true',
  source_language: language,
  clientCapabilities: Object.values(ChatMessageTypes),
});

/**
 * The translation flag is text: 'EN' gives 'false', and 'ES' gives 'true'. The question's metadata
 * is spread last, so its entries win over the shared ones.
 */
export const buildConversePayload = ({
  query,
  user,
  sessionId,
  language,
  channelId,
  verticalId,
  metadata,
}: Question) => ({
  data: {
    channelId,
    verticalId,
    conversationId: sessionId,
    surfaceCapability: 'VOICE',
    metadata: {
      ...aboutTheAsker(user, language),
      translation: String(language !== 'EN'),
      ...metadata,
    },
    message: { query, type: 'TEXT' },
  },
});

/** For the services that are asked without a conversation. They spell it "metaData". */
export const buildDirectPayload = ({ user, language, metadata, entities = {} }: DirectRequest) => ({
  data: { entities, context: {}, metaData: { ...aboutTheAsker(user, language), ...metadata } },
});

export interface FeedbackRecord {
  /** What it is about. */
  readonly category?: string;
  readonly feedback?: string;
  readonly like?: boolean;
  readonly requestId?: string;
  /** The address of a screenshot. */
  readonly image?: string;
}

/**
 * Picks `image` out only to keep it from the spread. A record of category 'Chat' and like true
 * gives subject 'Chat' and like true.
 */
export const buildFeedbackBody = ({ category, feedback, image: _image, ...further }: FeedbackRecord) => ({
  ...further,
  subject: category,
  body: feedback,
  appName: 'askdunmere',
});
