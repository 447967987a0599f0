/*
 * Wraps the native picker as wheels in the app's language, and hands on the new value without its
 * event.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { useLanguage } from '@velmora/texts';
import type { DateTimeInputProps } from './types';

/**
 * Kept outside the component so that each render passes the same object.
 */
const CENTERED = { alignSelf: 'center' } as const;

/** The spinning wheels of iOS. */
export function DateTimeInput({ onChange, ...choice }: DateTimeInputProps) {
  const language = useLanguage();
  return (
    <DateTimePicker
      {...choice}
      display="spinner"
      themeVariant="light"
      locale={language}
      style={CENTERED}
      onValueChange={(_event, value) => onChange(value)}
    />
  );
}
