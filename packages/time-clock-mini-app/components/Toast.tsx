import { useIsFocused } from '@react-navigation/native';
import { type FunctionAction, useDispatch, useSelector } from '@velmora/global-store';
import { useAppStateChange } from '@velmora/ui-components/hooks';
import { Snackbar } from '@velmora/xnr-shared-components/Snackbar';
import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { ClockAppActions, ClockAppSelectors } from '../state/clockApp';
import { useTranslated } from '../texts';

const SHOWN_MS = 5000;
const READ_MS = 2000;

/** Unless a newer message has taken its place, whose time has only begun. */
const clear =
  (message: unknown): FunctionAction =>
  (dispatch, getState) => {
    if (ClockAppSelectors.getToastMessage(getState()) === message)
      dispatch(ClockAppActions.setToastMessage(''));
  };

interface ToastProps {
  /** Shown in place of the time clock's own message, and never cleared. */
  readonly toastMessage?: readonly string[];
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
}

export function Toast({ toastMessage, style, testID = 'TimeClockToast' }: ToastProps) {
  const dispatch = useDispatch();
  const translated = useTranslated();
  const stored = useSelector(ClockAppSelectors.getToastMessage);

  const [isAway, setIsAway] = useState(false);
  useAppStateChange({ onForeground: () => setIsAway(false), onBackground: () => setIsAway(true) });
  // Neither from another screen nor from behind the PIN prompt.
  const isSeen = useIsFocused() && !isAway;

  useEffect(() => {
    if (!stored || !isSeen) return;
    const seenAt = Date.now();
    const timer = setTimeout(() => dispatch(clear(stored)), SHOWN_MS);
    return () => {
      clearTimeout(timer);
      // Every screen shows the same message, and none should repeat what has been read.
      if (Date.now() - seenAt >= READ_MS) dispatch(clear(stored));
    };
  }, [stored, isSeen, dispatch]);

  const parts = toastMessage ?? stored;
  if (!parts || parts.length === 0) return null;
  return (
    <Snackbar style={[styles.pinned, style]} testID={testID}>
      {parts.map(translated).join(' ')}
    </Snackbar>
  );
}

const styles = StyleSheet.create({
  pinned: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
});
