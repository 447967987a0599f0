/*
 * Connects one request form to its sending, for either kind of request. The form hands over its
 * subject and comment, `submit` wraps the call to the service, and the outcome returns as
 * `isSubmitting`, `isSent` and `message`. A failed sending leaves the form open for another try,
 * while a successful one leads back to the menu.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useSelector } from '@velmora/global-store';
import { useOnceFocused } from '@velmora/ui-components/hooks';
import { useEffect } from 'react';
import { SnackBarMessage } from '../components/SnackBarMessage';
import { useSubmission } from '../hooks/useSubmission';
import type { MainRoutes } from '../routes';
import { GENERAL_SCREEN_OPENED } from '../services/events';
import { useGetFeedbackProps } from '../services/feedbackProps';
import { track } from '../services/reporting';
import { getBreadCrumbs } from '../state/breadCrumbs';
import { FeedbackSimpleForm } from './FeedbackSimpleForm';
import { type FeedbackType, submitFeedback } from './requestsApi';

type Props = StackScreenProps<MainRoutes, 'feedbackNav.featureRequest' | 'feedbackNav.reportBug'> & {
  readonly type: FeedbackType;
};

/** A feature request or a problem report. */
export function FeedbackGeneralTypeScreen({ type, navigation, route }: Props) {
  const feedbackProps = useGetFeedbackProps();
  const breadCrumbs = useSelector(getBreadCrumbs);
  const { submit, isSubmitting, isSent, message } = useSubmission(type);

  // Both dependencies are strings, so a new render with equal values does not report the opening
  // again.
  useEffect(
    () => track(GENERAL_SCREEN_OPENED, { appId: feedbackProps.appId, feedbackType: type }),
    [feedbackProps.appId, type],
  );
  // The menu shows the success, because this screen is left at that moment. The message travels as
  // a route parameter.
  useOnceFocused(isSent, () => navigation.navigate('feedbackNav.menu', { snackbarMessage: 'success' }));

  return (
    <>
      <FeedbackSimpleForm
        type={type}
        categories={route.params?.feedbackConfig?.categories}
        isSubmitting={isSubmitting}
        handleSubmit={form => submit(() => submitFeedback(type, form, feedbackProps, breadCrumbs))}
      />
      <SnackBarMessage testID="feedbackGeneralTypeScreenSnackBarMessage" messageType={message} />
    </>
  );
}
