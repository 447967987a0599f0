/*
 * Narrows the shared picker to days; mode comes after the spread, so passed props cannot override
 * it.
 */
import { DateTimePickerModal } from './DateTimePickerModal';
import type { DateTimePickerModalProps } from './types';

export const DatePickerModal = (props: Omit<DateTimePickerModalProps, 'mode'>) => (
  <DateTimePickerModal {...props} mode="date" />
);
