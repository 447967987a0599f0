import { useSelector } from '@velmora/global-store';
import { Shortcut, type ShortcutProps } from '../components/Shortcut';
import { DlxSelectors } from '../state/remoteConfig';
import { useTexts } from '../texts';

function RenderTorIconWidget({ testID = 'onTimeOffRequests', ...shortcut }: ShortcutProps) {
  const t = useTexts();
  return <Shortcut image="timeOffRequest" label={t('tor.widgetIcon')} testID={testID} {...shortcut} />;
}

/** The shortcut on the Me tab. Where it leads is up to its `onPress`. */
export function TorIconWidget(props: ShortcutProps) {
  return useSelector(DlxSelectors.getTimeOffRequestRead) ? <RenderTorIconWidget {...props} /> : null;
}
