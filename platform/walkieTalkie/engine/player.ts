import type { Files } from '../../files/types';
import type { PttEvents } from '../types';
import { voiceFilePath } from '../voiceFolder';
import { millisecondsOf, type Output, SAMPLE_RATE } from './audio';
import { fromWav } from './wav';

const REPORT_EVERY_MS = 100;

/** Plays one recording at a time, and reports where it is. */
export function createPlayer(
  output: Output,
  files: Pick<Files, 'read'>,
  report: (event: PttEvents['audioPlayback']) => void,
) {
  let current: { readonly id: string; position(): number; cutOff?(): void } | undefined;

  function halt() {
    const halted = current;
    current = undefined;
    halted?.cutOff?.();
    return halted;
  }

  /** Without an id, whichever plays. */
  function pause(id?: string) {
    if (id && id.toLowerCase() !== current?.id.toLowerCase()) return;
    const halted = halt();
    if (halted) report({ id: halted.id, currentPosition: halted.position(), status: 'paused' });
  }

  async function play(id: string, start: number) {
    if (id === current?.id) halt();
    else pause();
    const turn: NonNullable<typeof current> = { id, position: () => start };
    current = turn;
    const samples = fromWav(await files.read(voiceFilePath(id)));
    if (current !== turn) return;

    const duration = Math.round(millisecondsOf(samples.length));
    const from = Math.max(0, start) || 0;
    const rest = samples.slice(Math.round((from / 1000) * SAMPLE_RATE));
    const cutSound = rest.length ? output.playAt(output.currentTime, rest) : undefined;
    const startedAt = Date.now();
    turn.position = () => Math.min(duration, from + Date.now() - startedAt);

    const reports = setInterval(() => {
      const currentPosition = turn.position();
      const isOver = currentPosition >= duration;
      if (isOver) {
        clearInterval(reports);
        current = undefined;
      }
      report({ id, currentPosition, status: isOver ? 'stopped' : 'playing' });
    }, REPORT_EVERY_MS);
    turn.cutOff = () => {
      clearInterval(reports);
      cutSound?.();
    };
  }

  return { play, pause };
}
