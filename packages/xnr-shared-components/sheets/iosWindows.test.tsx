/*
 * Checks the order in which windows come and go when they have to take turns. The modal is
 * replaced by one that draws its children while `visible` is set and reports nothing by itself.
 * Each test therefore plays the system: it renders windows, says when one has come or gone, moves
 * the fake clock, and compares the texts that are left.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement, ReactNode } from 'react';
import { type ModalProps, Text, View } from 'react-native';
import { ModalWindow } from './ModalWindow';
import { WindowsFirst } from './WindowsFirst';

/**
 * The latest properties of each window by its `testID`, so that the helpers call the handlers of
 * the last render. Jest lifts the mock above the imports and lets its factory use an outer
 * variable only if the name starts with "mock".
 */
const mockWindows: Record<string, ModalProps> = {};

// As on a phone, a window comes and goes only some time after it was told to.
jest.mock('react-native/Libraries/Modal/Modal', () => ({
  __esModule: true,
  default(props: ModalProps) {
    mockWindows[props.testID ?? ''] = props;
    return props.visible ? props.children : null;
  },
}));

const hasCome = (name: string) => act(() => mockWindows[name]?.onShow?.(undefined as never));
const hasGone = (name: string) => act(() => mockWindows[name]?.onDismiss?.());
/**
 * The texts on screen in the order of the tree, which is why a window's own text stands before
 * that of a window inside it.
 */
const shown = () => screen.queryAllByText(/./).map(({ props }) => props.children);

const aWindow = (name: string, visible = true, inner?: ReactNode) => (
  <ModalWindow key={name} testID={name} visible={visible}>
    <Text>{name}</Text>
    {inner}
  </ModalWindow>
);
const show = (...windows: ReactNode[]) => screen.rerender(<View>{windows}</View>);

// `show` only renders anew, so there must be a tree to start from.
beforeEach(() => {
  jest.useFakeTimers();
  render(<View />);
});
afterEach(() => {
  // The place that windows share by default outlives a test. A release that still waits for its
  // timer must run before the fake clock goes, or the next test could find the place taken.
  jest.runAllTimers();
  jest.useRealTimers();
});

test('a window shows once the one before it has gone, however long that was up', () => {
  show(aWindow('sheet'), aWindow('message'));
  hasCome('sheet');
  // The deadline for a move ends once the window is up, so no timer takes the place from it.
  act(() => jest.runAllTimers());
  expect(shown()).toEqual(['sheet']);

  show(aWindow('sheet', false), aWindow('message'));
  expect(shown()).toEqual([]);
  hasGone('sheet');
  expect(shown()).toEqual(['message']);
});

test('a window that is taken away together with its owner still needs its time to fade', () => {
  show(aWindow('news'));
  hasCome('news');

  show(aWindow('reminder'));
  expect(shown()).toEqual([]);
  // Nobody reports that "news" has gone; the timer that its removal started frees the place. React
  // renders when `act` ends, so the deadline of "reminder" does not start until these timers have
  // run.
  act(() => jest.runAllTimers());
  expect(shown()).toEqual(['reminder']);
});

test('a window on its way is told to turn back only when it has arrived', () => {
  show(aWindow('sheet'));
  show(aWindow('sheet', false));
  // It is still coming, and in that phase a change of `visible` is not passed on.
  expect(shown()).toEqual(['sheet']);
  hasCome('sheet');
  expect(shown()).toEqual([]);

  show(aWindow('sheet'));
  expect(shown()).toEqual([]);
  hasGone('sheet');
  expect(shown()).toEqual(['sheet']);
});

test('a window inside another comes after it and goes before it', () => {
  show(aWindow('sheet', true, aWindow('picker')));
  expect(shown()).toEqual(['sheet']);
  hasCome('sheet');
  hasCome('picker');
  expect(shown()).toEqual(['sheet', 'picker']);

  // The picker is still asked for. It leaves because the place over the sheet closes, and the
  // sheet waits until that place is free.
  show(aWindow('sheet', false, aWindow('picker')));
  expect(shown()).toEqual(['sheet']);
  hasGone('picker');
  expect(shown()).toEqual([]);
});

test('what takes the place of a screen waits for its windows, which leave one after the other', () => {
  const showInPlace = (content: ReactElement) => show(<WindowsFirst key="place">{content}</WindowsFirst>);
  showInPlace(aWindow('sheet', true, aWindow('picker')));
  hasCome('sheet');
  hasCome('picker');

  // Another type and key, so `WindowsFirst` keeps drawing the old content, with its place closed,
  // until the sheet has freed it.
  showInPlace(<Text key="notice">notice</Text>);
  expect(shown()).toEqual(['sheet']);
  hasGone('picker');
  expect(shown()).toEqual([]);
  hasGone('sheet');
  expect(shown()).toEqual(['notice']);
});

test('what takes the place of a screen does not wait for the windows of others', () => {
  const showInPlace = (content: ReactElement) =>
    show(<WindowsFirst key="place">{content}</WindowsFirst>, aWindow('question'));
  // The question holds the same outer place, but it was not taken through this `WindowsFirst`, so
  // the notice need not wait.
  showInPlace(<Text key="tool">tool</Text>);
  hasCome('question');

  showInPlace(<Text key="notice">notice</Text>);
  expect(shown()).toEqual(['notice', 'question']);
});

test('a window that the system refuses holds up no other, and is asked for again', () => {
  show(aWindow('refused'), aWindow('message'));
  // No `onShow` within 1000 ms counts as a refusal and passes the place on.
  act(() => jest.advanceTimersByTime(1000));
  expect(shown()).toEqual(['message']);
  hasCome('message');
  act(() => jest.advanceTimersByTime(5000));
  expect(shown()).toEqual(['message']);

  // The refused window has been waiting for the place since its pause of 100 ms ended. This time
  // it comes without taking the place, which it does only once it is up.
  show(aWindow('refused'), aWindow('message', false));
  hasGone('message');
  expect(shown()).toEqual(['refused']);
  act(() => jest.advanceTimersByTime(1000));
  expect(shown()).toEqual([]);
  act(() => jest.advanceTimersByTime(100));
  expect(shown()).toEqual(['refused']);
  hasCome('refused');
  act(() => jest.advanceTimersByTime(5000));
  expect(shown()).toEqual(['refused']);
});

test('a window that is taken away while it waits leaves the place to the next', () => {
  show(aWindow('sheet'), aWindow('message'), aWindow('news'));
  hasCome('sheet');
  // The message stops listening when it is unmounted, so the freed place goes to the news.
  show(aWindow('sheet', false), aWindow('news'));
  hasGone('sheet');
  expect(shown()).toEqual(['news']);
});

test('a double tap on a window that is still on its way in confirms and closes once', () => {
  const onConfirm = jest.fn();
  const onClose = jest.fn();
  const dialog = (visible: boolean) => (
    <ModalWindow key="dialog" testID="dialog" visible={visible} onRequestClose={onClose}>
      <Text onPress={onConfirm}>Confirm</Text>
    </ModalWindow>
  );
  show(dialog(true));
  fireEvent.press(screen.getByText('Confirm'));
  act(() => mockWindows.dialog?.onRequestClose?.(undefined as never));

  // The dialog has not arrived, so it is still drawn and its text can be found. But it is no
  // longer open: its content takes no presses, and "back" is not passed on.
  show(dialog(false));
  fireEvent.press(screen.getByText('Confirm'));
  act(() => mockWindows.dialog?.onRequestClose?.(undefined as never));
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(onClose).toHaveBeenCalledTimes(1);
});
