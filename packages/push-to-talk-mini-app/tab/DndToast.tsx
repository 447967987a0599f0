import { useDispatch, useSelector } from '@velmora/global-store';
import { useState } from 'react';
import { Toast } from '../components/Toast';
import { DndActions, DndSelectors } from '../state/dnd';
import { useTexts } from '../texts';

/** Tells that the walkie-talkie has been switched, or could not be. */
export function DndToast() {
  const t = useTexts();
  const dispatch = useDispatch();
  const isOff = useSelector(DndSelectors.getDndModeActive);
  const isChanging = useSelector(DndSelectors.getChangeInProgress);
  const error = useSelector(DndSelectors.getDndFailureError);

  const [seen, setSeen] = useState({ isOff, isNews: false });
  if (seen.isOff !== isOff) setSeen({ isOff, isNews: true });
  // The next switch may fail, and its toast must not repeat what the last one said.
  else if (isChanging && seen.isNews) setSeen({ isOff, isNews: false });
  if (isChanging || !(seen.isNews || error)) return null;

  function dismiss() {
    setSeen({ isOff, isNews: false });
    dispatch(DndActions.setDndErrorDisplayed());
  }

  const text =
    error && !seen.isNews
      ? t('dndToast.walkieError', { status: t(isOff ? 'dndToast.onError' : 'dndToast.offError') })
      : t('dndToast.walkieGood', { status: t(isOff ? 'dndToast.off' : 'dndToast.on') });
  return <Toast key={text} text={text} onDismiss={dismiss} />;
}
