import { type FunctionAction, useDispatch, useSelector } from '@velmora/global-store';
import { useEffectEvent, useLayoutEffect } from 'react';
import { ItemInfoActions } from '../state/itemInfo';
import { ItemInfoAdditionalActions } from '../state/itemInfoAdditional';
import { ItemInfoImageActions } from '../state/itemInfoImage';
import { ItemInfoUrlActions } from '../state/itemInfoUrl';
import { userSelector } from '../state/shellSelectors';

interface Search {
  readonly upc: string;
  readonly barcodeType?: string;
  readonly searchId?: number;
}

const resetItem: FunctionAction = dispatch => {
  dispatch(ItemInfoActions.resetItemInfo());
  dispatch(ItemInfoAdditionalActions.resetItemInfoAdditional());
  dispatch(ItemInfoImageActions.resetItemInfoImage());
  dispatch(ItemInfoUrlActions.resetItemInfoUrl());
};

// A closed screen stays mounted while it slides away. By then a quick scan may have opened the next one.
let latestSearch = 0;

/** Starts the lookups of each new search, and forgets the item when the screen closes. */
export function useItemLookups({ upc, barcodeType, searchId }: Search) {
  const dispatch = useDispatch();
  const user = useSelector(userSelector);

  const lookUp = useEffectEvent(() => {
    dispatch(resetItem);
    if (!upc) return;
    dispatch(ItemInfoActions.fetchItemInfoRequest(upc, barcodeType, user));
    dispatch(ItemInfoAdditionalActions.fetchItemInfoAdditionalRequest(upc, barcodeType, user));
    dispatch(ItemInfoImageActions.fetchItemInfoImageRequest(upc, barcodeType, user));
  });

  // Before the paint, so that the former item is not shown for a frame.
  // biome-ignore lint/correctness/useExhaustiveDependencies: these two say that it is a new search
  useLayoutEffect(() => {
    latestSearch += 1;
    const search = latestSearch;
    lookUp();
    return () => {
      if (search === latestSearch) dispatch(resetItem);
    };
  }, [searchId, upc, dispatch]);
}
