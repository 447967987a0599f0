import { Linking } from 'react-native';
import type { Links } from './types';

export const links: Links = {
  canOpenURL: url => Linking.canOpenURL(url).catch(() => false),
  openURL: async url => void (await Linking.openURL(url)),
  openSettings: () => Linking.openSettings(),
};
