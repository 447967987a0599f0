/*
 * Lists the received voice messages with what may stand above them: a permission warning, a load
 * failure with a retry, or a note that there are none. Playback belongs to the cards; the page
 * supplies the error toast and the dialog for blocked calls that they share.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { links } from '@velmora/platform/links';
import { useEffect, useEffectEvent } from 'react';
import { Text } from 'react-native';
import { AlertBox } from '../components/banners';
import { LoadFailure } from '../components/LoadFailure';
import { useTalkBlockedDialog } from '../components/TalkBlockedDialog';
import { showToast } from '../state/toastNotifications';
import { VoiceMessagingActions, VoiceMessagingSelectors } from '../state/voiceMessaging';
import { useTexts } from '../texts';
import { ApplicationStyles } from '../theme';
import { VoiceMessageCard } from './VoiceMessageCard';

export function VoiceMessagesPage() {
  const t = useTexts();
  const dispatch = useDispatch();
  // One dialog serves all the cards: they report through onTalkBlocked, and blockedDialog is
  // rendered once, after the list.
  const { onTalkBlocked, blockedDialog } = useTalkBlockedDialog();
  const messages = useSelector(VoiceMessagingSelectors.getAllMessages);
  const hasFailed = useSelector(VoiceMessagingSelectors.getMessageListFailed);
  const isAllowed = useSelector(VoiceMessagingSelectors.getHasAndroidPermissions);
  const downloadError = useSelector(VoiceMessagingSelectors.getDownloadError);

  // Serves two sources: a card whose playback failed calls it through onError, and the effect
  // below calls it for a failed download.
  const showError = () =>
    void dispatch(showToast(t('voiceMessagingScreen.downloadError'), { testId: 'downloadErrorVM' }));
  // Lets the effect use the current texts without depending on them, so a new render does not
  // repeat the toast.
  const onDownloadError = useEffectEvent(showError);
  useEffect(() => {
    if (downloadError) onDownloadError();
  }, [downloadError]);

  // A failed fetch does not hide messages that are already there. The empty note is held back in
  // that case, because an empty list then proves nothing.
  return (
    <>
      {!isAllowed && (
        <AlertBox
          icon="warning"
          message={t('voiceMessagingScreen.permissionWarning')}
          linkText={t('voiceMessagingScreen.permissionLink')}
          onLinkClick={() => void links.openSettings()}
        />
      )}
      {hasFailed && <LoadFailure retry={() => dispatch(VoiceMessagingActions.fetchVoiceMessages())} />}
      {!hasFailed && !messages.length && (
        <Text style={ApplicationStyles.emptyText}>{t('voiceMessagingScreen.emptyMessages')}</Text>
      )}
      {messages.map(message => (
        <VoiceMessageCard
          key={message.voiceMessageId}
          voiceMessage={message}
          onError={showError}
          onTalkBlocked={onTalkBlocked}
        />
      ))}
      {blockedDialog}
    </>
  );
}
