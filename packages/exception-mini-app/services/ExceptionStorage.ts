import { storedJson } from '@velmora/platform/storage';

/** A device whose storage fails only forgets: reads give null and writes false. */
export const ExceptionStorage = {
  get: <Value>(key: string) =>
    storedJson<Value | null>(key, null)
      .read()
      .catch(() => null),

  set: (key: string, value: unknown) =>
    storedJson<unknown>(key, null)
      .write(value)
      .then(
        () => true,
        () => false,
      ),
};
