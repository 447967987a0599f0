import type { CSSProperties } from 'react';
import { useTexts } from '../texts';
import { ColorScale } from '../theme/ColorScale';
import { fromFieldText, toFieldText } from './fieldText';
import type { DateTimeInputProps } from './types';

const FIELD: CSSProperties = {
  alignSelf: 'center',
  margin: 24,
  padding: 16,
  font: '24px Tarnel',
  color: ColorScale.black,
  background: ColorScale.white,
  border: `1px solid ${ColorScale.gray[80]}`,
  borderRadius: 4,
};

/** The browser's own date or time field. */
export function DateTimeInput({
  mode,
  value,
  minimumDate,
  maximumDate,
  minuteInterval = 1,
  onChange,
  testID,
}: DateTimeInputProps) {
  const t = useTexts();
  const limits =
    mode === 'time'
      ? // Without a `min` the browser counts its steps from the starting time.
        { step: minuteInterval * 60, min: minuteInterval > 1 ? '00:00' : undefined }
      : {
          min: minimumDate && toFieldText(mode, minimumDate),
          max: maximumDate && toFieldText(mode, maximumDate),
        };
  return (
    <input
      required
      type={mode}
      aria-label={t(mode)}
      data-testid={testID}
      style={FIELD}
      {...limits}
      // Left to the browser: writing the value back would wipe out what is half typed.
      defaultValue={toFieldText(mode, value)}
      onChange={({ target }) =>
        onChange(target.validity.valid ? fromFieldText(mode, target.value, value) : undefined)
      }
    />
  );
}
