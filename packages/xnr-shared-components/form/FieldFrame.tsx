/*
 * Renders the common frame of a form field: label, box and helper line. The box is either a real
 * text input or, when onPress is given, a button showing the value. State, disabled and focus
 * together choose one theme variant, from which all parts take their styles. Focus is tracked
 * here, while the text belongs to the caller.
 */
import { type ReactElement, type ReactNode, type Ref, useState } from 'react';
import { type StyleProp, StyleSheet, type TextInput, View, type ViewStyle } from 'react-native';
import { ExclamationCircleFillIcon } from '../icons/icons';
import { themedIcon } from '../icons/themedIcon';
import { useTexts } from '../texts';
import type { ThemeNode } from '../theme/lookup';
import { useTheme } from '../theme/ThemeProvider';
import { isWeb } from '../theme/values';
import { Touchable } from '../touch/Touchable';
import { Body } from '../typography/TypographyText';
import { Input, type InputProps } from './Input';
import { composed } from './theme';

export interface FieldProps {
  readonly label?: string;
  readonly placeholder?: string;
  /** The line under the field. */
  readonly helperText?: string;
  /** Takes the place of `helperText` while `state` is "error". */
  readonly errorMessage?: string;
  /**
   * The empty values let a caller write a condition in place, such as failed && 'error'.
   */
  readonly state?: 'error' | '' | false | null;
  readonly stateIcon?: boolean;
  readonly disabled?: boolean;
  readonly leadingIcon?: ReactElement;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
  readonly accessibilityLabel?: string;
}

/**
 * FieldProps wins wherever both define a prop, and the input's own onPress and ref are dropped in
 * favour of onPress and inputRef below.
 */
export interface FieldFrameProps extends FieldProps, Omit<InputProps, keyof FieldProps | 'onPress' | 'ref'> {
  readonly type?: 'textField';
  /** Rendered as if it had the focus. */
  readonly active?: boolean;
  /** Makes the whole field one button that shows `value`, in place of an input. */
  readonly onPress?: () => void;
  readonly trailingIcon?: ReactElement | false | null;
  readonly onTrailingIconPress?: () => void;
  /** What a screen reader calls the trailing icon; "Clear" unless given. */
  readonly trailingIconLabel?: string;
  /**
   * Takes the place of onChangeText; when both are given, only this one is called.
   */
  readonly onTextChange?: (text: string) => void;
  readonly inputRef?: Ref<TextInput>;
}

/**
 * Disabled comes first, so a disabled field with an error is styled as disabled, though its helper
 * line still shows the error message.
 */
function variantOf({ disabled, state }: FieldProps, active: boolean) {
  if (disabled) return 'disabled';
  if (state === 'error') return active ? 'errorActive' : 'error';
  return active ? 'active' : 'default';
}

function HelperLine({
  theme,
  withIcon,
  children,
}: {
  theme: ThemeNode;
  withIcon?: boolean;
  children: ReactNode;
}) {
  // The icon takes its colour from the text style, so the two match in each variant.
  const helper = theme.part('helper');
  return (
    <View accessibilityLiveRegion="polite" style={theme.part('helperRow')}>
      {withIcon ? <ExclamationCircleFillIcon color={helper?.color} /> : null}
      <Body style={helper}>{children}</Body>
    </View>
  );
}

/**
 * A multiline field of three lines gets (3 + 1) * 24 = 96 as its least height on phones.
 */
const LINE_HEIGHT = 24;

/** A browser gives a field the height of its lines. On phones they are only the most that it grows to. */
const leastHeightOf = ({ multiline, numberOfLines = 1 }: InputProps) =>
  // The inset above and below makes one line more.
  multiline && !isWeb ? { minHeight: (numberOfLines + 1) * LINE_HEIGHT } : undefined;

/** Label, box and helper line: what every field is rendered with. */
export function FieldFrame({
  type = 'textField',
  label,
  helperText,
  errorMessage,
  state,
  stateIcon,
  disabled,
  active,
  leadingIcon,
  trailingIcon,
  trailingIconLabel,
  onTrailingIconPress,
  onPress,
  onTextChange,
  inputRef,
  style,
  accessibilityLabel = label,
  ...input
}: FieldFrameProps) {
  const t = useTexts();
  const [focused, setFocused] = useState(false);
  // The button form gets no focus events, so its caller passes active, as Dropdown does while its
  // sheet is open. Passing false does not hide a real focus.
  const theme = useTheme(composed, 'form', type, variantOf({ disabled, state }, active || focused));
  const failed = state === 'error';
  // An error without a message keeps the helper text in place.
  const helper = (failed && errorMessage) || helperText;
  const leading = themedIcon(leadingIcon, theme.part('icon'));
  // False and null become undefined here, so that callers can pass a condition as the icon.
  const trailing = themedIcon(trailingIcon || undefined, theme.part('icon'));

  // In the button form the trailing icon is part of the one button, and onTrailingIconPress has no
  // effect. The spoken label joins name and value, as in "Size, 42", since the value is not in an
  // input that would announce it. In the input form, props before the input spread are defaults a
  // caller can replace; those after it have to hold.
  const box = onPress ? (
    <Touchable
      testID={input.testID}
      accessibilityLabel={[accessibilityLabel, input.value || input.placeholder].filter(Boolean).join(', ')}
      accessibilityHint={helper}
      aria-expanded={Boolean(active)}
      disabled={disabled}
      style={theme.part('box')}
      onPress={() => onPress()}
    >
      {leading}
      <Body style={[theme.part('input'), !input.value && theme.part('placeholder')]}>
        {input.value || input.placeholder}
      </Body>
      {trailing}
    </Touchable>
  ) : (
    <View style={theme.part('box')}>
      {leading}
      <Input
        ref={inputRef}
        accessibilityLabel={accessibilityLabel ?? input.placeholder}
        accessibilityHint={helper}
        placeholderTextColor={theme.part('placeholder')?.color}
        {...(isWeb && { 'aria-invalid': failed })}
        {...input}
        onChangeText={onTextChange ?? input.onChangeText}
        editable={!disabled && input.editable !== false}
        style={[theme.part('input'), styles.noOutline, leastHeightOf(input)]}
        onFocus={event => {
          // This handler replaces the one from the spread, so the caller's has to be called by
          // hand; the same goes for onBlur.
          setFocused(true);
          input.onFocus?.(event);
        }}
        onBlur={event => {
          setFocused(false);
          input.onBlur?.(event);
        }}
      />
      {trailing && onTrailingIconPress ? (
        <Touchable
          accessibilityLabel={trailingIconLabel ?? t('clear')}
          disabled={disabled}
          style={styles.trailingButton}
          onPress={() => onTrailingIconPress()}
        >
          {trailing}
        </Touchable>
      ) : (
        trailing
      )}
    </View>
  );

  return (
    <View style={[theme.part('container'), style]}>
      {label ? <Body style={theme.part('label')}>{label}</Body> : null}
      {box}
      {helper ? (
        <HelperLine theme={theme} withIcon={failed && stateIcon}>
          {helper}
        </HelperLine>
      ) : null}
    </View>
  );
}

/**
 * An icon 24 wide, centred in the button of 48, leaves 12 free on its right; the negative margin
 * takes that back, so the larger touch area does not move the icon inwards.
 */
const styles = StyleSheet.create({
  // The box shows the focus.
  noOutline: { outlineWidth: 0, outlineStyle: 'solid' },
  trailingButton: {
    width: 48,
    marginRight: -12,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
