import { Platform } from 'react-native';

interface TestProps {
  readonly testID?: string;
  readonly accessible?: true;
  readonly accessibilityLabel?: string;
}

/**
 * The properties by which automated tests find an element. The Android robots search by label, so put a label
 * that people need to hear after these.
 */
export const testID = (id: string): TestProps =>
  Platform.OS === 'android' ? { accessible: true, accessibilityLabel: id } : { testID: id };
