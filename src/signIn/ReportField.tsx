/*
 * Wraps the shared Input for a form. Whether the label is shown on the border depends on the value
 * prop alone, so the caller has to hold the text and pass it back in.
 */
import { Caption, ColorScale, getFont, Input, type InputProps } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';

interface Props extends InputProps {
  readonly label: string;
  /**
   * Only colours the border; the words that explain it are up to the caller.
   */
  readonly isMissing?: boolean;
}

/** A bordered field whose name moves from inside it onto its border once it holds a text. */
export function ReportField({ label, isMissing, ...input }: Props) {
  // The caller's props are spread last, so a style among them replaces the whole list above. The
  // legend is hidden from screen readers because aria-label already names the field.
  return (
    <View style={styles.field}>
      <Input
        aria-label={label}
        placeholder={label}
        placeholderTextColor={ColorScale.gray['100']}
        style={[styles.input, input.multiline && styles.multiline, isMissing && styles.missing]}
        {...input}
      />
      {!!input.value && (
        <Caption aria-hidden style={styles.legend}>
          {label}
        </Caption>
      )}
    </View>
  );
}

/**
 * The legend sits 8 above the field's top, and its white background interrupts the border behind
 * it.
 */
const styles = StyleSheet.create({
  field: { marginTop: 16 },
  input: {
    ...getFont('regular'),
    height: 56,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: ColorScale.gray['100'],
    fontSize: 16,
    lineHeight: 24,
    color: ColorScale.gray['160'],
  },
  multiline: { height: 128, paddingVertical: 16, textAlignVertical: 'top' },
  missing: { borderColor: ColorScale.red['100'] },
  legend: {
    position: 'absolute',
    top: -8,
    start: 12,
    paddingHorizontal: 4,
    backgroundColor: ColorScale.white,
  },
});
