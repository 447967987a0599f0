/*
 * Checks what the helper returns on each system, then renders components as on Android and
 * collects the labels that a screen reader would find. There the helper sets `accessibilityLabel`,
 * so an id put on something that a person reads turns up among the collected labels and fails the
 * test.
 */
import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Platform, Text } from 'react-native';
import { BottomTabs, ClockOutOverlay, ConnectivityBanner, Dialog, testID } from '../index';
import { Layout } from '../layout/Layout';
import { LockScreen } from '../lockScreen';
import { DefaultNotificationTile } from '../notificationTiles';
import { GlobalNavigation } from '../sideMenu';

const ignore = () => {};

/**
 * The length of 4 is the source of '0 of 4 digits entered' in both PIN rows.
 */
const pad = { passcodeLength: 4, totalAttemps: 3, setErrorState: ignore, onBiometric: ignore };

const menu = {
  globalNavConfig: [{ title: 'Claims', enabled: true, subMenus: [{ title: 'Returns', enabled: true }] }],
  defaultLocale: 'en-US',
  displayName: 'Rosa Diaz',
  nameInitials: 'RD',
  appId: 'host',
  siteId: 100,
  onDrawerClose: ignore,
  onSignOut: ignore,
};

/**
 * The count of 2 makes the row for the tabs expect '2 new'.
 */
const inbox = { id: 'inbox', title: 'Inbox', icon: 'inbox', badgeInfo: { count: 2 } };

// Puts the real `Platform.OS` back, which `jest.replaceProperty` would otherwise leave changed for
// the next test.
afterEach(() => jest.restoreAllMocks());

test.each([
  ['ios', { testID: 'badge' }],
  ['web', { testID: 'badge' }],
  ['android', { accessible: true, accessibilityLabel: 'badge' }],
] as const)('on %s an element is marked with %j', (system, marks) => {
  jest.replaceProperty(Platform, 'OS', system);
  expect(testID('badge')).toEqual(marks);
});

// biome-ignore-start lint/correctness/useJsxKeyInIterable: each is rendered alone
test.each<[string, ReactElement, string[]]>([
  [
    'a dialog',
    <Dialog visible headerText="Leave?" subTitle="Sure?" primaryButtonText="Yes" secondaryButtonText="No" />,
    ['Leave?'],
  ],
  ['the clock-out overlay', <ClockOutOverlay title="Clocked out" buttonTitle="Home" />, []],
  ['the offline banner', <ConnectivityBanner />, []],
  ['the PIN entry', <LockScreen {...pad} flow="ENTRY" user="Rosa" />, ['0 of 4 digits entered', 'Delete']],
  [
    'a refused PIN',
    <LockScreen {...pad} flow="CREATE" error errorMsg="Too easy" />,
    ['0 of 4 digits entered', 'Delete'],
  ],
  [
    'the flat menu',
    <GlobalNavigation {...menu} showDefaultNav enableDevelopersOption error onRetry={ignore} />,
    ['Clocked out', 'Close menu'],
  ],
  ['the two-level menu', <GlobalNavigation {...menu} />, ['Clocked out', 'Close menu']],
  ['the tabs', <BottomTabs config={{ navList: [inbox] }} onTabChange={ignore} />, ['2 new']],
  ['a notification', <DefaultNotificationTile alertId="1" markAsRead={ignore} />, ['Unread']],
  ['a layout', <Layout layout={[[{ component: 'note' }]]} note={() => <Text>Note</Text>} />, []],
])('on Android no test id is read aloud in %s', (_, element, labels) => {
  // Reaches code that reads `Platform.OS` while rendering, as `testID` does. What a module chose
  // while loading, such as the styles of the tab bar, was settled by the imports.
  jest.replaceProperty(Platform, 'OS', 'android');
  render(element);

  // The pattern asks for at least one character, so elements without a label stay out. A label may
  // have been given under either property, hence the fallback.
  const spoken = screen
    .queryAllByLabelText(/./)
    .map(({ props }) => props.accessibilityLabel ?? props['aria-label']);
  // Compares the whole list, so an additional label, a missing one or another order fails as well.
  expect(spoken).toEqual(labels);
});
// biome-ignore-end lint/correctness/useJsxKeyInIterable: each is rendered alone
