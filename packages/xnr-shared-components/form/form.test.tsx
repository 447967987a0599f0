/*
 * Tests the form controls the way a user meets them, through labels, roles and presses. The
 * largest part plays a scanner that types codes into a field, on a clock that the tests move by
 * hand. There `renderField` mounts a field with an owner that holds its text, `type` sends the
 * keys, and `outcome` gathers what came of them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { scanKeys } from '@velmora/platform/scanKeys';

import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { CheckboxItem, Dropdown, RadioItemGroup, TextField, type TextFieldProps, ToggleItem } from '.';

// The pace of the keys is what sets a scan apart from typing here, so time may pass only when a
// test says so.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a field shows its helper until there is an error to show instead', () => {
  const onTextChange = jest.fn();
  // The error message is there from the start, so the first half shows that it stays hidden until
  // `state` is `error`.
  const field = { label: 'Store', helperText: 'Five digits', errorMessage: 'No such store', onTextChange };
  render(<TextField {...field} />);
  fireEvent.changeText(screen.getByLabelText('Store'), '100');
  expect(onTextChange).toHaveBeenCalledWith('100');
  expect(screen.queryByText('No such store')).toBeNull();

  screen.rerender(<TextField {...field} state="error" />);
  expect(screen.getByText('No such store')).toBeOnTheScreen();
  expect(screen.queryByText('Five digits')).toBeNull();
});

const CODE = '079990920018';
const NEXT_CODE = '400000000010';

describe('on a phone, a code that is scanned into a field', () => {
  /** The field takes over what the app makes of its text only once the keys pause. */
  function type(field: ReactTestInstance, keys: string, gapMs: number) {
    // The text as the native field holds it: it grows with the keys, whatever the owner makes of
    // them.
    let { value } = field.props;
    for (const key of keys) {
      act(() => jest.advanceTimersByTime(gapMs));
      // With gaps of 120 ms each key builds on the owner's text. With 10 ms the copy runs on by
      // itself: from `AB`, the keys `lo` give `ABlo`, even if the owner has made capitals of them.
      if (gapMs > 50) value = field.props.value;
      // In a field of one line Enter submits and adds nothing; in one of several lines it is a
      // character of the text.
      const isEnter = key === '\n' && !field.props.multiline;
      if (!isEnter) value += key;
      if (isEnter) fireEvent(field, 'submitEditing', { nativeEvent: {} });
      else fireEvent.changeText(field, value);
    }
    // One last pause, so that work waiting for the keys to stop is done before the outcome is
    // read.
    act(() => jest.advanceTimersByTime(100));
  }

  const onCode = jest.fn();
  const onSubmit = jest.fn();
  // The block shares its mocks, so calls would otherwise add up from test to test.
  beforeEach(() => jest.clearAllMocks());

  // `props` are spread last in the field, so a test can even take its `value` away. `change` plays
  // an owner that rewrites what was typed.
  function renderField(
    props: TextFieldProps,
    { change = (text: string) => text, initial = '', isHeard = true } = {},
  ) {
    function Form() {
      // What `listen` returns is the effect's cleanup, so the listener does not outlive its form.
      useEffect(() => (isHeard ? scanKeys.listen(onCode) : undefined), []);
      const [text, setText] = useState(initial);
      const field = { value: text, onTextChange: (typed: string) => setText(change(typed)) };
      return <TextField label="Comment" {...field} onSubmitEditing={onSubmit} {...props} />;
    }
    render(<Form />);
    return screen.getByLabelText('Comment');
  }
  // In this order: the text left in the field, the codes heard, and the number of submits.
  const outcome = (field: ReactTestInstance) => [
    field.props.value,
    onCode.mock.calls.flat(),
    onSubmit.mock.calls.length,
  ];

  // The short field holds 12 characters and `Wet floor` takes 9, so a code of 12 digits does not
  // fit behind it and must still arrive whole. The Enter that ends a code counts as a submit only
  // where the code stays as text.
  test.each([
    ['leaves its text, and goes to whoever listens', {}, true, ['Wet floor', [CODE], 0]],
    ['leaves several lines as they were', { multiline: true }, true, ['Wet floor', [CODE], 0]],
    ['leaves a short field as it was', { maxLength: 12 }, true, ['Wet floor', [CODE], 0]],
    ['leaves one without a `value` as it was', { value: undefined }, true, ['Wet floor', [CODE], 0]],
    ['is no text when nobody listens either', {}, false, ['Wet floor', [], 0]],
    ['stays in one that asks for it', { takesScans: true }, false, [`Wet floor${CODE}`, [], 1]],
    [
      'goes to whoever listens, also from one that asks for it',
      { takesScans: true },
      true,
      ['Wet floor', [CODE], 0],
    ],
  ])('%s', (_, props, isHeard, expected) => {
    const field = renderField(props, { isHeard });
    type(field, 'Wet floor', 120);

    type(field, `${CODE}\n`, 10);

    expect(outcome(field)).toEqual(expected);
  });

  // These owners keep the text from simply growing by the keys. The first would make `79990920018`
  // of `0` and the first code, yet the listener must get that code with its leading zero.
  test.each([
    ['drops leading zeros', (text: string) => String(Number(text)), '0', [CODE, NEXT_CODE]],
    ['writes capitals', (text: string) => text.toUpperCase(), 'AB', ['lot-7a', 'lot-7b']],
    ['refuses any change', () => '12', '12', [CODE, NEXT_CODE]],
  ])('is whole when its owner %s, and so is one right after it', (_, change, initial, codes) => {
    const field = renderField({}, { change, initial });

    // Only an Enter stands between the two codes, with no pause in which the field could settle.
    type(field, codes.map(code => `${code}\n`).join(''), 10);

    expect(outcome(field)).toEqual([initial, codes, 0]);
  });

  test('is told from the line break before it, which stays', () => {
    const field = renderField({ multiline: true });
    type(field, 'Wet\n', 120);

    // The break after `Wet` was typed slowly and is text; the one that ends the code goes with it.
    type(field, `${CODE}\n`, 10);

    expect(outcome(field)).toEqual(['Wet\n', [CODE], 0]);
  });

  test('is no word of which a busy app hears all at once', () => {
    const field = renderField({});

    // The clock stands still while the events carry stamps 120 ms apart, up to 1080 for the ninth
    // letter. Judged by the time of arrival the word would look like a scan; the stamps show that
    // it was typed.
    for (let count = 1; count <= 'batteries'.length; count++) {
      fireEvent(field, 'change', { timeStamp: count * 120 });
      fireEvent.changeText(field, 'batteries'.slice(0, count));
    }
    fireEvent(field, 'submitEditing', { timeStamp: 1200 });

    expect(outcome(field)).toEqual(['batteries', [], 1]);
  });

  test('a pasted number and a long text stay, within the limit of the field', () => {
    const onTextChange = jest.fn();
    render(<TextField label="Comment" value="" maxLength={8} onTextChange={onTextChange} />);
    // Ten digits in a single change are a paste and no run of keys. The first eight are kept, and
    // the second that passes shows that no further call follows.
    fireEvent.changeText(screen.getByLabelText('Comment'), '0123456789');
    act(() => jest.advanceTimersByTime(1000));

    expect(onTextChange.mock.calls).toEqual([['01234567']]);
  });
});

