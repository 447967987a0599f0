import { act, render, screen } from '@testing-library/react-native';
import { type ModalProps, Text, View } from 'react-native';
import { ModalWindow } from './ModalWindow';

const mockDismissals: Record<string, (() => void) | undefined> = {};

// As on a phone, a window is gone only some time after it was told to go.
jest.mock('react-native/Libraries/Modal/Modal', () => ({
  __esModule: true,
  default({ visible, children, testID = '', onDismiss }: ModalProps) {
    mockDismissals[testID] = onDismiss;
    return visible ? children : null;
  },
}));

const windows = (open: string) =>
  ['message', 'sheet'].map(name => (
    <ModalWindow key={name} testID={name} visible={name === open}>
      <Text>{name}</Text>
    </ModalWindow>
  ));

test('a window that is raised while another is leaving shows once that one has gone', () => {
  render(<View>{windows('sheet')}</View>);

  screen.rerender(<View>{windows('message')}</View>);
  expect(screen.queryByText('message')).toBeNull();

  act(() => mockDismissals.sheet?.());
  expect(screen.getByText('message')).toBeOnTheScreen();
});
