/*
 * A form field that cannot be typed in: a press opens a calendar, and the picked date goes to the
 * owner through onSelect. The only state kept here is whether the picker is open, which also
 * drives the active look and the chevron.
 */
import { inLanguage, moment } from '@velmora/dates';
import { useLanguage } from '@velmora/texts';
import { useState } from 'react';
import { FieldFrame, type FieldProps } from '../form/FieldFrame';
import { CalendarIcon, ChevronDownIcon, ChevronUpIcon } from '../icons/icons';
import { DatePickerModal } from './DatePickerModal';

export interface DatePickerFieldProps extends FieldProps {
  /**
   * Null or missing shows an empty field, and the picker then starts from today within the range.
   */
  readonly value?: Date | null;
  readonly minimumDate?: Date;
  readonly maximumDate?: Date;
  /**
   * A moment pattern: by default 5 March 2024 reads 03 / 05 / 2024 in English.
   */
  readonly dateFormat?: string;
  readonly onSelect?: (date: Date) => void;
}

/** Shows `value` and nothing else: a pick appears once the owner passes it back. */
export function DatePickerField({
  value,
  minimumDate,
  maximumDate,
  dateFormat = 'MM / DD / YYYY',
  onSelect,
  ...field
}: DatePickerFieldProps) {
  const language = useLanguage();
  const [expanded, setExpanded] = useState(false);
  return (
    <>
      <FieldFrame
        {...field}
        type="textField"
        value={value ? inLanguage(moment(value), language).format(dateFormat) : ''}
        editable={false}
        active={expanded}
        leadingIcon={<CalendarIcon size={24} />}
        trailingIcon={expanded ? <ChevronUpIcon size={24} /> : <ChevronDownIcon size={24} />}
        onPress={() => setExpanded(!expanded)}
      />
      <DatePickerModal
        visible={expanded}
        value={value}
        minimumDate={minimumDate}
        maximumDate={maximumDate}
        onCancel={() => setExpanded(false)}
        onSelect={date => {
          // The picker closes whether or not the owner accepts the date.
          setExpanded(false);
          onSelect?.(date);
        }}
      />
    </>
  );
}
