import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useChatKeyboardConfig, useChatLayout } from '../hooks/chatLayout';
import { useBarcodeScanner } from '../scan/BarcodeScanProvider';
import { isBrowser, isIos } from '../theme';
import { ChatInput, type ChatInputProps } from './ChatInput';

interface Props
  extends Pick<ChatInputProps, 'micEnabled' | 'scanEnabled' | 'onSpeakPressed' | 'onScanPressed'> {
  readonly onInputSend: (text: string) => void;
}

/** Hiding moves the list. The tap that took the focus away must end first, or it would miss what it aimed at. */
const HIDE_AFTER_BLUR_MS = 200;

/** Holds the typed text, so that typing renders nothing else. */
export function SmartChatInput({ onInputSend, onSpeakPressed, onScanPressed, ...enabled }: Props) {
  const [text, setText] = useState('');
  const field = useRef<TextInput>(null);
  const { chatInputVisible, setChatInputVisible, setChatInputHeight } = useChatLayout();
  const { behavior, inputOffset } = useChatKeyboardConfig();
  const { bottom } = useSafeAreaInsets();
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);

  const hide = () => setChatInputVisible(false);
  const stay = () => clearTimeout(hiding.current);
  useEffect(() => () => clearTimeout(hiding.current), []);

  // A phone reports `autoFocus` only later. Until then the scanner's hidden field would find the focus free.
  useEffect(() => {
    if (chatInputVisible && !isBrowser) field.current?.focus();
  }, [chatInputVisible]);

  // A scan makes way for its answer as a sent question does, unless somebody has begun to write.
  const { scannedValue } = useBarcodeScanner().state;
  const onScanned = useEffectEvent(() => {
    if (!text) hide();
  });
  useEffect(() => {
    if (scannedValue) onScanned();
  }, [scannedValue]);

  function onBlur() {
    if (isIos) hide();
    else hiding.current = setTimeout(hide, HIDE_AFTER_BLUR_MS);
  }

  function finishWith(action: () => void) {
    action();
    setText('');
    hide();
  }

  const send = () => finishWith(() => onInputSend(text));

  return (
    <KeyboardAvoidingView behavior={behavior} keyboardVerticalOffset={inputOffset} style={styles.floating}>
      <View
        testID="ChatInputContainer"
        onLayout={({ nativeEvent }) => setChatInputHeight(nativeEvent.layout.height)}
      >
        {chatInputVisible && (
          <ChatInput
            {...enabled}
            ref={field}
            value={text}
            onChangeText={setText}
            onFocus={stay}
            onBlur={onBlur}
            onInputSend={send}
            onSpeakPressed={() => finishWith(onSpeakPressed)}
            onScanPressed={() => finishWith(onScanPressed)}
            // On Android one can close the keyboard and stay in the field. Above the keyboard the inset is 0 there.
            style={!isIos && { paddingBottom: bottom }}
          />
        )}
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 1, pointerEvents: 'box-none' },
});
