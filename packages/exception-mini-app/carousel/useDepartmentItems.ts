/*
 * Loads a department's items, tracks which one is in view and works later results and details into
 * the list. load fills the list and picks the first open item; two effects then take results from
 * the store, and a third fetches missing details for the item in view. Those changes go through
 * changeGroup, which matches items by replenishGroupNumber. useEffectEvent lets the effects run on
 * their own key alone and still read the latest items and user.
 */
import { getUser, useDispatch, useSelector } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { fetchDepartmentItems, fetchItemInformation } from '../services/exceptionApi';
import { exceptionLogger } from '../services/reporting';
import { setNetworkErrorFlag } from '../state/actions';
import { getDepartment } from '../state/selectors';
import { type ExceptionItem, isOpen } from '../state/types';

/**
 * One shared object, so currentItem stays the same from render to render while there is no item.
 */
const NO_ITEM: ExceptionItem = {};

/**
 * One filled field is enough to count as detailed; a count of 0 or an empty string is taken as
 * missing.
 */
const lacksDetails = (item: ExceptionItem) =>
  !(item.imageUrl || item.description || item.numberOnHand || item.lastSaleDate || item.retailPrice);

/** A department's exceptions and the one in view, with the details that the list left out and each saved result. */
export function useDepartmentItems(department: number) {
  const dispatch = useDispatch();
  const user = useSelector(getUser);
  const { item: workedItem, lateResult } = useSelector(getDepartment);
  const [items, setItems] = useState<readonly ExceptionItem[]>([]);
  const [index, setIndex] = useState(0);
  const [status, setStatus] = useState<'loading' | 'failed' | 'ready'>('loading');
  const itemInfoFetched = useRef(new Set<number>());
  const isShown = useRef(true);
  const currentItem = items[index] ?? NO_ITEM;

  // Works on the latest list, so a late reply does not undo a change made meanwhile. Items that
  // share the number all change.
  const changeGroup = (group: number | undefined, fields: ExceptionItem) =>
    setItems(list => list.map(item => (item.replenishGroupNumber === group ? { ...item, ...fields } : item)));

  function report(message: string, error: unknown) {
    exceptionLogger.error(message, { message: errorMessage(error) });
    // A failure is logged even after the screen has gone, but the flag is raised only while it is
    // mounted.
    if (isShown.current) dispatch(setNetworkErrorFlag(true));
  }

  function load() {
    if (!user?.countryCode || !user.siteId) return setStatus('failed');
    setStatus('loading');
    fetchDepartmentItems(user, department).then(
      list => {
        setItems(list);
        // findIndex gives -1 when nothing is open, and max turns that into the first card.
        setIndex(Math.max(0, list.findIndex(isOpen)));
        setStatus('ready');
      },
      error => {
        report('error while fetching items data', error);
        setStatus('failed');
      },
    );
  }

  const onOpen = useEffectEvent(load);
  useEffect(() => {
    // Set here as well as in useRef, because the cleanup clears it and React's strict mode runs
    // cleanup and effect once more on the same mount.
    isShown.current = true;
    onOpen();
    return () => {
      isShown.current = false;
    };
  }, []);

  const applyResult = useEffectEvent(({ replenishGroupNumber, itemStatus }: ExceptionItem) => {
    const entry = items.find(item => item.replenishGroupNumber === replenishGroupNumber);
    // Passes over results for items not in this list, as on the first run, when it is still empty,
    // and repeats, which would be logged again.
    if (!entry || entry.itemStatus === itemStatus) return;
    changeGroup(replenishGroupNumber, { itemStatus });
    exceptionLogger.info('item completed', { completedItem: JSON.stringify(entry), department });
  });
  useEffect(() => applyResult(workedItem), [workedItem]);
  useEffect(() => lateResult && applyResult(lateResult), [lateResult]);

  const completeDetails = useEffectEvent((group?: number) => {
    if (!user || !group || !lacksDetails(currentItem) || itemInfoFetched.current.has(group)) return;
    // Marked before the request, so that swiping away and back does not start a second one. A
    // failure takes the mark off, and the next visit to the item tries again.
    itemInfoFetched.current.add(group);
    fetchItemInformation(user, currentItem).then(
      ({ onHandQuantity, lastSaleDate, retailPrice, signingDescription, imageUrl }) =>
        changeGroup(group, {
          numberOnHand: onHandQuantity,
          lastSaleDate,
          retailPrice,
          itemDesc: signingDescription,
          imageUrl,
        }),
      error => {
        itemInfoFetched.current.delete(group);
        report('error while fetching item infor from qorv', error);
      },
    );
  });
  useEffect(() => completeDetails(currentItem.replenishGroupNumber), [currentItem.replenishGroupNumber]);

  return { items, index, setIndex, currentItem, status, load };
}
