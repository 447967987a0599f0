/*
 * Shows the metrics widget to users who count as clocked in and nothing to others, for whom the
 * lazy import never starts.
 */
import { getUserSession, useSelector } from '@velmora/global-store';
import { lazyScreen } from '@velmora/shared-navigation';
import type { WidgetRefreshProps } from '@velmora/ui-components/hooks';
import { useClockInStatus } from '../hooks/useClockInStatus';

const MetricsWidget = lazyScreen(async () => (await import('./MetricsWidget')).MetricsWidget);

export function MetricsHomeScreen(props: WidgetRefreshProps) {
  // As the key, a new session mounts a fresh widget without the former state.
  const session = useSelector(getUserSession);
  return useClockInStatus() ? <MetricsWidget key={session} {...props} /> : null;
}
