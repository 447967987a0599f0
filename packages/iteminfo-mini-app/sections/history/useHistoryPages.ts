import { getStore, useDispatch, useSelector } from '@velmora/global-store';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { itemInfoLoggingService as log } from '../../services/loggingService';
import { TelemetryConstants, telemetryService } from '../../services/telemetryService';
import { ItemHistoryActions } from '../../state/itemHistory';
import { itemHistorySelector, replIdSelector } from '../../state/selectors';
import { storeTimeZoneSelector, userSelector } from '../../state/shellSelectors';
import { FIRST_WINDOW, nextWindow, type PagingWindow } from './paging';

/** Asks for the first page of an item, and for the next when the user nears the end or a page brought no rows. */
export function useHistoryPages(scrolledToEnd: boolean, rowCount: number) {
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  const storeTimeZone = useSelector(storeTimeZoneSelector);
  const replId = useSelector(replIdSelector);
  const history = useSelector(itemHistorySelector);
  const current = useRef(FIRST_WINDOW);
  /** How many rows there were when the current page was asked for. */
  const rowsBefore = useRef(0);
  const [reachedEnd, setReachedEnd] = useState(false);

  function request(window: PagingWindow) {
    current.current = window;
    rowsBefore.current = window.dayOffset === 0 ? 0 : rowCount;
    setReachedEnd(false);
    log.info('ItemHistoryCard, dispatch fetchItemHistoryRequest action, ', { replId });
    telemetryService.event(TelemetryConstants.ITEM_HISTORY_NEXT_PAGE, { replId, ...window });
    dispatch(
      ItemHistoryActions.fetchItemHistoryRequest(
        replId,
        user,
        window.dayOffset,
        window.dayLimit,
        storeTimeZone,
      ),
    );
  }

  const getFirstPage = useEffectEvent(() => request(FIRST_WINDOW));

  const getNextPage = useEffectEvent(() => {
    // From the store: an earlier effect of this same render may just have asked for a page.
    const { isLoading, error, noHistory } = itemHistorySelector(getStore().getState());
    // Moving on past a failed page would leave a gap that nobody could see.
    if (!replId || isLoading || error) return;
    const next = nextWindow(current.current, noHistory);
    if (next) request(next);
    else setReachedEnd(true);
  });

  useEffect(() => {
    if (replId) getFirstPage();
  }, [replId]);

  useEffect(() => {
    if (scrolledToEnd) getNextPage();
  }, [scrolledToEnd]);

  // Without new rows there is nothing to scroll, and so no other way on.
  const passOverEmptyPage = useEffectEvent(() => {
    if (rowCount === rowsBefore.current) getNextPage();
  });
  useEffect(() => {
    if (history.success) passOverEmptyPage();
  }, [history]);

  return { history, reachedEnd, retry: replId ? () => request(current.current) : undefined };
}
