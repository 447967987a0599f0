/*
 * Talks to the presence service over GraphQL about tokens for sound files, voice messages and a
 * user's presence. Each operation is described by a constant, from which `send` builds the query;
 * it then posts it and hands the response to a reader function. Failures end as null in `send`,
 * and `getPresenceInfo` alone replaces that null, with an assumed presence.
 */
import { textOf } from '@velmora/platform/http';
import { ImPresenceEnum } from '../shared/constants';
import { logger } from '../shared/reporting';
import type { PttPresence, PttVoiceMessage } from '../shared/types';
import { createClient, type Envelope, logBadReply, logFailedRequest } from './client';

const { initClient, graphql } = createClient('PTT-PRESENCE-SERVICE-API', 'Presence Service API');

interface Operation {
  /** For the logs. */
  readonly label: string;
  readonly kind: 'query' | 'mutation';
  readonly field: string;
  readonly inputType: string;
  /**
   * Names the variable in the query and its key in the variables alike; `send` takes `parameter`
   * when it is left out.
   */
  readonly variable?: string;
  /** Of `response`. */
  readonly selection?: string;
}

/**
 * Without a selection, because the response is read as a bare value and not as an object with
 * fields.
 */
const GET_SAS_TOKEN: Operation = {
  label: 'Get Sas Token',
  kind: 'query',
  field: 'getSasToken',
  inputType: 'SasTokenInput',
};

const CREATE_MESSAGE: Operation = {
  label: 'Create Voice Message',
  kind: 'mutation',
  field: 'createVoiceMessage',
  inputType: 'NewVoiceMessageInput',
  selection: '{ voiceMessageId }',
};

const MARK_AS_READ: Operation = {
  label: 'Mark As Read',
  kind: 'mutation',
  field: 'markVoiceMessageAsRead',
  inputType: 'MarkAsReadInput',
  selection: '{ voiceMessageId }',
};

const GET_MESSAGES: Operation = {
  label: 'Get All Voice Messages',
  kind: 'query',
  field: 'getAllIncomingVoiceMessages',
  inputType: 'VoiceMessageInput',
  variable: 'voiceInput',
  selection: '{ voiceMessageId fromUser toUser azureFilePath expiresAt createdAt metadata isRead }',
};

const GET_PRESENCE: Operation = {
  label: 'Get Presence Info',
  kind: 'query',
  field: 'getPresenceByUserInStore',
  inputType: 'CountryStoreUserInput',
  selection: '{ userId imPresence lastPresenceChangeDate groups }',
};

/** Gives what `read` takes from the response. When that is nothing, or the request fails, it is logged: null. */
async function send<Result>(
  { label, kind, field, inputType, variable = 'parameter', selection = '' }: Operation,
  input: object,
  read: (response: unknown) => Result | undefined,
) {
  // For `GET_SAS_TOKEN` this gives `query ($parameter: SasTokenInput!) { getSasToken(parameters:
  // $parameter) { success code message response } }`.
  const query = `${kind} ($${variable}: ${inputType}!) {
    ${field}(parameters: $${variable}) { success code message response ${selection} }
  }`;
  try {
    const { reply, answer } = await graphql<Envelope>(field, query, { [variable]: input });
    // A status of 200 is not enough, since the envelope can still report a failure; `read` sees
    // the response after both checks.
    const result = reply.status === 200 && answer?.success ? read(answer.response) : undefined;
    // An empty list is truthy, so a user without messages gets `[]` and nothing is logged. A
    // missing id or an empty text counts as nothing.
    if (result) return result;
    logBadReply(label, reply, answer);
  } catch (error) {
    logFailedRequest(label, error);
  }
  return null;
}

/**
 * Checks that the response is a list, but takes the type of its items on trust.
 */
const asList = <Item>(response: unknown) => (Array.isArray(response) ? (response as Item[]) : undefined);
/**
 * An empty list gives undefined, which `send` logs and turns into null.
 */
const firstId = (response: unknown) => asList<{ voiceMessageId?: string }>(response)?.[0]?.voiceMessageId;

/** "areyes" in store 100 is "AREYES.S00100". */
const presenceIdOf = (userId: string, store: string) => `${userId}.S${store.padStart(5, '0')}`.toUpperCase();

/**
 * Here `metadata` is still text, and it may be null or absent.
 */
export type StoredVoiceMessage = Omit<PttVoiceMessage, 'metadata'> & { readonly metadata?: string | null };

interface NewVoiceMessage {
  readonly fromUser: string;
  readonly toUser: string;
  readonly azureFilePath: string;
  readonly countryCode: string;
  readonly store: string;
  readonly displayName: string;
  /** JSON. */
  readonly metadata: string;
  readonly expiresAt: number;
}

/** Presence, voice messages and the tokens for their sound. */
export const PresenceServiceApi = {
  initClient,

  getSasToken: (store: string, countryCode: string) => send(GET_SAS_TOKEN, { store, countryCode }, textOf),

  createVoiceMessage: (message: NewVoiceMessage) => send(CREATE_MESSAGE, message, firstId),

  markAsRead: (voiceMessageId: string, isRead: boolean) =>
    send(MARK_AS_READ, { voiceMessageId, isRead }, firstId),

  // This input takes the store as a number, while the token and the new message send it as text.
  getAllVoiceMessages: (userId: string, store: string, countryCode: string) =>
    send(GET_MESSAGES, { countryCode, userId, store: Number(store) }, asList<StoredVoiceMessage>),

  async getPresenceInfo(userId: string, store: string, countryCode: string): Promise<PttPresence> {
    const ofNewUser = { userId, groups: [], lastPresenceChangeDate: null, imPresence: ImPresenceEnum.Online };
    const input = { countryCode, userIds: [presenceIdOf(userId, store)] };
    const records = await send(GET_PRESENCE, input, asList<PttPresence>);
    // `isAssumed` tells this stand-by presence from that of a new user, which has the same fields
    // otherwise.
    if (!records) return { ...ofNewUser, isAssumed: true };
    const [record] = records;
    if (!record) {
      logger.info('PTT first time user accessing data');
      return ofNewUser;
    }
    // A missing date stays null, because `new Date(null)` would be the start of 1970. Groups that
    // are not a list become an empty one.
    const { lastPresenceChangeDate: changed, groups } = record;
    return {
      ...record,
      lastPresenceChangeDate: changed ? new Date(changed) : null,
      groups: asList<number>(groups) ?? [],
    };
  },
};
