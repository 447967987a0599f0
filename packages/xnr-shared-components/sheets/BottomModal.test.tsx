/*
 * Checks when a bottom sheet can be pressed and when it reports that it has hidden, with and
 * without something covering it. Time is faked, so a test can act in the middle of a slide or jump
 * past its end. The helper renders the sheet and returns its mocks with a function that changes
 * visibility and covering.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BottomModal, CoveredContext, PrimaryButton } from '..';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * One second is well past the default slide of 250 ms, so an animation under way has ended.
 */
const settle = () => act(() => jest.advanceTimersByTime(1000));

function openSheet(isVisible = true) {
  const onModalHide = jest.fn();
  const onConfirm = jest.fn();
  // Covering defaults to false, so a test names it only where it matters.
  const sheet = (visible: boolean, covered = false) => (
    <CoveredContext value={covered}>
      <BottomModal isVisible={visible} onModalHide={onModalHide}>
        <PrimaryButton onPress={onConfirm}>Confirm</PrimaryButton>
      </BottomModal>
    </CoveredContext>
  );
  render(sheet(isVisible));
  settle();
  return {
    onModalHide,
    onConfirm,
    show: (visible: boolean, covered?: boolean) => screen.rerender(sheet(visible, covered)),
  };
}

test('a leaving sheet takes no second press, and tells once when it is gone', () => {
  const { show, onConfirm, onModalHide } = openSheet();

  show(false);
  // No time has passed since the close, so the button is still rendered but must not respond.
  fireEvent.press(screen.getByText('Confirm'));
  expect(onConfirm).not.toHaveBeenCalled();
  expect(onModalHide).not.toHaveBeenCalled();

  settle();
  expect(screen.queryByText('Confirm')).toBeNull();
  expect(onModalHide).toHaveBeenCalledTimes(1);
});

test('a sheet that never showed, or came back before it was gone, has not hidden', () => {
  const { show, onModalHide } = openSheet(false);
  show(true);
  settle();
  show(false);
  // Comes back before the timers advance, so the closing slide never finishes and no notice is
  // due.
  show(true);
  settle();

  expect(screen.getByText('Confirm')).toBeOnTheScreen();
  expect(onModalHide).not.toHaveBeenCalled();
});

test('behind the PIN prompt a sheet is out of reach, and only counts as hidden when its owner closes it', () => {
  const { show, onModalHide } = openSheet();

  show(true, true);
  // The content is gone here, yet the owner still wants the sheet open, so this does not count as
  // hidden.
  settle();
  expect(screen.queryByText('Confirm')).toBeNull();
  expect(onModalHide).not.toHaveBeenCalled();

  show(false, true);
  settle();
  show(false, false);
  expect(onModalHide).toHaveBeenCalledTimes(1);
});

test('a sheet that the PIN prompt covers on its way out does not come back to block the screen', () => {
  const { show, onModalHide } = openSheet();

  show(false);
  // Covers the sheet at the very start of its closing slide; the close must still complete, and
  // report once.
  show(false, true);
  settle();
  show(false, false);
  settle();

  expect(screen.queryByText('Confirm')).toBeNull();
  expect(onModalHide).toHaveBeenCalledTimes(1);
});
