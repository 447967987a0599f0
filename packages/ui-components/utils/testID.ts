import { Platform } from 'react-native';

interface TestProps {
  readonly testID?: string;
  readonly accessible?: true;
  readonly accessibilityLabel?: string;
}

/**
 * For the Android test robots that search by label. TalkBack then says the id in place of the element's text,
 * so whatever a person reads or presses takes the plain `testID` property.
 */
export const testID = (id: string): TestProps =>
  Platform.OS === 'android' ? { accessible: true, accessibilityLabel: id } : { testID: id };
