import { address, setting } from '@velmora/env';
import { toResult } from '@velmora/network';
import { HttpClient } from '@velmora/platform/http';

interface ChannelMessage {
  readonly body: string;
  readonly userId?: string;
  readonly siteId?: string;
  readonly emoji: string;
}

// Not a clone of the default client: the user's token is not for an outside service.
const BaseSlackApi = new HttpClient({
  baseURL: address('chatServiceApi', '/chat-service/api'),
  timeout: 10_000,
});

// Between angle brackets the chat service reads links and calls to everybody.
const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');

export const SlackApi = {
  /** Tells the assistant's team. A build without the bot's token tells nobody. */
  async postFeedbackToSlack({ body, userId, siteId, emoji }: ChannelMessage) {
    const token = setting('chatServiceToken', '');
    if (!token) return;
    const data = {
      channel: setting('chatServiceChannel', 'ask-dunmere-feedback'),
      text: escaped(body),
      username: `${userId} Store #${siteId}`,
      icon_emoji: emoji,
    };
    await toResult(
      BaseSlackApi.post('chat.postMessage', { data, headers: { authorization: `Bearer ${token}` } }),
    );
  },
};
