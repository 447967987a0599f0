import { Linking } from 'react-native';
import type { IncomingLinks } from './types';

export const incomingLinks: IncomingLinks = {
  getInitialURL: async () => (await Linking.getInitialURL()) ?? null,
  addEventListener: (event, listener) => Linking.addEventListener(event, listener),
};
