/*
 * A select field: FieldFrame shows the current value as a button, and a press opens a BottomSheet
 * with one radio row per value. Only the open state lives here; the chosen value belongs to the
 * caller, who has to pass it back in.
 */
import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import { CaretDownIcon, CaretUpIcon } from '../icons/icons';
import { BottomSheet } from '../sheets/BottomSheet';
import { FieldFrame, type FieldProps } from './FieldFrame';
import { OptionRow } from './OptionRow';

export interface DropdownProps<Value> extends FieldProps {
  /**
   * Duplicates are shown once, because the value is also the key of its row.
   */
  readonly values: readonly Value[];
  /**
   * A value that is not among the values still shows in the field, with no row checked.
   */
  readonly value?: Value | null;
  readonly onSelect?: (value: Value) => void;
}

export function Dropdown<Value extends string | number>({
  values,
  value,
  onSelect,
  ...field
}: DropdownProps<Value>) {
  const [open, setOpen] = useState(false);
  const title = field.label ?? field.placeholder ?? field.accessibilityLabel;
  return (
    <>
      <FieldFrame
        {...field}
        value={String(value ?? '')}
        active={open}
        trailingIcon={open ? <CaretUpIcon size={24} /> : <CaretDownIcon size={24} />}
        onPress={() => {
          // This field is a button and takes no text focus, so a keyboard opened by another field
          // would otherwise stay up.
          Keyboard.dismiss();
          setOpen(true);
        }}
      />
      <BottomSheet visible={open} title={title} contentInset="none" onDismiss={() => setOpen(false)}>
        <View accessibilityRole="radiogroup" accessibilityLabel={title}>
          {[...new Set(values)].map(option => (
            <OptionRow
              key={option}
              accessibilityRole="radio"
              checked={option === value}
              onPress={() => {
                setOpen(false);
                // Also called when the checked row is pressed again.
                onSelect?.(option);
              }}
            >
              {option}
            </OptionRow>
          ))}
        </View>
      </BottomSheet>
    </>
  );
}
