/*
 * Passes alerts to React Native, copying the readonly button list into a mutable array.
 */
import { Alert } from 'react-native';
import type { Alerts } from './types';

export const alerts: Alerts = {
  alert: (title, message, buttons) => Alert.alert(title, message, buttons && [...buttons]),
};
