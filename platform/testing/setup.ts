import { AppState, type AppStateStatus } from 'react-native';
import { refused } from '../storage/bestEffortStorage';
import * as mockFacilities from './facilities';
import { fakeDevice, listeners } from './fakeDevice';
import * as mockFiles from './fakeFiles';
import * as mockMedia from './fakeMedia';
import * as mockPush from './fakePush';
import * as mockRemoteConfig from './fakeRemoteConfig';
import * as mockScanner from './fakeScanner';
import * as mockServer from './fakeServer';
import * as mockSignOn from './fakeSignOn';
import * as mockSpeech from './fakeSpeech';
import * as mockWalkieTalkie from './fakeWalkieTalkie';

jest.mock('../alerts/alerts', () => mockFacilities);
jest.mock('../biometrics/biometrics', () => mockFacilities);
jest.mock('../clipboard/clipboard', () => mockFacilities);
jest.mock('../device/device', () => mockFacilities);
jest.mock('../hardwareBack/hardwareBack', () => mockFacilities);
jest.mock('../haptics/haptics', () => mockFacilities);
jest.mock('../incomingLinks/incomingLinks', () => mockFacilities);
jest.mock('../links/links', () => mockFacilities);
jest.mock('../location/location', () => mockFacilities);
jest.mock('../networkState/networkState', () => mockFacilities);
jest.mock('../outbox', () => mockFacilities);
jest.mock('../permissions/permissions', () => mockFacilities);
jest.mock('../secureStorage/secureStorage', () => mockFacilities);
jest.mock('../sound/sound', () => mockFacilities);
jest.mock('../splash/splash', () => mockFacilities);
jest.mock('../storage/storage', () => mockFacilities);
jest.mock('../storeWifi/storeWifi', () => mockFacilities);

jest.mock('../http/transport', () => mockServer);
jest.mock('../files/files', () => mockFiles);
jest.mock('../walkieTalkie/startOnThisDevice', () => mockWalkieTalkie);
jest.mock('../push', () => mockPush);
jest.mock('../remoteConfig', () => mockRemoteConfig);
jest.mock('../scanKeys/scanKeys', () => mockScanner);
jest.mock('../scannerView/Camera', () => mockScanner);
jest.mock('../signOn', () => mockSignOn);
jest.mock('../speech/voiceText', () => mockSpeech);

jest.mock('../capture/capture', () => mockMedia);
jest.mock('../drawing/DrawingCanvas', () => mockMedia);
jest.mock('../pdf/PdfViewer', () => mockMedia);
jest.mock('../video/Video', () => mockMedia);
jest.mock('../webPage/WebView', () => mockMedia);
// The same entry point exports the page without scripts, which loads the library.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

// On iOS a sheet waits for its modal to be dismissed, which the preset's modal never reports.
jest.mock('react-native/Libraries/Modal/Modal', () => ({
  __esModule: true,
  default: require('./FakeModal').FakeModal,
}));

// Android's picker asks for its native half as it loads.
jest.mock('@react-native-community/datetimepicker/src/specs/NativeModuleDatePicker', () => ({}));
jest.mock('@react-native-community/datetimepicker/src/specs/NativeModuleTimePicker', () => ({}));
jest.mock('@react-native-community/datetimepicker/src/specs/NativeModuleMaterialDatePicker', () => ({}));
jest.mock('@react-native-community/datetimepicker/src/specs/NativeModuleMaterialTimePicker', () => ({}));

// The testing library knows only iOS's switch.
jest.mock('react-native/Libraries/Components/Switch/AndroidSwitchNativeComponent', () => ({
  __esModule: true,
  default: ({ on, ...others }: { on: boolean }) =>
    require('react').createElement('RCTSwitch', { ...others, value: on }),
  Commands: { setNativeValue() {} },
}));

Object.assign(AppState, {
  currentState: 'active',
  addEventListener: (event: string, listener: (state: AppStateStatus) => void) => ({
    remove: event === 'change' ? mockFacilities.listen(listeners.appState, listener) : () => {},
  }),
});
listeners.appState.add(state => {
  AppState.currentState = state;
});

beforeEach(() => {
  fakeDevice.reset();
  refused.clear();
  mockFiles.fakeFiles.reset();
  mockWalkieTalkie.fakeWalkieTalkie.reset();
  mockPush.fakePush.reset();
  mockRemoteConfig.fakeRemoteConfig.reset();
  mockServer.fakeServer.reset();
  mockSignOn.fakeSignOn.reset();
  mockSpeech.fakeSpeech.reset();
  mockMedia.fakeMedia.reset();
  AppState.currentState = 'active';
});

// Workflows go on waiting when a test has ended. They must not keep its worker alive, nor run into the next file's tests.
const startTimer = globalThis.setTimeout;
const timers: ReturnType<typeof startTimer>[] = [];
globalThis.setTimeout = Object.assign((...args: Parameters<typeof startTimer>) => {
  const timer = startTimer(...args).unref();
  timers.push(timer);
  return timer;
}, startTimer);
afterAll(() => timers.forEach(clearTimeout));

// The testing library unmounts only after the event loop has turned once more. What a timer changes on the screen
// then is reported as an update outside `act`. Tests that render end in ".tsx".
if (expect.getState().testPath?.endsWith('.tsx')) {
  const { cleanupAsync, configure } = require('@testing-library/react-native/pure');
  afterEach(cleanupAsync);
  // Its second is too short on a busy machine, where what follows a press can take several.
  configure({ asyncUtilTimeout: 10_000 });
}

// The stack navigator asks for `InteractionManager`, which React Native answers with a notice of its retirement.
jest.mock('react-native/Libraries/Utilities/warnOnce', () => ({
  __esModule: true,
  default: (key: string, message: string) =>
    key === 'interaction-manager-deprecated' || console.warn(message),
}));
