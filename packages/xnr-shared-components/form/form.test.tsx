import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { takesScans } from '@velmora/platform/scanKeys';
import { useState } from 'react';
import { View } from 'react-native';
import { CheckboxItem, Dropdown, RadioItemGroup, TextField, ToggleItem } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a field shows its helper until there is an error to show instead', () => {
  const onTextChange = jest.fn();
  const field = { label: 'Store', helperText: 'Five digits', errorMessage: 'No such store', onTextChange };
  render(<TextField {...field} />);
  fireEvent.changeText(screen.getByLabelText('Store'), '100');
  expect(onTextChange).toHaveBeenCalledWith('100');
  expect(screen.queryByText('No such store')).toBeNull();

  screen.rerender(<TextField {...field} state="error" />);
  expect(screen.getByText('No such store')).toBeOnTheScreen();
  expect(screen.queryByText('Five digits')).toBeNull();
});

test.each([
  ['a line', {}, 'Wet floor'],
  ['several lines', { multiline: true }, 'Wet floor'],
  ['a line that asks for codes', takesScans, 'Wet floor079990920018'],
])('on a phone, a field of %s that a code is scanned into ends as "%s"', (_, props, expected) => {
  function Form() {
    const [text, setText] = useState('Wet floor');
    return <TextField label="Comment" value={text} onTextChange={setText} {...props} />;
  }
  render(<Form />);
  const field = screen.getByLabelText('Comment');

  for (const digit of '079990920018') {
    act(() => jest.advanceTimersByTime(10));
    fireEvent.changeText(field, field.props.value + digit);
  }
  if (field.props.multiline) fireEvent.changeText(field, `${field.props.value}\n`);
  fireEvent(field, 'submitEditing', { nativeEvent: {} });

  expect(field.props.value).toBe(expected);
});

test('a field of five lines is that high on phones too, before anything is typed', () => {
  render(<TextField multiline numberOfLines={5} accessibilityLabel="Comment" />);
  expect(screen.getByLabelText('Comment')).toHaveStyle({ minHeight: 144 });
});

test('a dropdown shows a zero, hands back the picked value as it was given, and closes', () => {
  const onSelect = jest.fn();
  render(<Dropdown label="Copies" values={[0, 1, 2]} value={0} onSelect={onSelect} />);

  fireEvent.press(screen.getByRole('button', { name: 'Copies, 0' }));
  fireEvent.press(screen.getByRole('radio', { name: '2' }));
  act(() => jest.advanceTimersByTime(1000));

  expect(onSelect.mock.calls).toEqual([[2]]);
  expect(screen.queryByRole('radio')).toBeNull();
});

test('a switch row with a touch handler flips on a press, not under a finger that only scrolls', () => {
  const flip = jest.fn();
  render(<ToggleItem onTouchStart={flip}>Sounds</ToggleItem>);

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

  for (const label of ['Fever', 'Sounds', 'Locked', 'Español']) fireEvent.press(screen.getByText(label));

  expect(heard.mock.calls).toEqual([[false], [true], ['es-MX']]);
});
