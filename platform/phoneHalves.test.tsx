// Every other unit test plays the device. These load what runs on a phone, against its libraries' own mocks.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import * as Audio from 'expo-audio';
import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import type { ComponentType } from 'react';
import {
  AppRegistry,
  DeviceEventEmitter,
  Keyboard,
  Platform,
  StyleSheet,
  Text,
  TextInput,
  Vibration,
} from 'react-native';
import { AudioManager } from 'react-native-audio-api';

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock('react-native-audio-api', () => require('react-native-audio-api/lib/commonjs/mock'));

// These have no mock of their own, and ask for their native half as they load.
jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn() }));
jest.mock('expo-intent-launcher', () => ({}));
jest.mock('react-native/Libraries/Settings/Settings', () => ({ default: { get: () => 'installation' } }));
jest.mock('expo-location', () => ({ getForegroundPermissionsAsync: jest.fn() }));
jest.mock('expo-task-manager', () => ({ defineTask: jest.fn() }));
jest.mock('expo-video', () => ({}));
jest.mock('react-native-webview', () => ({}));
// Calls without an implementation return undefined until a test gives them an answer;
// `registerTaskAsync` gives a promise from the start.
jest.mock('expo-notifications', () => ({
  getLastNotificationResponse: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  addNotificationReceivedListener: jest.fn(),
  registerTaskAsync: jest.fn(async () => null),
}));

/**
 * Paths come relative to this folder, subfolders included, which is the form that `load` joins to
 * it again.
 */
const files = readdirSync(__dirname, { recursive: true, encoding: 'utf8' });
/**
 * `sound/sound.web.ts` and `sound/sound.ts` both become `sound/sound`, which is what makes them
 * twins.
 */
const stemOf = (file: string) => file.replace(/(\.web)?\.tsx?$/, '');
/**
 * A web file without a twin has no phone half to load, so it is left out of the first test.
 */
const hasTwin = (file: string) => files.some(other => other !== file && stemOf(other) === stemOf(file));
const browserHalves = files.filter(file => /\.web\.tsx?$/.test(file) && hasTwin(file));

/**
 * The type argument is the caller's word: nothing checks it against the path, so the two must be
 * kept in step.
 */
const load = <Module extends object>(file: string) => jest.requireActual<Module>(join(__dirname, file));

test.each(browserHalves)('the twin of %s loads, and has its exports', file => {
  // Read as text and not loaded, because a browser half may touch browser objects as it loads, as
  // the network one does with `navigator`.
  const source = readFileSync(join(__dirname, file), 'utf8');
  const names = Array.from(
    source.matchAll(/^export (?:async )?(?:const|function|class) (\w+)/gm),
    ([, name]) => name,
  );

  // The check runs one way: the phone half may export more, but a name missing from it fails.
  // Types, default exports and re-export lists do not match the pattern and are not compared.
  expect(Object.keys(load<object>(stemOf(file)))).toEqual(expect.arrayContaining(names));
});

// Each answer says granted and may ask again. On iOS a granted answer loses the right to ask, so
// `reduced` ends as "blocked"; on Android `coarse` takes away only the grant, which leaves
// "denied".
test.each([
  [{ ios: { accuracy: 'full' } }, 'granted'],
  [{ ios: { accuracy: 'reduced' } }, 'blocked'],
  [{ android: { accuracy: 'fine' } }, 'granted'],
  [{ android: { accuracy: 'coarse' } }, 'denied'],
])('a location granted as %j counts as %s', async (details, status) => {
  const answer = { granted: true, canAskAgain: true, ...details };
  jest.mocked(Location.getForegroundPermissionsAsync).mockResolvedValue(answer as never);
  const { permissions } = load<typeof import('./permissions/permissions')>('permissions/permissions');

  expect(await permissions.checkLocation()).toBe(status);
});

test('a record that Android can no longer read counts as absent, and makes way', async () => {
  const { storage } = load<typeof import('./storage/storage')>('storage/storage');
  // An ordinary short record: only the rejected reads below make it unreadable.
  await storage.setItem('cache', 'too long');
  const read = jest.mocked(AsyncStorage.getItem);
  read.mockRejectedValueOnce(
    new Error("Could not allocate CursorWindow '/data' of size 2097152 due to error -12"),
  );
  // A failure to allocate says nothing against the record, though both messages name CursorWindow:
  // the error must reach the caller and the key must stay.
  await expect(storage.getItem('cache')).rejects.toThrow('allocate');
  expect(await storage.getAllKeys()).toEqual(['cache']);

  // This time the row itself is too big, so the read gives null and the key goes with it.
  read.mockRejectedValueOnce(new Error('Row too big to fit into CursorWindow requiredPos=0, totalPos=1'));
  expect(await storage.getItem('cache')).toBeNull();
  expect(await storage.getAllKeys()).toEqual([]);
});

