import { useIsFocused } from '@react-navigation/native';
import { useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { getLanguage } from '@velmora/texts';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { ActionChipList } from '../chips/ActionChipList';
import { useChatLayout } from '../hooks/chatLayout';
import { useSendChatRequest } from '../hooks/useSendChatRequest';
import { useShowAlertDialog } from '../launcher/useAppLauncher';
import { ChatSourceTypes } from '../model/messageTypes';
import { useBarcodeScanner } from '../scan/BarcodeScanProvider';
import { useSendScan } from '../scan/useSendScan';
import { logTelemtetryEvent } from '../services/reporting';
import { getIsMicrophoneOffered } from '../state/appConfig';
import { ChatSelectors } from '../state/chat';
import { getAskDunmereConfig } from '../state/config';
import { useTexts } from '../texts';
import { Colors, gradient, isIos } from '../theme';
import { useSpeechToText } from '../voice/useSpeechToText';
import { ChatControls } from './ChatControls';
import { SmartChatInput } from './SmartChatInput';

/** Calls `handle` once for each new value that is not empty. */
function useEach<Value>(value: Value, handle: (value: NonNullable<Value>) => void) {
  const onValue = useEffectEvent(handle);
  useEffect(() => {
    if (value) onValue(value);
  }, [value]);
}

/** All that a person asks with. It floats over the bottom of the main stack's screens. */
export function ChatFooter({ showControls }: { readonly showControls: boolean }) {
  const t = useTexts();
  const send = useSendChatRequest();
  const sendScan = useSendScan();
  const showAlertDialog = useShowAlertDialog();
  const suggestions = useSelector(ChatSelectors.getSuggestions);
  const { enableMic, enableScan } = useSelector(getAskDunmereConfig);
  const { chatInputVisible, setChatInputVisible, setChatFooterHeight } = useChatLayout();
  const { scannedValue, altScannerAvailable } = useBarcodeScanner().state;
  const speech = useSpeechToText();

  const enabled = {
    micEnabled: useSelector(getIsMicrophoneOffered) && !!enableMic,
    scanEnabled: !!enableScan && !altScannerAvailable,
  };
  // On iOS the keyboard hides the footer while the input is open.
  const isShown = showControls && (isIos || !chatInputVisible);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of it is to be animated
  useLayoutEffect(() => {
    if (isIos) LayoutAnimation.easeInEaseOut();
  }, [isShown]);

  // With its button out of sight nobody could stop the microphone, and the sentence would lead back to the chat.
  const isInSight = useIsFocused() && showControls;
  useEffect(() => (isInSight ? speech.cancel : undefined), [isInSight, speech.cancel]);

  useEach(scannedValue, sendScan);
  useEach(speech.finalResult, sentence => send(sentence, ChatSourceTypes.VOICE));
  useEach(speech.error, ({ code }) => {
    // Silence or noise needs no words: the button comes back, and the person tries again.
    if (code !== 'failed')
      showAlertDialog({
        title: t('chatControls.speak'),
        icon: 'MicrophoneIcon',
        message: t(`speech.${code}`),
      });
  });

  function onSpeakStart() {
    void speech.start({ language: getLanguage() });
    logTelemtetryEvent('speak_pressed');
  }

  function onSpeakCancel() {
    speech.cancel();
    logTelemtetryEvent('speak_cancelled');
  }

  function onScanPressed() {
    speech.cancel();
    navigate('ScanModal');
    logTelemtetryEvent('scan_pressed');
  }

  function onSearchPressed() {
    speech.cancel();
    setChatInputVisible(!chatInputVisible);
    logTelemtetryEvent('search_pressed');
  }

  return (
    <>
      <SmartChatInput
        {...enabled}
        onInputSend={text => text && send(text, ChatSourceTypes.TEXT)}
        onSpeakPressed={onSpeakStart}
        onScanPressed={onScanPressed}
      />
      {isShown && (
        <View
          testID="ChatFooterContainer"
          style={[styles.floating, suggestions.length > 0 && styles.veiled]}
          onLayout={({ nativeEvent }) => setChatFooterHeight(nativeEvent.layout.height)}
        >
          <ActionChipList
            actions={suggestions}
            onActionPressed={({ text, chatText }) => send(chatText || text, ChatSourceTypes.SUGGESTION)}
          />
          <ChatControls
            {...enabled}
            {...{ onSpeakStart, onSpeakCancel, onScanPressed, onSearchPressed }}
            isSpeaking={speech.recording}
          />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
  // Scraps of a long answer would show between the chips. What is hidden must not be pressed either.
  veiled: { ...gradient(`${Colors.grayF8}00, ${Colors.grayF8} 12%`), pointerEvents: 'auto' },
});
