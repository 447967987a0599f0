import { useEffect, useEffectEvent, useState } from 'react';
import type { ItemPage, LookupItem } from '../../../model/items';
import { VelmoraApi } from '../../../services/VelmoraApi';

const DEBOUNCE_MS = 200;

type ReadPage = (
  page: ItemPage,
) => readonly [items: readonly LookupItem[] | undefined, nextPage: string | undefined];

/** The items of one tab: those of the answer, and then page after page. A page that failed is asked for again. */
export function usePagedItems(first: ItemPage, readPage: ReadPage) {
  const [[items = [], nextPage], setLoaded] = useState(readPage(first));
  const [status, setStatus] = useState<'loading' | 'failed'>();
  const [requests, setRequests] = useState(0);

  const load = useEffectEvent(async () => {
    if (!nextPage || status === 'loading') return;
    setStatus('loading');
    const result = await VelmoraApi.getMoreItems(nextPage);
    if (result.ok) {
      const [more, following] = readPage(result.data ?? {});
      setLoaded([[...items, ...(Array.isArray(more) ? more : [])], following]);
    }
    setStatus(result.ok ? undefined : 'failed');
  });

  useEffect(() => {
    if (requests === 0) return;
    const timer = setTimeout(() => void load(), DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [requests]);

  return { items, status, requestMore: () => setRequests(count => count + 1) };
}

export type PagedItems = ReturnType<typeof usePagedItems>;
