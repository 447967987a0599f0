/*
 * Gives chips that do more than report a press their actions: sending feedback, opening a screen,
 * launching an app or asking about a modular. Each component takes its extra fields off the
 * suggestion, passes the rest to ActionChip and sets onPress last, so its own action wins over a
 * handler passed in. Results go to the store, the navigation or the launcher, not back to the
 * list.
 */
import { rememberUser, useDispatch } from '@velmora/global-store';
import { capture } from '@velmora/platform/capture';
import { navigateByName } from '@velmora/shared-navigation';
import { useRef } from 'react';
import { useAppLauncher } from '../launcher/useAppLauncher';
import { ChatSourceTypes } from '../model/messageTypes';
import type { FeedbackRecord } from '../services/payloads';
import { logGeneralError } from '../services/reporting';
import { ChatActions } from '../state/chat';
import { AnalyticsActions } from '../workflows/analytics';
import { giveFeedback, onPostFeedbackToSlack } from '../workflows/feedback';
import { ActionChip, type ActionChipProps } from './ActionChip';

/**
 * Partial because a suggestion may arrive without these fields; each chip has to cope with their
 * absence.
 */
type With<Fields> = ActionChipProps & Readonly<Partial<Fields>>;

export function FeedbackChip({ data, ...chip }: With<{ data: FeedbackRecord & { postToSlack?: boolean } }>) {
  const dispatch = useDispatch();

  function sendFeedback() {
    // The record comes from the service, which must not name a file of the device to upload.
    const { postToSlack, image: _image, ...record } = data ?? {};
    // Neither dispatch is awaited, so the post to Slack does not wait for the feedback to be sent.
    void dispatch(giveFeedback(record, chip.text));
    if (postToSlack) void dispatch(onPostFeedbackToSlack(record));
  }
  return <ActionChip {...chip} onPress={sendFeedback} />;
}

/** Feedback is still worth giving without a picture. */
const takeScreenshot = () =>
  capture.screen().catch(error => void logGeneralError('The screen could not be captured', error));

export function NavigateChip({ route = '', params, ...chip }: With<{ route: string; params: object }>) {
  // A ref changes at once and without a render, so a second press during the capture already sees
  // it.
  const isCapturing = useRef(false);

  async function open() {
    // Only the feedback screen needs a picture; other routes open immediately.
    if (route !== 'responseFeedback') return navigateByName(route, params);
    if (isCapturing.current) return;
    isCapturing.current = true;
    // Taken before the wait, so that the check afterwards can tell whether someone else has signed
    // in. If so, the screen stays closed and the picture is released.
    const isSameUser = rememberUser();
    const screenshot = await takeScreenshot();
    isCapturing.current = false;
    // Set after the spread, so pictures already in params cannot replace the new one. After a
    // failed capture, screenshot is undefined and the screen still opens.
    if (isSameUser()) navigateByName(route, { ...params, screenshot, editedScreenshot: undefined });
    else if (screenshot) capture.release(screenshot);
  }
  return <ActionChip {...chip} onPress={open} />;
}

export function LaunchAppChip({ url = '', app, ...chip }: With<{ url: string; app: string }>) {
  const launch = useAppLauncher(url, { appName: app });
  return <ActionChip {...chip} onPress={launch} />;
}

export function ModularChip({ data, ...chip }: With<{ data: { upc: string; scanType: string } }>) {
  const dispatch = useDispatch();

  function askForModular() {
    // Missing scan data becomes empty strings, so the request has the same shape either way.
    const scan = { value: data?.upc ?? '', type: data?.scanType ?? '', modular: true };
    dispatch(AnalyticsActions.logEvent('mod_chip_press'));
    dispatch(ChatActions.chatRequest(chip.text, ChatSourceTypes.SUGGESTION, { route: 'scan', scan }));
  }
  return <ActionChip {...chip} onPress={askForModular} />;
}
