/*
 * Makes deliveries fail through the outbox and checks who tells of it: the notice, or the sender's
 * own `tellHere`. The first two tests use sends that are refused at once. The two tables hold the
 * refusal back, so that people can move about between sending and failing, and they run on fake
 * timers because the time spent on the screen after the failure counts.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { deliver } from '@velmora/global-store/outbox';
import { fakeDevice } from '@velmora/platform/testing';
import { goBack, navigateByName } from '@velmora/shared-navigation';
import { CoveredContext } from '@velmora/xnr-shared-components/CoveredContext';
import { ModalWindow } from '@velmora/xnr-shared-components/ModalWindow';
import { useState } from 'react';
import { Text } from 'react-native';
import { renderMiniApp } from '../testing/renderMiniApp';
import { UnsentNotice } from './UnsentNotice';

/**
 * A delivery without `tellHere`, so that the notice is left to tell of it.
 */
const fail = (name: string) =>
  act(() =>
    deliver({ about: name, name, send: () => Promise.reject(new Error('refused')), tell: 'not saved' }),
  );

test('what did not arrive stays until it has been read', async () => {
  await renderMiniApp(() => null);

  await fail('your punch');
  await fail('Oat Cereal');
  expect(screen.getByText('Your punch: not saved')).toBeVisible();

  // One press covers both failures that are listed.
  fireEvent.press(screen.getByText('Got it'));
  expect(screen.queryByTestId('unsentNotice')).toBeNull();

  await fail('Milk');
  // `queryByText` throws when several texts match, so this also proves that the earlier two are
  // gone.
  expect(screen.queryByText(/not saved/)).toHaveTextContent('Milk: not saved');
});

test('it waits for the end of the PIN prompt', async () => {
  // Replaced on each render of `Locked`, so that the test can end the prompt from outside.
  let enterPin = () => {};
  function Locked() {
    const [isLocked, setLocked] = useState(true);
    enterPin = () => setLocked(false);
    return (
      <CoveredContext value={isLocked}>
        <Text>{isLocked ? 'PIN' : 'home'}</Text>
        <UnsentNotice />
      </CoveredContext>
    );
  }
  await renderMiniApp(Locked);
  await fail('your punch');
  // One is the shell's own, which the test's PIN prompt does not cover.
  expect(screen.getAllByTestId('unsentNotice')).toHaveLength(1);

  act(() => enterPin());

  expect(screen.getAllByTestId('unsentNotice')).toHaveLength(2);
});

const Blank = () => null;
const goOn = () => act(() => navigateByName('next'));
const comeBack = () => act(() => goBack());
/**
 * Returns a step instead of waiting at once, so that the table can list it.
 */
const wait = (ms: number) => () => act(() => jest.advanceTimersByTimeAsync(ms));

// The columns are what happens before the failure, what happens after it, and whether the notice
// tells of it. Leaving 300 ms after the failure is too soon to have read it; after 3000 ms it
// counts as read.
test.each([
  ['stays, is told by the screen', [], [], false],
  ['has gone on, is told by the notice', [goOn], [], true],
  [
    'has locked the device, is told by the notice',
    [() => act(() => fakeDevice.moveTo('background'))],
    [],
    true,
  ],
  ['goes on at once, is told by the notice', [], [wait(300), goOn], true],
  ['has read it before they go on, is not told again', [], [wait(3000), goOn], false],
  ['is back on the screen, is told there', [goOn, comeBack], [], false],
])('of a failure that its screen shows, whoever %s', async (_, before, after, isNoticed) => {
  jest.useFakeTimers();
  let fail = () => {};
  // The promise runs its callback at once, so `fail` is in place before the delivery starts.
  const refused = new Promise<void>((_resolve, reject) => (fail = () => reject(new Error('refused'))));
  await renderMiniApp(Blank, { routes: { next: Blank } });
  const tellHere = jest.fn();
  act(() => void deliver({ about: 'milk', name: 'Milk', send: () => refused, tellHere, tell: 'not saved' }));

  for (const step of before) await step();
  await act(async () => fail());
  for (const step of after) await step();
  // Gives a notice that comes with a delay the time to appear.
  await wait(3000)();

  expect(screen.queryAllByText('Milk: not saved')).toHaveLength(isNoticed ? 1 : 0);
  // Exactly one step before the failure means that the sender is away, by going on or by locking
  // the device. No step, or going on and coming back, leaves them on the screen, which then tells
  // of it once.
  expect(tellHere).toHaveBeenCalledTimes(before.length === 1 ? 0 : 1);
  jest.useRealTimers();
});

// The numbers count the open windows: when sent, when it fails, and after `tellHere` has run. With
// 0, 1, 1 a window has opened since the sending and `tellHere` adds none, so the notice speaks up;
// with 0, 1, 2 the failure has a window of its own on top.
test.each([
  ['that it was sent from, is not told again', 1, 1, 1, undefined],
  ['that was opened since then, is told by the notice, too', 0, 1, 1, 'Milk: not saved'],
  ['of its own, over such a one, is not told again', 0, 1, 2, undefined],
])('a failure that shows below or in a window %s', async (_, sentFrom, openThen, openAfter, notice) => {
  jest.useFakeTimers();
  let open = (_count: number) => {};
  function Windows() {
    const [count, setCount] = useState(sentFrom);
    open = setCount;
    return Array.from({ length: count }, (_, index) => <ModalWindow key={index} />);
  }
  await renderMiniApp(Windows);
  let fail = () => {};
  const refused = new Promise<void>((_resolve, reject) => (fail = () => reject(new Error('refused'))));
  const tellHere = () => open(openAfter);
  act(() => void deliver({ about: 'milk', name: 'Milk', send: () => refused, tellHere, tell: 'not saved' }));

  act(() => open(openThen));
  await act(async () => fail());
  await wait(3000)();

  // With no notice the query gives null, and the chain ends in the `undefined` of the table.
  expect(screen.queryByText(/^Milk/)?.props.children).toBe(notice);
  jest.useRealTimers();
});
