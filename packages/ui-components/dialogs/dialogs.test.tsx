/*
 * Checks who decides that a popup goes: Dialog reports presses and stays, while Modal closes
 * itself.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dialog } from './Dialog';
import { Modal } from './Modal';

/**
 * The option lets the query find a backdrop that is hidden from accessibility.
 */
const pressBackdrop = (id: string) =>
  fireEvent.press(screen.getByTestId(id, { includeHiddenElements: true }));

test('a dialog only tells its caller, who gets no press event, and stays until it is hidden', () => {
  const heard = { primaryButtonPress: jest.fn(), onClose: jest.fn() };
  // The empty secondary text must draw no button, as getByRole fails when it finds more than one.
  render(<Dialog visible headerText="Sign out?" primaryButtonText="Yes" secondaryButtonText="" {...heard} />);
  fireEvent.press(screen.getByRole('button'));
  pressBackdrop('touchable-backdrop');

  // One call with an empty argument list: a leaked press event would give [[event]].
  expect(heard.primaryButtonPress.mock.calls).toEqual([[]]);
  expect(heard.onClose).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Sign out?')).toBeVisible();
});

test.each([
  ['its glyph', () => fireEvent.press(screen.getByLabelText('Close'))],
  ['its backdrop', () => pressBackdrop('modal-popup-backdrop')],
])('a modal closes by %s, and returns only when asked anew', (_way, close) => {
  const modal = (visible: boolean) => <Modal allowClosing backdropClose visible={visible} title="Notice" />;
  render(modal(true));
  close();
  // Still true, so the closed card must stay away; going through false and back to true is what
  // brings it up again.
  screen.rerender(modal(true));
  expect(screen.queryByText('Notice')).toBeNull();

  screen.rerender(modal(false));
  screen.rerender(modal(true));
  expect(screen.getByText('Notice')).toBeVisible();
});
