/*
 * Checks the buttons from the outside, through role, text and style. It covers when a press
 * counts, what loading shows, and how the pressed colour comes and goes. Time is faked, so the
 * tests step through the fade themselves.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { CloseIcon, ColorScale, IconButton, LinkButton, PrimaryButton, SecondaryButton } from '..';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const button = () => screen.getByRole('button');
/**
 * The 200 ms have to outlast the press animation, or the colours would be read halfway. `act` lets
 * React take in the updates that the timers cause.
 */
const settle = () => act(() => jest.advanceTimersByTime(200));

// The second number is how many calls are expected. The last row shows that `disabled` still wins
// when presses while loading are allowed.
test.each([
  [{}, 1],
  [{ disabled: true }, 0],
  [{ loading: true }, 0],
  [{ loading: true, allowPressWhileLoading: true }, 1],
  [{ loading: true, allowPressWhileLoading: true, disabled: true }, 0],
])('with %j a press is heard %i times', (state, times) => {
  const onPress = jest.fn();
  render(
    <PrimaryButton {...state} onPress={onPress}>
      Save
    </PrimaryButton>,
  );
  fireEvent.press(button());
  expect(onPress).toHaveBeenCalledTimes(times);
});

test('a double press sends once, and the label holds its place behind the spinner', () => {
  const send = jest.fn();
  function Form() {
    const [sending, setSending] = useState(false);
    const submit = () => {
      setSending(true);
      send();
    };
    return (
      <PrimaryButton loading={sending} onPress={submit}>
        Send
      </PrimaryButton>
    );
  }
  render(<Form />);

  // The first press has re-rendered the form with `loading` set before the second one arrives, so
  // the second is dropped by the button, not by the form.
  fireEvent.press(button());
  fireEvent.press(button());

  expect(send).toHaveBeenCalledTimes(1);
  expect(button()).toBeBusy();
  expect(screen.getByText('Send')).toHaveStyle({ opacity: 0 });
});

test('a held button takes its pressed colour and lets go of it again', () => {
  render(
    <LinkButton white small>
      Details
    </LinkButton>,
  );

  fireEvent(button(), 'pressIn');
  settle();
  // An interpolated colour comes out in rgba form; after the release the test expects the theme's
  // own value again.
  expect(screen.getByText('Details')).toHaveStyle({ color: 'rgba(158, 159, 163, 1)' });

  fireEvent(button(), 'pressOut');
  settle();
  expect(screen.getByText('Details')).toHaveStyle({ color: ColorScale.white });
});

test.each([
  ['under the finger', false],
  ['just after the finger left', true],
])('a button that was disabled %s does not come back pressed', (_, released) => {
  const save = (disabled: boolean) => <SecondaryButton disabled={disabled}>Save</SecondaryButton>;
  render(save(false));
  fireEvent(button(), 'pressIn');
  // In the released case no time passes before the button is disabled, so the fade back is still
  // under way at that moment.
  if (released) fireEvent(button(), 'pressOut');

  screen.rerender(save(true));
  settle();
  expect(screen.getByText('Save')).toHaveStyle({ color: ColorScale.gray[50] });

  screen.rerender(save(false));
  settle();
  expect(screen.getByText('Save')).toHaveStyle({ color: ColorScale.black });
});

test('an icon button renders no label', () => {
  render(<IconButton icon={<CloseIcon />}>Close</IconButton>);
  expect(screen.queryByText('Close')).toBeNull();
});
