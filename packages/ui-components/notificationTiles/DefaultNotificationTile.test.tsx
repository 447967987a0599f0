/*
 * Checks what a user meets on a notification tile: which addresses become links, what a screen
 * reader can reach, which text wins, and how an age is written and moves on. `showTile` fills in
 * the required props, so a test passes just the ones it is about. Fake timers hold the clock at
 * noon UTC, which lets the expected ages be worked out by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fakeDevice } from '@velmora/platform/testing';
import { changeLanguage } from '@velmora/texts';
import { Platform } from 'react-native';
import { DefaultNotificationTile, type DefaultNotificationTileProps } from './DefaultNotificationTile';

function showTile(props: Partial<DefaultNotificationTileProps>) {
  const markAsRead = jest.fn();
  render(
    <DefaultNotificationTile alertId="a1" alertTitle="New schedule" markAsRead={markAsRead} {...props} />,
  );
  return markAsRead;
}

beforeEach(() => jest.useFakeTimers({ now: new Date('2021-03-15T12:00Z') }));
afterEach(() => jest.useRealTimers());

test('a web address opens without the punctuation after it; the rest of the tile marks it as read', () => {
  const markAsRead = showTile({
    alertText: 'See https://one.example/a?b=1, or (www.two.example). Not javascript:x',
  });
  for (const link of screen.getAllByRole('link')) fireEvent.press(link);
  expect(fakeDevice.openedUrls).toEqual(['https://one.example/a?b=1', 'https://www.two.example']);

  fireEvent.press(screen.getByText('New schedule'));
  // One call in total: pressing the two links must not mark the notification as read as well.
  expect(markAsRead.mock.calls).toEqual([['a1']]);
});

test('on iOS a tile with a link is no element of its own, which would hide the link from VoiceOver', () => {
  showTile({ alertText: 'See https://one.example' });
  const isElement = Platform.OS !== 'ios';
  expect(screen.getByTestId('inbox-notification-card')).toHaveProp('accessible', isElement);

  screen.unmount();
  showTile({ alertText: 'No link' });
  expect(screen.getByTestId('inbox-notification-card')).toHaveProp('accessible', true);
});

test('texts by language replace the plain ones and follow a change of language', async () => {
  showTile({
    alertText: 'Plain',
    customPayload: { alertTitle: { 'en-US': 'Hello', 'es-MX': 'Hola' }, alertText: 'Ignored' },
  });
  expect(screen.getByText('Hello')).toBeVisible();

  await act(() => changeLanguage('es-MX'));
  expect(screen.getByText('Hola')).toBeVisible();
  // A custom text that is a bare string and no table by language is passed over, so the plain text
  // stays.
  expect(screen.getByText('Plain')).toBeVisible();
  // The language is set outside the tile, so unmounting would not put it back.
  await act(() => changeLanguage('en-US'));
});

test('a number in place of a text is shown', () => {
  showTile({ alertText: 42 as never });
  expect(screen.getByText('42')).toBeVisible();
});

test.each([
  ['2021-03-15T12:05Z', 'now', 'now'],
  ['2021-03-15T11:01Z', '59m', '1h'],
  [Date.parse('2021-03-12T12:00Z'), '3d', '3d'],
  ['2019-03-01T12:00Z', '2yr', '2yr'],
  ['soon', '', ''],
])('what came at %s is %p old, and %p a minute later', (createTs, age, later) => {
  // At 11:01 the age is 59 minutes, and the next minute makes it a full hour. A time still ahead
  // gives a negative age, which no unit fits, hence "now"; "soon" is no date and gives an empty
  // text.
  showTile({ createTs });
  const timestamp = screen.getByTestId('inbox-notification-timestamp');
  expect(timestamp.props.children).toBe(age);

  // Advancing the timers moves the fake `Date` along and fires the minute tick that makes the tile
  // read its age again.
  act(() => void jest.advanceTimersByTime(60_000));
  expect(timestamp.props.children).toBe(later);
});
