/*
 * Draws the row for typing a question: a text field with either a send button or the speak and
 * scan buttons beside it. The text stays with the caller, which passes it as `value` among the
 * props spread on the field, and whether it is empty decides which buttons appear. The keyboard's
 * send key and the send button both end in `onInputSend`. That callback gets no text, so the
 * caller must read its own.
 */
import { Input, type InputProps } from '@velmora/xnr-shared-components/Input';
import type { Ref } from 'react';
import { type StyleProp, StyleSheet, type TextInput, View, type ViewStyle } from 'react-native';
import { IconButton } from '../components/IconButton';
import { useTexts } from '../texts';
import { Colors, Fonts, isBrowser, layout, Metrics } from '../theme';

/**
 * The field's own `style` is left out because `style` here dresses the whole row.
 */
export interface ChatInputProps extends Omit<InputProps, 'style'> {
  readonly micEnabled: boolean;
  readonly scanEnabled: boolean;
  readonly onInputSend: () => void;
  readonly onSpeakPressed: () => void;
  readonly onScanPressed: () => void;
  readonly style?: StyleProp<ViewStyle>;
  readonly ref?: Ref<TextInput>;
}

const PLACEHOLDER = 'Ask a question or lookup info';

// A browser's button would take the focus from the field, and the row would hide before the click had ended.
const KEEPS_FOCUS = isBrowser ? { onMouseDown: (event: Event) => event.preventDefault() } : undefined;

/**
 * `field` takes along all that is not named, including `value`, `onChangeText`, the focus handlers
 * and `ref`.
 */
export function ChatInput({
  micEnabled,
  scanEnabled,
  onInputSend,
  onSpeakPressed,
  onScanPressed,
  style,
  ...field
}: ChatInputProps) {
  const t = useTexts();

  // These buttons get no `title`, so the label is what tells a screen reader their purpose.
  const button = (testID: string, icon: string, accessibilityLabel: string, onPress: () => void) => (
    <IconButton {...{ testID, icon, accessibilityLabel, onPress }} color={Colors.blue007} />
  );

  // `field` is spread after the defaults, so a caller can replace any of them, such as
  // `autoFocus`. With the value "hi" only the send button shows; with "" the speak and scan
  // buttons show, as far as they are enabled.
  return (
    <View style={[layout.ruleAbove, styles.row, style]}>
      <Input
        autoFocus
        testID="ChatTextInput"
        accessibilityLabel={PLACEHOLDER}
        placeholder={PLACEHOLDER}
        placeholderTextColor={Colors.chat.inputPlaceholder}
        returnKeyType="send"
        onSubmitEditing={onInputSend}
        style={styles.field}
        {...field}
      />
      <View {...KEEPS_FOCUS} style={styles.buttons}>
        {field.value ? (
          button('SendButton', 'send', t('labels.send'), onInputSend)
        ) : (
          <>
            {micEnabled &&
              button('SpeakInputButton', 'MicrophoneIcon', t('chatControls.speak'), onSpeakPressed)}
            {scanEnabled && button('ScanInputButton', 'BarcodeIcon', t('chatControls.scan'), onScanPressed)}
          </>
        )}
      </View>
    </View>
  );
}

/**
 * `minWidth: 0` lets the field shrink below its natural width in a browser, which leaves room for
 * the buttons.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', backgroundColor: Colors.white },
  field: {
    flex: 1,
    minWidth: 0,
    minHeight: 56,
    paddingLeft: Metrics.margins.medium,
    fontFamily: Fonts.type.base,
    fontSize: Fonts.size.regular,
    color: Colors.gray2e2,
    // The row is there only while it has the focus, so a ring would tell nothing.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  buttons: { flexDirection: 'row' },
});
