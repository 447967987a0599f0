import { MICROPHONE_ERROR } from '../types';
import type { AudioDevice } from './audio';

/** One talk or one recording. */
export interface Use {
  onFrame(samples: Float32Array): void;
  onOpen?(): void;
  /** Only after `onOpen`. */
  onClose?(): void;
}

const microphoneError = (cause: unknown) =>
  Object.assign(new Error(cause instanceof Error ? cause.message : String(cause)), {
    name: MICROPHONE_ERROR,
  });

/** The microphone has one use at a time, and none lasts longer than `longestMs`. */
export function createMicrophone(device: AudioDevice, longestMs: number, onChange: (open: boolean) => void) {
  let current: { readonly use: Use; finish?(): void } | undefined;
  // Opening can take as long as the person needs to allow it. The next use waits until the last has let go.
  let free: Promise<unknown> = Promise.resolve();

  /** Without a use, whichever there is. It may come before the microphone has opened. */
  function close(use = current?.use) {
    if (!current || current.use !== use) return;
    const { finish } = current;
    current = undefined;
    finish?.();
  }

  function open(use: Use) {
    close();
    const turn: NonNullable<typeof current> = { use };
    current = turn;

    const opening = free.then(async () => {
      if (current !== turn) return;
      const release = await device.listen(samples => current === turn && turn.finish && use.onFrame(samples));
      if (current !== turn) return release();
      const limit = setTimeout(() => close(use), longestMs);
      turn.finish = () => {
        clearTimeout(limit);
        free = release().catch(() => {});
        use.onClose?.();
        onChange(false);
      };
      use.onOpen?.();
      onChange(true);
    });
    free = opening.catch(() => {});

    return opening.catch(cause => {
      // Nobody waits for a use that was given up, perhaps with the whole device.
      if (current !== turn) return;
      close(use);
      throw microphoneError(cause);
    });
  }

  return { open, close };
}

export type Microphone = ReturnType<typeof createMicrophone>;
