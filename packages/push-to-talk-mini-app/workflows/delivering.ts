import { call } from '@velmora/global-store/effects';
import { deliver, type Sending } from '@velmora/global-store/outbox';
import { isOnShow, navContainerProps } from '@velmora/shared-navigation';

interface Change<Answer> extends Omit<Sending<Answer>, 'send'> {
  readonly send: () => Promise<Answer>;
  /** Of an answer that is no failure by itself. */
  readonly hasArrived?: (answer: Answer) => boolean;
}

/** Whoever presses a button and goes on is still there when it fails at once, but gone before a toast slides in. */
const GOING_ON_MS = 1500;

/**
 * Sends something through the outbox, and gives or throws what `send` does. It goes on, and a failure is told, also
 * when the workflow is cancelled because the walkie-talkie stops.
 */
export function* delivered<Answer>({ send, hasArrived = () => true, ...change }: Change<Answer>) {
  let answer: Promise<Answer> | undefined;
  yield* call(deliver<void>, {
    ...change,
    async send() {
      const hasGoneOn = new Promise(resolve => setTimeout(resolve, GOING_ON_MS));
      answer = send();
      if (await answer.then(hasArrived, () => false)) return;
      await hasGoneOn;
      throw new Error('It did not arrive');
    },
  });
  return yield* call(() => answer);
}

/** Gives a function that tells whether people see again, or still, the very screen that they see now. */
export function rememberScreen() {
  const getRoute = () => navContainerProps.ref.current?.getCurrentRoute();
  const route = getRoute();
  return () => !!route && isOnShow(route.name) && getRoute()?.key === route.key;
}
