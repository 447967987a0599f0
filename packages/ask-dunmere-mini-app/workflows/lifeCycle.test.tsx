/*
 * Starts the whole mini app on a fake server and a fake clock, to see when speech credentials are
 * asked for and what reaches the speech engine.
 */
import { fakeServer, fakeSpeech } from '@velmora/platform/testing';
import { startMiniApp } from '@velmora/ui-components/testing';
import { Platform } from 'react-native';
import { init } from '../init';

const CREDENTIALS = '/stt-credentials';

afterEach(() => jest.useRealTimers());

test('only Android fetches speech credentials, and tries three times, ten seconds apart', async () => {
  const isAndroid = Platform.OS === 'android';
  jest.useFakeTimers();
  fakeServer.fail(CREDENTIALS);
  await startMiniApp();
  init();

  // The tries fall at about 0, 10 and 20 seconds, so 19 seconds hold two of them. The next 2
  // seconds bring the third, which finds the answer set in between.
  await jest.advanceTimersByTimeAsync(19_000);
  expect(fakeServer.requests(CREDENTIALS)).toHaveLength(isAndroid ? 2 : 0);
  fakeServer.answer(CREDENTIALS, { key: 'k' });
  await jest.advanceTimersByTimeAsync(2000);

  expect(fakeSpeech.credentials).toBe(isAndroid ? '{"key":"k"}' : undefined);
});
