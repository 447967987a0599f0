/*
 * Renders the whole flow of correcting a count, from loading to the closing message. One view
 * value from the store picks what is shown: a spinner, the editing sheet, a retry dialog, a
 * refusal or a success message. `useCountFlow` supplies the item and the actions behind the
 * buttons. The text being typed is local state here and goes down to the editor through the form.
 */
import { getUserSiteId, useSelector } from '@velmora/global-store';
import { useLanguage } from '@velmora/texts';
import {
  Body,
  BottomSheet,
  ExclamationCircleIcon,
  MessageError,
  PrimaryButton,
} from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { testId } from '../constants';
import type { CountsItem } from '../services/records';
import { countsMessagesSelector, getLocalizedMessage, type MessageName } from '../state/messages';
import { getCounts } from '../state/slice';
import { getCountsView, type Refusal } from '../state/view';
import { useTexts } from '../texts';
import { CountEditor } from './CountEditor';
import { CountsItemDetails } from './CountsItemDetails';
import { CountsModal } from './CountsModal';
import { SnackBarMessage, SpinnerLayer } from './layers';
import { type CountsProps, useCountFlow } from './useCountFlow';

/**
 * Typed by `Refusal`, so a new kind of refusal does not compile until it has an entry here. The
 * entries hold message names, not texts, because the language is known only while rendering.
 */
const REFUSALS: Record<Refusal, { title: MessageName; text: MessageName; textId: string; buttonId: string }> =
  {
    bakrun: { title: 'unfinshedWork', text: 'bakrun', textId: 'bakrunMessage', buttonId: 'bakrun-gotItBtn' },
    uncappedBin: {
      title: 'unfinshedWork',
      text: 'uncappedBin',
      textId: 'uncapMessage',
      buttonId: 'uncap-gotItBtn',
    },
    pendingApproval: {
      title: 'pendingManagerApprovalMsg',
      text: 'tryAgain',
      textId: 'pendingMAMessage',
      buttonId: 'pendingMA-gotItBtn',
    },
    processing: {
      title: 'countProcessingMsg',
      text: 'tryAgain',
      textId: 'pendingCountUpdateMessage',
      buttonId: 'pendingCountsUpdate-gotItBtn',
    },
  };

/**
 * Returns a lookup bound to the current messages and language, so a change of either renders the
 * texts anew.
 */
function useMessages() {
  const { messages } = useSelector(countsMessagesSelector);
  const language = useLanguage();
  return (name: MessageName) => getLocalizedMessage(messages, name, language);
}

function CountForm({
  item,
  typed,
  onTyped,
  onSubmit,
}: {
  readonly item: CountsItem;
  readonly typed?: string;
  readonly onTyped: (text: string) => void;
  readonly onSubmit: (entered: string) => void;
}) {
  const message = useMessages();
  const submission = useSelector(state => getCounts(state).itemCount);
  const imageUrl = useSelector(state => getCounts(state).itemInfo.imageInfoResponse);
  // Both error lines differ only in test id and message, and they can appear together as their
  // flags are independent.
  const errorLine = (id: string, name: MessageName) => (
    <MessageError {...testId(id)} icon={<ExclamationCircleIcon />} style={styles.error}>
      {message(name)}
    </MessageError>
  );

  // Errors and the spinner are added around the editor without replacing it, so the entry stays
  // visible during and after a submission. A missing quantity counts as 0, so the editor then
  // proposes '0' and leaves submitting disabled until another number is entered.
  return (
    <View>
      {submission.countSubmissionError && errorLine('countSubmissionError', 'countSubmissionErrorMsg')}
      {submission.countSubmissionErrorByPendingMA &&
        errorLine('pendingApprovalError', 'countSubmissionErrorByPendingApprovalMsg')}
      <CountsItemDetails
        itemTitle={item.description}
        imageUrl={imageUrl}
        salesFloorLocations={item.salesFloorLocations}
        featureLocations={item.featureLocations}
      />
      <CountEditor
        salesFloorQuantity={item.salesFloorQuantity ?? 0}
        unit={item.baseRetailUomCode}
        isSubmitting={submission.countSubmitting}
        typed={typed}
        onTyped={onTyped}
        onSubmitCount={onSubmit}
      />
      {submission.countSubmitting && <SpinnerLayer />}
    </View>
  );
}

/** Lets an associate correct an item's on-hand quantity. The README tells where to render it. */
export function CountsBottomSheet(props: CountsProps) {
  const t = useTexts();
  const message = useMessages();
  const siteId = useSelector(getUserSiteId);
  // Opening and closing follow from this value alone; the dialogs below are given a constant
  // `showModal` and vanish when the view changes.
  const view = useSelector(getCountsView);
  const { item, close, retry, submit } = useCountFlow(props);
  // Here, and not in the sheet: its content is taken away while the PIN prompt covers it.
  const [typed, setTyped] = useState<string>();
  // Setting state while rendering makes React render again before the children do, so an old entry
  // is never shown for the next item. The check for `undefined` ends the repetition: without it
  // each render would ask for another.
  if (view !== 'editing' && typed !== undefined) setTyped(undefined);

  function submitEntry(entered: string) {
    // It may be what the sheet proposed, and must stay when the item is read again.
    setTyped(entered);
    // Take books at -3, where the sheet proposes '0'. Had that not been stored as typed, a later
    // reading of 4 would turn the entry into '4'.
    submit(entered);
  }

  // Views without a case of their own fall to the default and must be keys of `REFUSALS`. A new
  // view therefore needs either a case or an entry there.
  switch (view) {
    case 'nothing':
      return null;
    case 'loading':
      return <SpinnerLayer />;
    case 'submitted':
      return <SnackBarMessage message={message('countSubmissionSuccessMsg')} />;
    case 'editing':
      // The sheet opens even while there is no item, and its form follows once one is present.
      return (
        <BottomSheet
          {...testId('bottomsheet')}
          visible
          avoidKeyboard
          minimumContentHeight={0}
          title={t('counts.editOnHand')}
          onDismiss={close}
        >
          {item && <CountForm item={item} typed={typed} onTyped={setTyped} onSubmit={submitEntry} />}
        </BottomSheet>
      );
    case 'failed':
      // Closing ends the flow through `close`, while the button runs `retry`. The item and store
      // numbers are shown with the message.
      return (
        <CountsModal showModal title={message('itemInfoFetchErrorMsg')} handleOnClose={close}>
          <Body>{message('retryMessage')}</Body>
          <Body>{`(GTIN#${props.gtin}, Store#${siteId})`}</Body>
          <PrimaryButton {...testId('RetryBtn')} style={styles.action} onPress={retry}>
            {t('common.retry')}
          </PrimaryButton>
        </CountsModal>
      );
    default: {
      const { title, text, textId, buttonId } = REFUSALS[view];
      // The button and the dialog's own close control do the same thing, as a refusal leaves
      // nothing to retry here.
      return (
        <CountsModal showModal title={message(title)} handleOnClose={close}>
          <Body {...testId(textId)}>{message(text)}</Body>
          <PrimaryButton {...testId(buttonId)} style={styles.action} onPress={close}>
            {t('common.gotIt')}
          </PrimaryButton>
        </CountsModal>
      );
    }
  }
}

const styles = StyleSheet.create({
  error: { marginBottom: 16 },
  action: { alignSelf: 'flex-end', marginTop: 4 },
});
