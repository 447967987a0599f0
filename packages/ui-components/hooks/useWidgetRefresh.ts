import { describeFailure, logger } from '@velmora/logger';
import { useEffect, useEffectEvent, useState } from 'react';

/** How the tab that shows a card asks it to reload. */
export interface WidgetRefreshProps {
  readonly refresh?: boolean;
  readonly refreshKey?: string;
  readonly onRefreshStart?: (key: string) => void;
  readonly onRefreshEnd?: (key: string) => void;
}

/** Reloads when `refresh` turns true, and gives whether that is under way. It ends when `reload` has settled. */
export function useWidgetRefresh(props: WidgetRefreshProps, defaultKey: string, reload: () => unknown) {
  const [isRefreshing, setIsRefreshing] = useState(false);

  const run = useEffectEvent(async () => {
    const key = props.refreshKey ?? defaultKey;
    props.onRefreshStart?.(key);
    setIsRefreshing(true);
    try {
      await reload();
    } catch (error) {
      logger.warn('A widget could not be reloaded', { key, ...describeFailure(error) });
    }
    setIsRefreshing(false);
    props.onRefreshEnd?.(key);
  });

  useEffect(() => {
    if (props.refresh) void run();
  }, [props.refresh]);

  return isRefreshing;
}
