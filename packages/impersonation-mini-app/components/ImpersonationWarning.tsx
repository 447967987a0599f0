/*
 * Shows a message beside a warning icon. The outer view has a test id on iOS only, as
 * `Platform.select` gives undefined elsewhere.
 */
import { FontIcon } from '@velmora/ui-components';
import { MessageWarning } from '@velmora/xnr-shared-components';
import { Platform, View } from 'react-native';

const WARNING_COLOR = '#662b0d';

export function ImpersonationWarning({ msg, testID }: { readonly msg: string; readonly testID?: string }) {
  return (
    <View testID={Platform.select({ ios: 'warning-ios' })}>
      <MessageWarning testID={testID} icon={<FontIcon name="warning" size={16} color={WARNING_COLOR} />}>
        {msg}
      </MessageWarning>
    </View>
  );
}