test('a silent message arrives once through the background task, and a shown one not at all', async () => {
  const { notificationCentre } = load<typeof import('./push/notificationCentre')>('push/notificationCentre');
  const onArrived = jest.fn();
  notificationCentre.watch(onArrived, jest.fn());
  // The handlers are taken from what the module registered. The empty lists keep a missing
  // registration from throwing here; the expectations below then fail instead.
  const [name, task] = jest.mocked(TaskManager.defineTask).mock.calls[0] ?? [];
  const [inForeground] = jest.mocked(Notifications.addNotificationReceivedListener).mock.calls[0] ?? [];
  const customData = { category: 'YMK-ClockStatus', clockStatus: '2' };

  // The same silent message comes by both ways, and may count once.
  inForeground?.({ request: { content: { data: customData } } } as never);
  // The task receives the fields as JSON text in `dataString`, while the listener above gets an
  // object.
  await task?.({ data: { notification: null, data: { dataString: JSON.stringify(customData) } } } as never);
  await task?.({ data: { notification: { title: 'Hello' }, data: {} } } as never);

  expect(Notifications.registerTaskAsync).toHaveBeenCalledWith(name);
  // Comparing the whole list of calls catches a second arrival as well as a wrong one.
  expect(onArrived.mock.calls).toEqual([[{ customData }]]);
});

/** Plays which text field has the focus. */
function playFocus() {
  const state = jest.requireActual('react-native/Libraries/Components/TextInput/TextInputState').default;
  // With `Boolean` as the test, the bare `{}` below passes for a focused field. Callers return
  // null from the spy to play that no native field has the focus.
  jest.spyOn(state, 'isTextInput').mockImplementation(Boolean);
  return jest.spyOn(state, 'currentlyFocusedInput').mockReturnValue({});
}

test('the hidden field leaves the focus to a field in a web page, which shows only by its keyboard', () => {
  // Switched on before the field is rendered, so that the timers it starts obey the test.
  jest.useFakeTimers();
  const { scanKeys, ScanKeysField } = load<typeof import('./scanKeys/scanKeys')>('scanKeys/scanKeys');
  const focused = playFocus();
  const stop = scanKeys.listen(() => {});
  render(<ScanKeysField />);
  // Watched from here on, so a focus taken during rendering does not count.
  const focus = jest.spyOn(screen.UNSAFE_getByType(TextInput).instance, 'focus');

  // To native code a field in a web page looks like no focus at all. After 400 ms of that the
  // keyboard opens, and for 4 seconds more the hidden field must hold back.
  focused.mockReturnValue(null);
  jest.advanceTimersByTime(400);
  const keyboard = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  jest.advanceTimersByTime(4000);
  expect(focus).not.toHaveBeenCalled();

  // With neither a focused field nor a keyboard, 800 ms must be enough for the hidden field to
  // take the focus.
  keyboard.mockReturnValue(false);
  jest.advanceTimersByTime(800);
  expect(focus).toHaveBeenCalled();
  // Runs inside `act` so that state changes caused by stopping are settled in the rendered field.
  act(stop);
  jest.useRealTimers();
});

test("a window over the app gets the scanner's keys, unless one types in it", () => {
  jest.useFakeTimers();
  const { scanKeys, ScanKeysField } = load<typeof import('./scanKeys/scanKeys')>('scanKeys/scanKeys');
  const focused = playFocus();
  const stop = scanKeys.listen(() => {});
  render(
    <>
      <ScanKeysField />
      <ScanKeysField />
    </>,
  );
  // The fields come in the order of rendering: the app's first, then that of the window over it.
  // Each gets its own mock, so the two can be told apart.
  const [ofApp, ofWindow] = screen.UNSAFE_getAllByType(TextInput).map(({ instance }) => {
    instance.focus = jest.fn();
    return instance.focus;
  });
  // The spy still reports a focused field, so someone is typing and the window's field must wait.
  jest.advanceTimersByTime(4000);
  expect(ofWindow).not.toHaveBeenCalled();

  // Once the focus is free, the field rendered last takes it, and the app's must not compete.
  focused.mockReturnValue(null);
  jest.advanceTimersByTime(800);
  expect(ofWindow).toHaveBeenCalled();
  expect(ofApp).not.toHaveBeenCalled();
  act(stop);
  jest.useRealTimers();
});

test('an opened push keeps the fields that iOS leaves out of its data', () => {
  const { notificationCentre } = load<typeof import('./push/notificationCentre')>('push/notificationCentre');
  const payload = { category: 'schedMod' };
  // The shape of an iOS push: `data` is null, and the sender's fields are found in the trigger's
  // payload.
  const request = { content: { title: 'Hello', data: null }, trigger: { type: 'push', payload } };
  // Set before `watch`, because the push that opened the app is asked for there and must have been
  // reported when `watch` returns.
  jest.mocked(Notifications.getLastNotificationResponse).mockReturnValue({
    notification: { request },
  } as never);
  const onOpened = jest.fn();

  notificationCentre.watch(jest.fn(), onOpened);

  expect(onOpened).toHaveBeenCalledWith({ title: 'Hello', customData: payload });
});

