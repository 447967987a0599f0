import { isHeldByOtherTab } from '@velmora/platform/signOn';
import { storedJson } from '@velmora/platform/storage';
import { takeTurns } from '@velmora/platform/turns';
import { getUser } from './state/selectors';
import type { GlobalState, SSOUser } from './state/types';
import { getStore, identityOf } from './store';
import { rememberUser } from './userSession';

/**
 * For what a package keeps on the device for one person: the next one finds it empty, even when nobody heard the
 * sign-out. `clear` deletes all of it. `getOwner` tells whose it is; for nobody, nothing is read or kept.
 */
export function personalStorage(
  name: string,
  clear: () => Promise<unknown>,
  getOwner: (state: GlobalState) => SSOUser | null | undefined = getUser,
) {
  const storedOwner = storedJson(`${name}Owner`, '');
  const inTurn = takeTurns();
  /** Since when it is empty for someone whom a full device could not note as its owner. */
  let isStillTheirs = () => false;
  /** Values that found no room on the device. */
  const unsaved = new Map<object, { readonly value: unknown; isTheirs(): boolean }>();
  const getIdentity = () => identityOf(getOwner(getStore().getState()));

  async function empty() {
    // Without an owner until all is gone: after a crash or a failure in between, the next claim empties it again.
    isStillTheirs = () => false;
    await storedOwner.remove();
    await clear();
  }

  /**
   * For whoever is the owner now: gives a function that runs jobs on the data, one at a time. Once they have gone it
   * runs none, and resolves to nothing.
   */
  function open() {
    const owner = getIdentity();
    return <Result>(job: () => Promise<Result>) =>
      inTurn(async () => {
        if (!owner || getIdentity() !== owner) return undefined;
        const isTheirs = rememberUser();
        const noted = await storedOwner.read();
        if (noted !== owner) {
          if (await isHeldByOtherTab()) return undefined;
          if (noted || !isStillTheirs()) await empty();
          isStillTheirs = isTheirs;
          await storedOwner.write(owner).catch(() => {});
        }
        return job();
      });
  }

  /**
   * One value among the data. Gives the way to it for whoever is the owner now; what the device has no room for is held
   * here until they leave.
   */
  function value<Value>(read: () => Promise<Value>, write: (value: Value) => Promise<unknown>) {
    return () => {
      const inOwnStorage = open();
      const isTheirs = rememberUser();
      return {
        /** Rejects while the device may hold a value that cannot be read. */
        async read() {
          const held = unsaved.get(read);
          if (isTheirs() && held?.isTheirs()) return held.value as Value;
          let isOwn = false;
          return inOwnStorage(() => {
            isOwn = true;
            return read();
          }).catch(error => {
            // A device that cannot even remove what another person left holds nothing of theirs.
            if (isOwn) throw error;
            return undefined;
          });
        },
        async write(value: Value) {
          const hasRoom = await inOwnStorage(() => write(value)).then(
            () => true,
            () => false,
          );
          if (!isTheirs()) return;
          if (hasRoom) unsaved.delete(read);
          else unsaved.set(read, { value, isTheirs });
        },
      };
    };
  }

  return {
    open,
    value,
    /** Drops at once what another person left, and resolves to true when the storage is the owner's. */
    claim: () => open()(async () => true),
    clear() {
      unsaved.clear();
      return inTurn(async () => void ((await isHeldByOtherTab()) || (await empty())));
    },
  };
}
