/*
 * Renders the bar with short lists and checks what a person sees and hears: the order, the marked
 * tab, the badge and its label. The bar keeps no selection of its own, so a press is expected to
 * reach the callback and to leave the mark alone until `index` changes.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { BottomTabs } from './BottomTabs';
import type { TabBarItem } from './renderTab';

const home = { id: 'home', title: 'Home', icon: 'home' };
const assistant = { id: 'askDunmere', title: 'Ask Dunmere', icon: 'ask-dunmere' };
const inbox = { id: 'inbox', title: 'Inbox', icon: 'inbox' };

const tabs = (navList: readonly TabBarItem[] | undefined, index = 0, onTabChange = () => {}) => (
  <BottomTabs
    config={{ navList, centerTab: 'home' }}
    state={{ routeNames: ['home', 'inbox'], index }}
    onTabChange={onTabChange}
  />
);

test('the list gives the order, and the mark follows the navigator, not the finger', () => {
  const onTabChange = jest.fn();
  render(tabs([home, assistant, inbox], 0, onTabChange));
  expect(screen.getAllByRole('tab').map(tab => tab.props.testID)).toEqual(['home', 'askDunmere', 'inbox']);

  fireEvent.press(screen.getByText('Ask Dunmere'));
  expect(onTabChange.mock.calls).toEqual([[assistant]]);
  // `index` is still 0 here, and `routeNames[0]` is 'home'.
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent(/Home/);

  screen.rerender(tabs([home, assistant, inbox], 1));
  // Index 1 is 'inbox' in `routeNames`, though that item stands third in the list: the mark goes
  // by name, not by position.
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent(/Inbox/);
});

test.each([
  [{ count: 0, hideCount: true }, undefined, undefined],
  [{ count: 12 }, 12, '12 new'],
  [{ count: 12, hideCount: true }, '⬤', 'new items'],
])('the badge %j shows %p and is read as %p', (badgeInfo, shown, spoken) => {
  render(tabs([{ ...inbox, badgeInfo }]));

  // Where no badge is drawn, the query gives null and `?.` turns that into the expected undefined.
  expect(screen.queryByTestId(/^badge-/)?.props.children).toBe(shown);
  expect(screen.queryByTestId('badge')?.props.accessibilityLabel).toBe(spoken);
});

test('without a list there is no bar', () => {
  render(tabs(undefined));
  expect(screen.toJSON()).toBeNull();
});
