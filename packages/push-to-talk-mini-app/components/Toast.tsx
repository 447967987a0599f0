/*
 * Slides a message up from the bottom and reports when its time is over. `Toast` does the
 * animation and the timing; `ToastNotificationArea` feeds it with the first unread notification of
 * its type from the store. Dismissing marks that one as read, which brings up the next.
 */
import { useIsFocused } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { Snackbar } from '@velmora/xnr-shared-components';
import { useAnimatedValue } from '@velmora/xnr-shared-components/theme';
import { useEffect, useEffectEvent } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';
import {
  ToastNotificationsAction,
  ToastNotificationsSelectors,
  type ToastNotificationType,
} from '../state/toastNotifications';

export interface ToastProps {
  readonly text: string;
  readonly duration?: number;
  readonly dismissText?: string;
  /** By time or by the button. The owner then removes the toast. */
  readonly onDismiss: () => void;
  readonly moveUp?: number;
  readonly testID?: string;
}

/**
 * The delay counts towards the toast's `duration`: of the default 5000 ms it waits 500, slides for
 * 500 and then stands for about 4000.
 */
const SLIDE = { toValue: 1, delay: 500, duration: 500, useNativeDriver: Platform.OS !== 'web' };

export function Toast({ text, duration = 5000, dismissText, onDismiss, moveUp = 0, testID }: ToastProps) {
  const shown = useAnimatedValue(0);
  // Calls the latest `onDismiss` without making it a dependency. The area below passes a new
  // function on each render, which would otherwise restart the timer.
  const dismiss = useEffectEvent(onDismiss);
  const isFocused = useIsFocused();

  // On a hidden screen, or behind the PIN prompt, it would run out unseen.
  useEffect(() => {
    // Losing the focus stops the timer, and regaining it starts the whole `duration` anew.
    if (!isFocused) return;
    const slide = Animated.timing(shown, SLIDE);
    slide.start();
    const timer = setTimeout(() => dismiss(), duration);
    return () => {
      slide.stop();
      clearTimeout(timer);
    };
  }, [shown, duration, isFocused]);

  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [100, 0] });
  return (
    <Animated.View
      pointerEvents={dismissText ? 'box-none' : 'none'}
      style={[styles.toast, { bottom: 20 + moveUp, opacity: shown, transform: [{ translateY }] }]}
    >
      <Snackbar testID={testID} button={!!dismissText && { caption: dismissText, onPress: onDismiss }}>
        {text}
      </Snackbar>
    </Animated.View>
  );
}

/** Shows the unread toasts of one type, one after the other. */
export function ToastNotificationArea({
  notificationType,
}: {
  readonly notificationType: ToastNotificationType;
}) {
  const dispatch = useDispatch();
  const unread = useSelector(ToastNotificationsSelectors.getAllUnreadNotifications);
  const toast = unread.find(one => one.notificationType === notificationType);
  if (!toast) return null;

  const { id, text, dismissText, moveUp, testId, dismissEvent } = toast;
  function dismiss() {
    dispatch(ToastNotificationsAction.markNotificationAsRead({ id }));
    dismissEvent?.();
  }
  // The `key` gives each notification a fresh `Toast`. Without it the next one would inherit the
  // finished slide, and with an equal `duration` its timer would not start.
  return (
    <Toast
      key={id}
      text={text}
      dismissText={dismissText}
      moveUp={moveUp}
      testID={testId}
      onDismiss={dismiss}
    />
  );
}

const styles = StyleSheet.create({ toast: { position: 'absolute', left: 16, right: 16, zIndex: 5 } });
