import { getIsImpersonated, getStore, getUserPresent, rememberUser } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { DeviceEventEmitter } from 'react-native';
import { fetchMessages, toServiceTimestamp, UpdateMessageState } from '../services/inboxApi';
import { openInboxStorage, UPDATE_BADGE_COUNT } from '../services/inboxCache';
import { isSwap, mergeInboxResponse } from '../services/mergeInboxResponse';
import {
  findListed,
  getNotificationLoggerInfo,
  hasServiceId,
  type InboxCache,
  type InboxMessage,
  idOf,
  isListed,
  isTimeSheetEdit,
  type MetaData,
  messagesIn,
  sortNotificationByTime,
  withFields,
} from '../services/messages';
import { logger, logMessageRead } from '../services/reporting';
import { getAgeLimits, getProfileId } from '../state/inbox';

type MessageId = MetaData['alertId'];

const getState = () => getStore().getState();

const listAll = (cache: InboxCache) => sortNotificationByTime(messagesIn(cache).filter(isListed));

const listRecent = (cache: InboxCache) => sortNotificationByTime(findListed(cache, getAgeLimits(getState())));

const addressOf = ({ metaData }: InboxMessage) => ({
  createTs: toServiceTimestamp(metaData.createTs),
  messageId: metaData.alertId,
});

/** A change of the cache that leaves alone whatever has come into it since `messages` were chosen. */
const setting = (messages: readonly InboxMessage[], fields: Partial<MetaData>) => (cache: InboxCache) => {
  const changed = { ...cache };
  for (const id of messages.map(idOf)) if (cache[id]) changed[id] = [withFields(cache[id][0], fields)];
  return changed;
};

/** The inbox of whoever is signed in now. After they have gone it sends and keeps nothing. */
export function openInbox() {
  const storage = openInboxStorage();
  const isSameUser = rememberUser();
  const isOpen = () => isSameUser() && getUserPresent(getState());
  const read = () => storage.read().catch((): InboxCache => ({}));
  const find = async (alertId: MessageId) => (await read())[String(alertId)] ?? [];

  /** What people have read here. An answer that was under way knows nothing of it yet. */
  const readHere: InboxMessage[] = [];

  async function markRead(messages: readonly InboxMessage[]) {
    if (messages.length === 0 || !isOpen()) return;
    try {
      await UpdateMessageState(messages.map(message => ({ ...addressOf(message), readInd: true })));
      readHere.push(...messages);
      await storage.update(setting(messages, { readInd: true }));
      DeviceEventEmitter.emit(UPDATE_BADGE_COUNT);
    } catch (error) {
      logger.error('Error marking Pelko message Read', { message: errorMessage(error) });
    }
    if (isOpen()) for (const message of messages) logMessageRead(message);
  }

  return {
    readSpotlights: storage.readSpotlights,
    closeSpotlight: storage.closeSpotlight,

    async listCached() {
      const cache = await read();
      const alertIds = getNotificationLoggerInfo(cache);
      logger.info('Inbox render from Cache messages', { alertIds, profileId: getProfileId(getState()) });
      return listRecent(cache);
    },

    /** Asks for what is new and merges it. Rejects when the request fails, and then leaves the cache as it was. */
    async getNotificationData() {
      // A swap's time says nothing of how far the other sources have been read.
      const newest = listRecent(await read()).find(message => !isSwap(message));
      const knownToService = readHere.length;
      const answer = isOpen() ? await fetchMessages(newest?.metaData.createTs) : {};

      let isComplete = true;
      const cache = await storage.update(before => {
        const merged = mergeInboxResponse(before, answer, (type, status) => {
          logger.debug('Failed to load notification', { type, status });
          isComplete = false;
        });
        return setting(readHere.slice(knownToService), { readInd: true })(merged);
      });
      if (isOpen())
        logger.info('Pelko Notification received', { alertIds: getNotificationLoggerInfo(cache) });
      return { messages: listRecent(cache), isComplete };
    },

    /** Gives the new list; nothing while impersonating, when no mark may be left. */
    async markAsRead(alertId: MessageId) {
      if (getIsImpersonated(getState())) return undefined;
      await markRead(await find(alertId));
      return listAll(await read());
    },

    /** Gives the new cache. */
    updateNotificationState: async (alertId: MessageId, state: unknown) =>
      storage.update(setting(await find(alertId), { state })),

    /** But for time-sheet edits, which the associate must have looked at. */
    async markAllMessageRead() {
      const unread = messagesIn(await read()).filter(({ metaData }) => !metaData.readInd);
      await markRead(unread.filter(message => !isTimeSheetEdit(message)));
    },

    /** Gives the new list at once: the swap's screen waits for this, and must not wait for a slow service. */
    async markAsDeleted(alertId: MessageId) {
      const messages = await find(alertId);
      const cache = await storage.update(setting(messages, { deleteInd: true }));
      if (isOpen()) {
        UpdateMessageState(
          messages.filter(hasServiceId).map(message => ({ ...addressOf(message), deleteInd: true })),
        ).catch(error => logger.error('Error delete Inbox message', { message: errorMessage(error) }));
      }
      return listAll(cache);
    },
  };
}
