/*
 * Talks to the feedback service for the request forms: one call reads the configured topics, the
 * other sends a filled form. Both take the address and the identity of the user from
 * `FeedbackProps` and run through `reported`, which logs the outcome and passes a failure on to
 * the caller.
 */
import { path } from '@velmora/platform/http';
import type { FeedbackWidgetConfig } from '../routes';
import { client, expectStatus } from '../services/client';
import * as Events from '../services/events';
import type { FeedbackProps } from '../services/feedbackProps';
import { reported } from '../services/reporting';

export type FeedbackType = 'featureRequest' | 'bug';

export interface TopicForm {
  readonly subject: string;
  readonly comment: string;
}

interface WidgetAnswer {
  readonly feedbackConfig: { readonly translations?: Readonly<Record<string, FeedbackWidgetConfig>> };
}

export function getFeedbackWidgetConfig({ environment, appId, languageCode }: FeedbackProps) {
  // The keys are matched exactly, and `languageCode` is in capitals, such as "ES". A language
  // without an entry gives undefined, which still counts as a success.
  const request = client
    .get<WidgetAnswer>(environment + path`/feedback/api/v2/configuration/widget/${appId}`)
    .then(({ data }) => data.feedbackConfig.translations?.[languageCode]);
  return reported(request, {
    success: Events.GET_WIDGET_CONFIG_SUCCESS,
    failure: Events.GET_WIDGET_CONFIG_FAILURE,
    fields: { appId },
  });
}

export function submitFeedback(
  type: FeedbackType,
  form: TopicForm,
  props: FeedbackProps,
  breadCrumbs?: string,
) {
  const url = `${props.environment}/feedback/api/v2/${type === 'featureRequest' ? 'featurerequests' : 'bugs'}`;
  const data = {
    countryCd: props.countryCode,
    body: form.comment,
    productId: props.appId,
    storeNbr: props.storeNumber,
    userId: props.userId,
    subject: form.subject,
    version: props.version,
    breadCrumbs,
  };
  // The status is checked inside `reported`, so an answer of 200 is logged as a failure and
  // rejected, just like a lost connection.
  return reported(expectStatus(201, client.post(url, { data })), {
    success: Events.SUBMIT_FEEDBACK_SUCCESS,
    failure: Events.SUBMIT_FEEDBACK_FAILURE,
    fields: { appId: props.appId, feedbackType: type },
    counted: true,
  });
}
