import { useDispatch, useSelector } from '@velmora/global-store';
import { useEffect } from 'react';
import { TEXTS } from '../../constants/texts';
import { Notice } from '../../kit';
import { IoosActions } from '../../state/ioos';
import { ioosSelector } from '../../state/selectors';

const SHOWN_MS = 8000;

/** Tells of an out signal that failed after the next item was scanned, and names the item. */
export function LateOutFailure() {
  const dispatch = useDispatch();
  const itemName = useSelector(ioosSelector).failedLate;

  useEffect(() => {
    if (!itemName) return;
    const timer = setTimeout(() => dispatch(IoosActions.IoosFailedLate('')), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [itemName, dispatch]);

  return itemName ? <Notice>{`${itemName}: ${TEXTS.IOOS_FAILED}`}</Notice> : null;
}