test('a talk asks for the microphone only while it is not allowed, because asking sends the app away', async () => {
  const requestRecordingPermissions = jest.fn(async () => 'Granted');
  // The first check answers "Undetermined" and later ones "Granted", so of two talks only the
  // first has reason to ask.
  const checkRecordingPermissions = jest.fn(async () => 'Granted').mockResolvedValueOnce('Undetermined');
  Object.assign(AudioManager, {
    setAudioSessionOptions() {},
    checkRecordingPermissions,
    requestRecordingPermissions,
  });
  const { createAudioDevice } = load<typeof import('./walkieTalkie/audioDevice')>('walkieTalkie/audioDevice');
  const device = createAudioDevice();

  // `listen` resolves to the function that ends it, so each round starts and stops one whole talk
  // before the next begins.
  for (const _ of [1, 2]) await (await device.listen(() => {}))();

  expect(requestRecordingPermissions).toHaveBeenCalledTimes(1);
});

test('codes that follow each other before the hidden field could be cleared stay apart', () => {
  jest.useFakeTimers();
  const { scanKeys, ScanKeysField } = load<typeof import('./scanKeys/scanKeys')>('scanKeys/scanKeys');
  const onCode = jest.fn();
  const stop = scanKeys.listen(onCode);
  const field = render(<ScanKeysField />).UNSAFE_getByType(TextInput);
  function scan(code: string, held = '') {
    // Each key reports the field's whole text so far, and the end of the code submits it. `held`
    // is what an earlier code left behind: the second scan below runs from "A12-3A" to
    // "A12-3A12-3".
    for (let count = 1; count <= code.length; count++)
      fireEvent.changeText(field, held + code.slice(0, count));
    fireEvent(field, 'submitEditing', { nativeEvent: { text: held + code } });
  }

  scan('A12-3');
  // No time passes before this one, so the field still holds the first code; the repeated code
  // must be reported a second time.
  scan('A12-3', 'A12-3');
  jest.advanceTimersByTime(100);
  // After 100 ms the field starts empty. This code begins with the previous one, so cutting that
  // off as a leftover would leave just "4".
  scan('A12-34');
  jest.advanceTimersByTime(100);
  // Its first key came before the field was cleared, and kept it from that.
  scan('036000291452', 'A12-34');

  expect(onCode.mock.calls.flat()).toEqual(['A12-3', 'A12-3', 'A12-34', '036000291452']);
  act(stop);
  jest.useRealTimers();
});

test('the keyboard makes the app smaller on Android, and covers it on iOS', async () => {
  const register = jest.spyOn(AppRegistry, 'registerComponent');
  const { registerRoot } = load<typeof import('./appRoot/appRoot')>('appRoot/appRoot');
  registerRoot('App', () => <Text>Hello</Text>);
  // The second argument of `registerComponent` is a function that returns the root component, so
  // it is called to get something to render.
  const App = register.mock.calls[0]?.[1]() as ComponentType;
  render(<App />);

  // On Android the app's lower edge has to be known first: 0 + 800.
  if (Platform.OS === 'android')
    fireEvent(screen.root, 'layout', { persist() {}, nativeEvent: { layout: { y: 0, height: 800 } } });
  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500 } }));

  // The keyboard's upper edge at 500 covers 800 - 500 = 300 of the app on Android; on iOS no
  // padding may be added.
  expect(StyleSheet.flatten(screen.root.props.style)?.paddingBottom).toBe(
    Platform.OS === 'android' ? 300 : undefined,
  );
});

test('a sound that has been played frees its player', async () => {
  let report = (_status: object) => {};
  const player = {
    addListener(_event: string, listener: typeof report) {
      report = listener;
      return { remove() {} };
    },
    // Reports the end during `play` itself, so the listener must be attached before: otherwise the
    // empty `report` runs and the player is not released.
    play: () => report({ didJustFinish: true }),
    remove() {},
    release: jest.fn(),
  };
  jest.mocked(Audio.createAudioPlayer).mockReturnValue(player as never);

  expect(await load<typeof import('./sound/sound')>('sound/sound').sound.play(1)).toBe(true);
  expect(player.release).toHaveBeenCalled();
});

test('a pattern of two vibrations vibrates twice on either system', () => {
  const vibrate = jest.spyOn(Vibration, 'vibrate');
  load<typeof import('./sound/sound')>('sound/sound').sound.vibrate([0, 60, 100, 60]);

  // Android reads the list as wait 0, vibrate 60, wait 100, vibrate 60. iOS reads each entry as a
  // wait before a vibration of fixed length, so the second one starts after 60 + 100 = 160.
  expect(vibrate).toHaveBeenCalledWith(Platform.OS === 'ios' ? [0, 160] : [0, 60, 100, 60]);
});
