/*
 * Shows a warning icon, a title, a subtitle and an optional button, either in place or inside a
 * bottom dialog. The block is the same in both cases; the variant decides only what goes around
 * it.
 */
import { FontIcon } from '@velmora/ui-components';
import { PrimaryButton } from '@velmora/xnr-shared-components';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTexts } from '../texts';
import { ExceptionBottomDialog } from './ExceptionBottomDialog';
import { ScaledText, TitleText } from './ScaledText';

interface Props {
  readonly title?: string;
  readonly subtitle: string;
  /**
   * Needed for the button: without it ctaTitle and onPress have no effect.
   */
  readonly showCta?: boolean;
  readonly ctaTitle?: string;
  readonly onPress?: () => void;
  /** "Toast" puts the block into a bottom dialog, for as long as `openErrorToast` holds. */
  readonly variant?: string;
  /**
   * Counts only for "Toast"; in place, the block shows whenever it is rendered.
   */
  readonly openErrorToast?: boolean;
  /**
   * Called when the dialog is closed from around the block. The block's own button calls onPress
   * instead.
   */
  readonly handleToast?: () => void;
  readonly ViewStyle?: StyleProp<ViewStyle>;
  readonly testID?: string;
}

export function ExceptionErrorMessage({
  title,
  subtitle,
  showCta,
  ctaTitle,
  onPress,
  variant,
  openErrorToast = false,
  handleToast,
  ViewStyle: blockStyle,
  testID,
}: Props) {
  const t = useTexts();
  // Only a missing title gives way to the general one; an empty string is kept.
  const block = (
    <View role="alert" style={[styles.block, blockStyle]} testID={testID}>
      <FontIcon name="warning" size={24} />
      <TitleText>{title ?? t('somethingWentWrong')}</TitleText>
      <ScaledText centered>{subtitle}</ScaledText>
      {showCta && (
        <PrimaryButton style={styles.button} onPress={onPress}>
          {ctaTitle}
        </PrimaryButton>
      )}
    </View>
  );
  if (variant !== 'Toast') return block;
  return (
    <ExceptionBottomDialog visible={openErrorToast} onClose={handleToast} testID="error-toast">
      {block}
    </ExceptionBottomDialog>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 8 },
  button: { alignSelf: 'center', minWidth: 160, marginTop: 12 },
});
