import type { StyleProp, TextStyle } from 'react-native';

export interface DateTimeChoice {
  readonly mode: 'date' | 'time';
  readonly minimumDate?: Date;
  readonly maximumDate?: Date;
  readonly minuteInterval?: 1 | 2 | 3 | 4 | 5 | 6 | 10 | 12 | 15 | 20 | 30;
  readonly testID?: string;
}

/** Dates are read on the device's wall clock. */
export interface DateTimeInputProps extends DateTimeChoice {
  readonly value: Date;
  /** Called with nothing while what is typed is incomplete or out of range. */
  readonly onChange: (value: Date | undefined) => void;
}

export interface DateTimePickerModalProps extends DateTimeChoice {
  readonly visible: boolean;
  /** Where the picker starts; now, kept within the range, when there is none. */
  readonly value?: Date | null;
  /** Every turn of the wheels. Android's dialog only tells the result. */
  readonly onChange?: (value: Date) => void;
  readonly onSelect: (value: Date) => void;
  readonly onCancel: () => void;
  /** Called once the picker is gone, so a sheet may open from it. */
  readonly onModalHide?: () => void;
  readonly title?: string;
  readonly cancelText?: string;
  readonly confirmText?: string;
  readonly titleTextStyle?: StyleProp<TextStyle>;
  readonly cancelTextStyle?: StyleProp<TextStyle>;
  readonly confirmTextStyle?: StyleProp<TextStyle>;
  readonly cancelTestID?: string;
  readonly confirmTestID?: string;
}
