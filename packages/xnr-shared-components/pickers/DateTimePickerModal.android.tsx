/*
 * Opens the native dialog from an effect and renders nothing itself. The first callback to arrive
 * settles the dialog: a value goes to onSelect, anything else to onCancel. Covering closes the
 * dialog without an answer, and uncovering opens a new one from the starting value.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { useContext, useEffect, useEffectEvent } from 'react';
import { CoveredContext } from '../sheets/CoveredContext';
import { useHiddenNotice } from '../sheets/useHiddenNotice';
import { startingValue } from './startingValue';
import type { DateTimePickerModalProps } from './types';

/** Android's own calendar or clock face, which is a dialog already. */
export function DateTimePickerModal(props: DateTimePickerModalProps) {
  const { visible, mode } = props;
  const covered = useContext(CoveredContext);
  // An effect event sees the latest props without being a dependency, so new callbacks from the
  // owner do not reopen the dialog.
  const answer = useEffectEvent((value?: Date) => (value ? props.onSelect(value) : props.onCancel()));
  const getChoice = useEffectEvent(() => {
    const { minimumDate, maximumDate, minuteInterval, testID } = props;
    return { value: startingValue(props), minimumDate, maximumDate, minuteInterval, testID };
  });

  useEffect(() => {
    if (!visible || covered) return;
    // Lets one answer through per opening; later callbacks find it false and are dropped.
    let waiting = true;
    const settle = (value?: Date) => {
      if (!waiting) return;
      waiting = false;
      answer(value);
    };
    DateTimePickerAndroid.open({
      ...getChoice(),
      mode,
      onValueChange: (_event, value) => settle(value),
      onDismiss: () => settle(),
      // A failure counts as a cancel, so the owner can still clear visible.
      onError: () => settle(),
    });
    return () => {
      // Closed by its owner: the dialog's "dismissed" that follows is no answer of the user's.
      if (waiting) void DateTimePickerAndroid.dismiss(mode);
      waiting = false;
    };
  }, [visible, covered, mode]);

  useHiddenNotice(visible, true, props.onModalHide);
  return null;
}
