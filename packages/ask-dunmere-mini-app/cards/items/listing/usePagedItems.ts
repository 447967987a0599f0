import { entriesOf } from '@velmora/platform/http';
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
    const page = result.ok && (result.data || {});
    // An answer that is no record would pass for the last page.
    if (typeof page !== 'object') return setStatus('failed');
    const [more, following] = readPage(page);
    setLoaded([[...items, ...entriesOf(more)], following]);
    setStatus(undefined);
  });

  useEffect(() => {
    if (requests === 0) return;
    const timer = setTimeout(() => void load(), DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [requests]);

  return { items, status, requestMore: () => setRequests(count => count + 1) };
}

export type PagedItems = ReturnType<typeof usePagedItems>;
