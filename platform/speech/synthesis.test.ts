/*
 * Runs `synthesis` against a mocked voice and compares what was spoken and which events came of
 * it. The tests play the system's part by calling the reports of the latest `speak`. Both lists
 * are emptied when read, so each test starts afresh.
 */
import { kvVoiceTextEventEmitter } from './events';
import { synthesis } from './synthesis';
import { KVVoiceTextEvents } from './types';

interface Reports {
  readonly onStart: () => void;
  readonly onBoundary: (word: { readonly charIndex: number }) => void;
  readonly onDone: () => void;
  readonly onStopped: () => void;
}

/** The system's voice as Android's: it can stop, not pause, and reports that it did only later. */
const mockVoice = { said: [] as string[], reports: undefined as Reports | undefined };
jest.mock('expo-speech', () => ({
  speak(text: string, reports: Reports) {
    mockVoice.said.push(text);
    mockVoice.reports = reports;
    reports.onStart();
  },
  async stop() {
    const stopped = mockVoice.reports;
    mockVoice.reports = undefined;
    // Arrives after the caller has gone on, so a report of the old text can meet a new one already
    // being said.
    setTimeout(() => stopped?.onStopped());
  },
}));

const events: string[] = [];
for (const event of Object.values(KVVoiceTextEvents.textToSpeech))
  kvVoiceTextEventEmitter.addListener(event, () => events.push(event));

const later = () => new Promise(resolve => setTimeout(resolve, 5));
const heard = () => ({ said: mockVoice.said.splice(0), events: events.splice(0) });

test('a pause keeps its place, and nothing is told twice', async () => {
  // Nothing is being said yet, so this must tell no event.
  await synthesis.pauseSpeaking();
  await synthesis.speakText('Milk is in aisle 4.');
  // Character 5 is the start of "is", so the pause keeps "is in aisle 4."
  mockVoice.reports?.onBoundary({ charIndex: 5 });

  await synthesis.pauseSpeaking();
  await later();
  await synthesis.resumeSpeaking();
  // Counted within the resumed text, not the first one: character 3 of "is in aisle 4." begins
  // "in".
  mockVoice.reports?.onBoundary({ charIndex: 3 });
  await synthesis.pauseSpeaking();
  await synthesis.resumeSpeaking();
  await later();
  mockVoice.reports?.onDone();
  // The text has finished and nothing is left over, so this says nothing.
  await synthesis.resumeSpeaking();

  expect(heard()).toEqual({
    said: ['Milk is in aisle 4.', 'is in aisle 4.', 'in aisle 4.'],
    events: [
      'synthesisStarted',
      'synthesisPaused',
      'synthesisResumed',
      'synthesisPaused',
      'synthesisResumed',
      'synthesisFinished',
    ],
  });
});

test('a later text takes the place of the former, and a cancelled one does not come back', async () => {
  await synthesis.speakText('First');
  // Stops "First", whose late report must not show up as a cancellation.
  await synthesis.speakText('Second');
  await later();
  await synthesis.pauseSpeaking();
  // The pause has already ended the speech; the cancel is still told, because "Second" was waiting
  // to be resumed.
  await synthesis.cancelSpeaking();
  await synthesis.resumeSpeaking();
  await later();

  expect(heard()).toEqual({
    said: ['First', 'Second'],
    events: ['synthesisStarted', 'synthesisStarted', 'synthesisPaused', 'synthesisCancelled'],
  });
});
