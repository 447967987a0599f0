import { FontIcon } from '@velmora/ui-components';
import { MessageWarning } from '@velmora/xnr-shared-components';

const WARNING_COLOR = '#662b0d';

export function ImpersonationWarning({ msg, testID }: { readonly msg: string; readonly testID?: string }) {
  return (
    <MessageWarning testID={testID} icon={<FontIcon name="warning" size={16} color={WARNING_COLOR} />}>
      {msg}
    </MessageWarning>
  );
}
