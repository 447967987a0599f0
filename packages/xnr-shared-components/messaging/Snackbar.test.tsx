/*
 * Checks that a snackbar is a live region on every platform and that only iOS gets an extra
 * announcement.
 */
import { render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Platform } from 'react-native';
import { Snackbar } from './Snackbar';

test('every platform speaks the text of a snackbar once', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReturnValue();
  render(<Snackbar testID="bar">Saved</Snackbar>);
  // Same text again: the effect depends on the text, so it must not speak twice.
  screen.rerender(<Snackbar testID="bar">Saved</Snackbar>);

  expect(screen.getByTestId('bar')).toHaveProp('accessibilityLiveRegion', 'polite');
  expect(announce.mock.calls).toEqual(Platform.OS === 'ios' ? [['Saved']] : []);
});
