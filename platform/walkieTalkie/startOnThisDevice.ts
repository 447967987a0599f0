import { AppState } from 'react-native';
import { files } from '../files';
import { uuid } from '../random';
import { address } from '../settings';
import { KVSingleSignOn } from '../signOn';
import { createAudioDevice } from './audioDevice';
import { type SessionSettings, startSession } from './engine';
import { emit } from './events';

export const startOnThisDevice = (settings: SessionSettings) =>
  startSession(settings, {
    brokerUrl: address('walkieBroker', '/walkie/broker').replace(/^http/, 'ws'),
    device: createAudioDevice(),
    files,
    emit,
    createId: uuid,
    renewToken: () => KVSingleSignOn.getFreshAccessToken(),
    isInBackground: () => AppState.currentState === 'background',
    onAppStateChange(listener) {
      const subscription = AppState.addEventListener('change', listener);
      return () => subscription.remove();
    },
  });
