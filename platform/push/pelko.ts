import { AppState } from 'react-native';
import { device } from '../device';
import { plainHttpClient } from '../http';
import { uuid } from '../random';
import { secureStorage } from '../secureStorage';
import { address } from '../settings';
import { isHeldByOtherTab } from '../signOn';
import { type Connection, keepConnected } from '../socket';
import { takeTurns } from '../turns';
import { announce } from './events';
import { notificationCentre } from './notificationCentre';
import type { PelkoOptions, PelkoPushEvent, PushPlatform, RegisteredProfile } from './types';

const SERVICE = address('pushPlatform', '/push');
const DEVICE_KEY = 'pushDeviceKey';
const TIMEOUT_MS = 10_000;

interface Registration extends RegisteredProfile {
  /** The platform cannot reach this device through the system's push service. */
  readonly overSocket?: boolean;
}

const inTurn = takeTurns();
let options: PelkoOptions | undefined;
let connection: Connection | undefined;

/** The secret by which the platform knows this device, whoever is signed in. */
async function getDeviceKey() {
  const stored = await secureStorage.getItem(DEVICE_KEY);
  if (stored) return stored;
  const key = uuid();
  await secureStorage.setItem(DEVICE_KEY, key);
  return key;
}

const isSilent = ({ title, body }: PelkoPushEvent) => !title && !body;

// "inactive" is iOS with the app in sight, under Face ID or a system question: the system shows nothing then.
const isInBackground = () => AppState.currentState === 'background';

function onArrived(message: PelkoPushEvent) {
  if (isSilent(message)) announce('onContentAvailableNotification', message);
  else if (!isInBackground()) announce('onForegroundNotification', message);
}

function onSocketMessage(message: PelkoPushEvent) {
  onArrived(message);
  // Some browsers refuse to show one although it is permitted; there is nobody to tell.
  if (!isSilent(message) && isInBackground()) notificationCentre.show(message).catch(() => {});
}

function disconnect() {
  connection?.close();
  connection = undefined;
}

export const Pelko: PushPlatform = {
  async charge(given) {
    if (!options) notificationCentre.watch(onArrived, opened => announce('onBackgroundNotification', opened));
    options = given;
  },

  register: (profile, optIn = true) =>
    inTurn(async () => {
      if (!options) throw new Error('The push platform has not been charged');
      const [deviceKey, pushToken] = await Promise.all([getDeviceKey(), notificationCentre.getPushToken()]);
      const { appUUID, consumerId, environment, authToken } = options;
      const { data } = await plainHttpClient.post<Registration | null>(`${SERVICE}/register`, {
        headers: {
          authorization: `Bearer ${authToken}`,
          'KV_CONSUMER.ID': consumerId,
          'Device-Secret': deviceKey,
        },
        data: { appUUID, environment, profile, optIn, device: { os: device.os, pushToken } },
        timeout: TIMEOUT_MS,
      });
      if (!data?.profileId) throw new Error('The push platform sent no profile');

      const { overSocket, ...registered } = data;
      const greeting = () => ({ deviceKey });
      if (pushToken && !overSocket) disconnect();
      else connection ??= keepConnected({ url: `${SERVICE}/messages`, greeting, onMessage: onSocketMessage });
      return registered;
    }),

  unregister: () =>
    inTurn(async () => {
      disconnect();
      // The platform knows all tabs of a browser by one key.
      if (await isHeldByOtherTab()) return;
      try {
        const headers = { 'Device-Secret': await getDeviceKey() };
        await plainHttpClient.post(`${SERVICE}/unregister`, { headers, timeout: TIMEOUT_MS });
      } catch (error) {
        // The platform goes on sending the former user's messages, so give up the address that they go to.
        notificationCentre.dropPushToken().catch(() => {});
        throw error;
      }
    }),

  async setAuthToken(authToken) {
    if (options) options = { ...options, authToken };
  },

  cancelNotifications: () => notificationCentre.clear(),

  async registerForRemoteNotifications() {
    if (!(await notificationCentre.getPushToken())) throw new Error('The system gave no push token');
  },
};
