/*
 * Drives useTextToSpeech through the platform's fake speech engine and looks at the state that its
 * events leave behind. The last test calls the speech-to-text reducer directly, for the path that
 * both reducers share.
 */
import { act, renderHook } from '@testing-library/react-native';
import { KvVoiceText } from '@velmora/platform/speech';
import { fakeSpeech } from '@velmora/platform/testing';
import { initialSttState, sttReducer } from './useSpeechToText';
import { useTextToSpeech } from './useTextToSpeech';

test('a text is read aloud, paused, resumed and broken off', async () => {
  const { result } = renderHook(useTextToSpeech);
  // Reads result.current only after act has settled, since every render puts a new object there.
  const after = async (action: () => Promise<void>) => {
    await act(action);
    return [result.current.speaking, result.current.paused];
  };

  expect(await after(() => result.current.start('In aisle 4.'))).toEqual([true, false]);
  expect(await after(result.current.pause)).toEqual([false, true]);
  expect(await after(result.current.resume)).toEqual([true, false]);
  expect(await after(result.current.cancel)).toEqual([false, false]);
  expect(fakeSpeech.spoken).toEqual(['In aisle 4.']);
});

test('voices that cannot be asked for again stay as they are', async () => {
  const { result } = renderHook(useTextToSpeech);
  await act(result.current.getVoices);
  const error = new Error('No engine');
  // Rejects one call only, and is set after the first getVoices has filled the list.
  jest.spyOn(KvVoiceText, 'getVoices').mockRejectedValueOnce(error);

  await act(result.current.getVoices);

  // The error is stored beside the list of the first call, not in its place.
  expect(result.current).toMatchObject({ voices: [{ name: 'Test' }], voicesError: error });
});

test('an action that is none of its own changes nothing, and is told to the developer', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});

  // toBe asks for the very same object, not an equal one: with an unchanged reference React has
  // nothing to render. The cast gets an action past the types that the reducer does not accept.
  expect(sttReducer(initialSttState, { type: 'stt/cancelled' } as never)).toBe(initialSttState);

  expect(warn).toHaveBeenCalledWith('unknown action', { type: 'stt/cancelled' });
  warn.mockRestore();
});
