/*
 * A bottom sheet with a cancel button, a title, a done button and the platform's input below them.
 * Each valid change is stored in the outer component and reported through onChange; done then
 * sends the stored pick, or the starting value if nothing was changed. Neither button closes the
 * sheet: the owner does so by clearing visible.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinkButton, PrimaryButton } from '../buttons/buttons';
import { BottomModal } from '../sheets/BottomModal';
import { useInsets } from '../sheets/useInsets';
import { Divider } from '../surfaces/Divider';
import { composed } from '../surfaces/theme';
import { useTexts } from '../texts';
import { useTheme } from '../theme/ThemeProvider';
import { Subheader2 } from '../typography/textStyles';
import { DateTimeInput } from './DateTimeInput';
import { startingValue } from './startingValue';
import type { DateTimePickerModalProps } from './types';

interface PickerProps extends Omit<DateTimePickerModalProps, 'visible' | 'onModalHide'> {
  /**
   * Undefined until the first valid change, and again once the sheet has hidden.
   */
  readonly picked?: Date;
  readonly onPick: (value: Date) => void;
}

function Picker({
  value,
  picked,
  onPick,
  title,
  cancelText,
  confirmText,
  titleTextStyle,
  cancelTextStyle,
  confirmTextStyle,
  cancelTestID,
  confirmTestID,
  onChange,
  onSelect,
  onCancel,
  ...choice
}: PickerProps) {
  const t = useTexts();
  const theme = useTheme(composed, 'layout.sheet.default');
  const insets = useInsets();
  // Worked out once per mount. With no value given it is the current time, which would otherwise
  // move on with every render. If value is 7:00 and the minimum 8:00, the wheels start at 8:00,
  // and done without a turn answers 8:00.
  const [start] = useState(() => startingValue({ ...choice, value }));
  // True at first, because the starting value can be confirmed untouched.
  const [valid, setValid] = useState(true);

  // An undefined input disables done but leaves the last valid pick in place, so half-typed text
  // neither reaches the owner nor clears the choice.
  const change = (next: Date | undefined) => {
    setValid(Boolean(next));
    if (!next) return;
    onPick(next);
    onChange?.(next);
  };

  return (
    <View style={[theme.part('container'), { paddingBottom: insets.bottom }]}>
      <View style={styles.bar}>
        <LinkButton
          testID={cancelTestID}
          hitSlop={12}
          textProps={{ style: cancelTextStyle }}
          onPress={() => onCancel()}
        >
          {cancelText ?? t('cancel')}
        </LinkButton>
        <Subheader2 accessibilityRole="header" style={[styles.title, titleTextStyle]}>
          {title}
        </Subheader2>
        <PrimaryButton
          testID={confirmTestID}
          disabled={!valid}
          textProps={{ style: confirmTextStyle }}
          onPress={() => onSelect(picked ?? start)}
        >
          {confirmText ?? t('done')}
        </PrimaryButton>
      </View>
      <Divider block />
      <DateTimeInput {...choice} value={picked ?? start} onChange={change} />
    </View>
  );
}

/** The app's one way to ask for a day or a time of day. */
export function DateTimePickerModal({ visible, onModalHide, ...picker }: DateTimePickerModalProps) {
  const t = useTexts();
  const title = picker.title ?? t(picker.mode === 'time' ? 'chooseTime' : 'chooseDate');
  // Here, and not in the picker: that is taken away while the PIN prompt covers it.
  const [picked, setPicked] = useState<Date>();
  return (
    <BottomModal
      isVisible={visible}
      accessibilityLabel={title}
      onBackdropPress={picker.onCancel}
      onBackButtonPress={picker.onCancel}
      onModalHide={() => {
        // Cleared only after the sheet is gone, so the wheels do not jump while it slides out and
        // the next opening starts from value again.
        setPicked(undefined);
        onModalHide?.();
      }}
    >
      <Picker {...picker} title={title} picked={picked} onPick={setPicked} />
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  title: { flex: 1, textAlign: 'center' },
});
