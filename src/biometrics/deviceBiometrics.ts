import { device } from '@velmora/platform/device';

export const BIOMETRICS_LOG_KEY = 'biometrics';

const TOUCH_ID_IPHONES = [
  'iPhone5',
  'iPhone6',
  'iPhone7',
  'iPhone8',
  'iPhone9',
  'iPhone10,1',
  'iPhone10,4',
  'iPhone10,2',
  'iPhone10,5',
  'iPhone12,8',
];

const idIncludesDevice = (name: string) => device.deviceId.includes(name);

const getiOSDeviceBioMetricId = () => (TOUCH_ID_IPHONES.some(idIncludesDevice) ? 'TouchID' : 'FaceID');

/** The kind to show where the sensor has not named its own. */
export const getDefaultDeviceBiometric = () => (device.os === 'ios' ? getiOSDeviceBioMetricId() : 'TouchID');

/** The app is not allowed to use the sensor, which the person can change in the system settings. */
const NOT_ALLOWED = '6';

const extractCodeFromError = (message?: string) => message?.match(/Code=-(\d)/)?.[1];

export const getShouldPromptOnCheckError = (error?: string) =>
  (device.os === 'ios' ? extractCodeFromError(error) : error) === NOT_ALLOWED;
