/*
 * Checks, through a fake push platform, which listeners hear a message when the first one claims
 * it, declines it, answers with a promise or throws.
 */
import { fakePush } from '@velmora/platform/testing';
import { PelkoListenerRegistry } from './PelkoListenerRegistry';

const KIND = 'onForegroundNotification';

const fails = () => {
  throw new Error('broken');
};

test.each([
  ['claims it', () => true, ['first']],
  ['declines', () => false, ['first', 'second', 'default']],
  ['is asynchronous', async () => true, ['first', 'second', 'default']],
  ['fails', fails, ['first', 'second', 'default']],
])('when the first listener %s, a message is heard by the right ones', (_, first, expected) => {
  const heard: string[] = [];
  const registry = new PelkoListenerRegistry();
  registry.setDefaultListener(KIND, () => heard.push('default'));
  // `push` returns the new length, 1 here, so `first()` runs as well; the second listener returns
  // 2, which is not `true` and claims nothing.
  registry.addListener(KIND, () => heard.push('first') && first());
  registry.addListener(KIND, () => heard.push('removed')).remove();
  registry.addListener(KIND, () => heard.push('second'));

  fakePush.deliver(KIND, { title: 'Hello' });

  expect(heard).toEqual(expected);
});