test('a field of five lines is that high on phones too, before anything is typed', () => {
  render(<TextField multiline numberOfLines={5} accessibilityLabel="Comment" />);
  expect(screen.getByLabelText('Comment')).toHaveStyle({ minHeight: 144 });
});

test('a dropdown shows a zero, hands back the picked value as it was given, and closes', () => {
  const onSelect = jest.fn();
  // Zero is falsy, so a plain truth test on the value would leave the button without it.
  render(<Dropdown label="Copies" values={[0, 1, 2]} value={0} onSelect={onSelect} />);

  fireEvent.press(screen.getByRole('button', { name: 'Copies, 0' }));
  fireEvent.press(screen.getByRole('radio', { name: '2' }));
  act(() => jest.advanceTimersByTime(1000));

  // The number 2, not the string that names the row.
  expect(onSelect.mock.calls).toEqual([[2]]);
  expect(screen.queryByRole('radio')).toBeNull();
});

test('a switch row with a touch handler flips on a press, not under a finger that only scrolls', () => {
  const flip = jest.fn();
  render(<ToggleItem onTouchStart={flip}>Sounds</ToggleItem>);

  // The row keeps the handler to itself and calls it from its press.
  expect(screen.getByRole('switch').props.onTouchStart).toBeUndefined();
  fireEvent.press(screen.getByRole('switch'));
  expect(flip).toHaveBeenCalledTimes(1);
});

test('choice rows report the new value, unless they are disabled', () => {
  const heard = jest.fn();
  render(
    <View>
      <CheckboxItem label="Fever" value onChange={heard} />
      <ToggleItem value={false} onValueChange={heard}>
        Sounds
      </ToggleItem>
      <ToggleItem disabled onValueChange={heard}>
        Locked
      </ToggleItem>
      <RadioItemGroup items={[{ id: 'es-MX', label: 'Español' }]} onSelect={heard} />
    </View>,
  );

  // Presses the labels and not the marks, as the whole row must react. `Locked` is disabled and
  // adds no call, and the radio group reports an id where the others report a boolean.
  for (const label of ['Fever', 'Sounds', 'Locked', 'Español']) fireEvent.press(screen.getByText(label));

  expect(heard.mock.calls).toEqual([[false], [true], ['es-MX']]);
});
