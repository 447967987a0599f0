/*
 * Sends a user's verdict on an answer to the Velmora service or to Slack. giveFeedback is the way
 * through the chat: it shows the thanks at once, delivers the record through onPostFeedback, and
 * on failure puts a message in the chat from which the same record can be sent again.
 * onPostFeedbackToSlack stands apart and is not part of that delivery.
 */
import { type FunctionAction, getUser } from '@velmora/global-store';
import { deliver } from '@velmora/global-store/outbox';
import type { ServiceResult } from '@velmora/network';
import { capture } from '@velmora/platform/capture';
import { device } from '@velmora/platform/device';
import { Platform } from 'react-native';
import { createFailureMessage, createFeedbackPromptMessage } from '../model/messages';
import { dataOf } from '../services/client';
import type { FeedbackRecord } from '../services/payloads';
import { SlackApi } from '../services/SlackApi';
import { VelmoraApi } from '../services/VelmoraApi';
import { ChatActions, ChatSelectors } from '../state/chat';
import { t } from '../texts';

export const onPostFeedback =
  ({ like, category, feedback, requestId, image }: FeedbackRecord): FunctionAction<Promise<ServiceResult>> =>
  (_, getState) => {
    // With nobody signed in the record still goes out, its user fields undefined.
    const { countryCode, siteId, userId } = getUser(getState()) ?? {};
    const sender = { countryCd: countryCode, storeNbr: siteId, userId, version: device.appVersion };
    const record = { ...sender, like, category, feedback, requestId };
    // Only a record with an image takes the image endpoint.
    return image ? VelmoraApi.postFeedbackWithImage({ ...record, image }) : VelmoraApi.postFeedback(record);
  };

const PLATFORM_MARK = Platform.select({
  ios: ':appleinc:',
  android: ':android:',
  default: ':globe_with_meridians:',
});

function emojiFor(like: boolean | undefined) {
  // Tested before the truth of like, since no verdict at all would otherwise look like a dislike.
  if (like === undefined) return ':no_mouth:';
  return like ? ':slightly_smiling_face:' : ':thinking_face:';
}

export const onPostFeedbackToSlack =
  ({ like, feedback = '' }: FeedbackRecord): FunctionAction<Promise<void>> =>
  (_, getState) => {
    const { userId, siteId } = getUser(getState()) ?? {};
    // On Android the feedback "Good" reads ":android:(v", the app's version, then ") Good".
    // Without feedback the text ends after the bracket and a space.
    const body = `${PLATFORM_MARK}(v${device.appVersion}) ${feedback}`;
    return SlackApi.postFeedbackToSlack({ body, userId, siteId, emoji: emojiFor(like) });
  };

/** Thanks somebody for their verdict, which goes out while they go on. One that does not arrive waits in the chat. */
export const giveFeedback =
  (record: FeedbackRecord, verdict: string): FunctionAction<Promise<void>> =>
  async (dispatch, getState) => {
    // Comes before the delivery, so the thanks do not wait for the network. A failure message
    // added while the chat still seems to be thinking takes their place.
    dispatch(ChatActions.mimicChat(verdict, 'Thanks for the feedback.', [createFeedbackPromptMessage()], []));
    let isWaiting = false;

    // Adds the message with the retry and notes that the record, image included, is still needed.
    // Its callback may name message because it runs only after the constant has been set.
    function keepForAnotherTry() {
      isWaiting = true;
      const message = createFailureMessage(t('feedback.tryAgain'), () => {
        // Takes the retry off this message before sending again, so that one message does not
        // start two deliveries. A second failure adds a message of its own.
        dispatch(ChatActions.updateChatMessage(message.id, { canRetry: false }));
        void dispatch(giveFeedback(record, t('fallbackMessageCard.action')));
      });
      dispatch(ChatActions.addChatMessages([message]));
    }

    await deliver({
      about: `feedback ${record.requestId}`,
      name: t('feedback.name'),
      send: () => dataOf(dispatch(onPostFeedback(record))),
      shownHere: () => ChatSelectors.getLastUserMessage(getState()),
      shownToo: 'Chat',
      tell() {
        keepForAnotherTry();
        return t('feedback.notSent');
      },
    });
    // The image is let go only when no retry is waiting, as a later try sends the same record.
    // This must stay after the await, because isWaiting is set during the delivery.
    if (record.image && !isWaiting) capture.release(record.image);
  };
