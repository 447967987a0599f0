/*
 * Times the search for an item and decides whether a "Can't find item" press goes through or meets
 * a warning. The number of rushed presses is in the store, so it outlives the screen and is shared
 * by the screens that use the rule; the open warning and the measured time are local.
 * RushedPressWarnings draws the warning and calls back one of the two handlers that close it.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { useState } from 'react';
import { type ExceptionNavigation, ScreenName } from '../constants';
import { logEvent } from '../services/reporting';
import { setWarningCounter } from '../state/actions';
import { getWarningCount } from '../state/selectors';

const RUSHED_SECONDS = 5;
const WARN_EVERY = 3;

export const nowInSeconds = () => Date.now() / 1000;

interface Options {
  /** When the search for the item began. */
  readonly sreenStartTime: number;
  readonly handleCantFindItem: () => void;
  readonly navigation: ExceptionNavigation;
}

/** An out signal takes the on-hand count to zero, so every third rushed "Can't find item" is held up by a warning. */
export function useShowWarning({ sreenStartTime, handleCantFindItem, navigation }: Options) {
  const dispatch = useDispatch();
  const rushedBefore = useSelector(getWarningCount);
  const [warning, setWarning] = useState<'first' | 'second'>();
  const [timeDiff, setTimeDiff] = useState(0);

  return {
    warning,
    timeDiff,

    onCantFindItem() {
      // Rounded to tenths before the comparison: 5.04 seconds become 5 and count as rushed, 5.06
      // become 5.1 and don't.
      const elapsed = Math.round((nowInSeconds() - sreenStartTime) * 10) / 10;
      const isRushed = elapsed <= RUSHED_SECONDS;
      const count = rushedBefore + 1;
      if (isRushed) dispatch(setWarningCounter(count));
      // Rushed presses 1 and 2 go through, the third opens the first warning, 4 and 5 go through,
      // and the sixth and ninth open the second. Presses that aren't rushed don't add to the
      // count.
      if (isRushed && count % WARN_EVERY === 0) setWarning(count === WARN_EVERY ? 'first' : 'second');
      else handleCantFindItem();
      setTimeDiff(elapsed);
      logEvent('cant_find_item_clicked');
    },

    confirmOnCantFindItem() {
      setWarning(undefined);
      handleCantFindItem();
    },

    // Nothing is saved here: the checklist screen makes the user wait before offering its own
    // confirm button.
    onSeeDetails() {
      setWarning(undefined);
      navigation.navigate(ScreenName.noItemFoundCheckList);
    },
  };
}

export type RushedPressRule = ReturnType<typeof useShowWarning>;
