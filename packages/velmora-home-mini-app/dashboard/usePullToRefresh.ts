import { moment } from '@velmora/dates';
import { useEffect, useMemo, useRef, useState } from 'react';

const LAST_UPDATED_SHOWN_MS = 3500;
/** Longer than any widget's request: only a widget that vanished without a word takes this long. */
const LONGEST_REFRESH_MS = 30_000;

/** One pull lasts until every widget that has reported a start has reported its end. */
export function usePullToRefresh() {
  const [refresh, setRefresh] = useState(false);
  const [lastEnd, setLastEnd] = useState<object>();
  const [lastUpdated, setLastUpdated] = useState<string>();
  const inProgress = useRef(new Set<string>());

  const widgetProps = useMemo(
    () => ({
      refresh,
      onRefreshStart: (key: string) => void inProgress.current.add(key),
      onRefreshEnd(key: string) {
        if (inProgress.current.delete(key)) setLastEnd({ key });
      },
    }),
    [refresh],
  );

  // The widgets' effects run before this one, so all starts are in. Without any, the pull ends at once.
  useEffect(() => {
    if (!refresh || inProgress.current.size > 0) return;
    setRefresh(false);
    if (lastEnd) setLastUpdated(`today at ${moment().format('h:mma')}`);
    setLastEnd(undefined);
  }, [refresh, lastEnd]);

  useEffect(() => {
    if (!refresh) return;
    const timer = setTimeout(() => {
      inProgress.current.clear();
      setLastEnd(undefined);
      setRefresh(false);
    }, LONGEST_REFRESH_MS);
    return () => clearTimeout(timer);
  }, [refresh]);

  useEffect(() => {
    if (refresh || !lastUpdated) return;
    const timer = setTimeout(() => setLastUpdated(undefined), LAST_UPDATED_SHOWN_MS);
    return () => clearTimeout(timer);
  }, [refresh, lastUpdated]);

  return { refreshing: refresh, onRefresh: () => setRefresh(true), lastUpdated, widgetProps };
}
