import { type FunctionAction, forCurrentUser, getUser } from '@velmora/global-store';
import type { ServiceResult } from '@velmora/network';
import { alerts } from '@velmora/platform/alerts';
import { device } from '@velmora/platform/device';
import { Platform } from 'react-native';
import { createFeedbackPromptMessage } from '../model/messages';
import type { FeedbackRecord } from '../services/payloads';
import { SlackApi } from '../services/SlackApi';
import { VelmoraApi } from '../services/VelmoraApi';
import { ChatActions } from '../state/chat';

export const onPostFeedback =
  ({ like, category, feedback, requestId, image }: FeedbackRecord): FunctionAction<Promise<ServiceResult>> =>
  (_, getState) => {
    const { countryCode, siteId, userId } = getUser(getState()) ?? {};
    const sender = { countryCd: countryCode, storeNbr: siteId, userId, version: device.appVersion };
    const record = { ...sender, like, category, feedback, requestId };
    return image ? VelmoraApi.postFeedbackWithImage({ ...record, image }) : VelmoraApi.postFeedback(record);
  };

const asksForAnotherTry = () =>
  new Promise<boolean>(resolve =>
    alerts.alert(
      'Feedback not sent',
      'Your feedback did not get through. Check your connection, then try again.',
      [
        { text: 'Cancel', style: 'cancel', onPress: () => resolve(false) },
        { text: 'Try again', onPress: () => resolve(true) },
      ],
    ),
  );

/** For what somebody has written. They go on while it is sent, so a failure has to follow them. */
export const deliverFeedback = (record: FeedbackRecord) =>
  forCurrentUser(async (dispatch, _, isSameUser) => {
    while (isSameUser()) {
      const { ok } = await dispatch(onPostFeedback(record));
      if (ok || !isSameUser() || !(await asksForAnotherTry())) return;
    }
  });

const PLATFORM_MARK = Platform.select({
  ios: ':appleinc:',
  android: ':android:',
  default: ':globe_with_meridians:',
});

function emojiFor(like: boolean | undefined) {
  if (like === undefined) return ':no_mouth:';
  return like ? ':slightly_smiling_face:' : ':thinking_face:';
}

export const onPostFeedbackToSlack =
  ({ like, feedback = '' }: FeedbackRecord): FunctionAction<Promise<void>> =>
  (_, getState) => {
    const { userId, siteId } = getUser(getState()) ?? {};
    const body = `${PLATFORM_MARK}(v${device.appVersion}) ${feedback}`;
    return SlackApi.postFeedbackToSlack({ body, userId, siteId, emoji: emojiFor(like) });
  };

/** Shows the person's verdict in the chat, and the assistant's thanks. */
export const thankFor = (verdict: string) =>
  ChatActions.mimicChat(verdict, 'Thanks for the feedback.', [createFeedbackPromptMessage()], []);
