import { useState } from 'react';

/** Shows a list that is here already page by page. Another list starts over; an empty one changes nothing. */
export function usePaginateList<Item>(given: readonly Item[], pageSize: number) {
  const [{ all, count }, setShown] = useState({ all: given, count: pageSize });
  if (given !== all && given.length > 0) setShown({ all: given, count: pageSize });

  function loadNextPage() {
    if (count < all.length) setShown({ all, count: count + pageSize });
  }
  return { list: all.slice(0, count), loadNextPage };
}
