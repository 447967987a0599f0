/*
 * Holds the navigation options for the stack's screens. The group preview and the search show the
 * mini app's header, and the others share the modal transition.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { MiniAppHeader } from '@velmora/ui-components/miniAppHeader';
import { modalTransitionOptions } from '@velmora/ui-components/routeOptions';
import { Components } from './lazyScreens';

const withHeader: StackNavigationOptions = {
  headerShown: true,
  header: props => <MiniAppHeader {...props} />,
};

const GroupPreviewNavProperties: StackNavigationOptions = { ...withHeader, title: 'Group Details' };

/**
 * A function, because `HeaderSearch` needs the navigation of the screen it is shown on.
 */
const SearchNavProperties = ({ navigation }: { navigation: { goBack(): void } }): StackNavigationOptions => ({
  ...withHeader,
  title: '',
  // The title and the left side render nothing, which leaves the search field as the one part
  // supplied here.
  headerTitle: () => null,
  headerLeft: () => null,
  headerRight: () => <Components.HeaderSearch navigation={navigation} />,
  cardShadowEnabled: false,
  cardOverlayEnabled: false,
});

/**
 * The store confirmation spreads the modal options into a new object, so switching its overlay off
 * does not touch the others.
 */
export const Properties = {
  GroupPreviewNavProperties,
  SearchNavProperties,
  TalkDialogNavProperties: modalTransitionOptions,
  JoinGroupNavProperties: modalTransitionOptions,
  DndConfirmationNavProperties: modalTransitionOptions,
  FilterScreenNavProperties: modalTransitionOptions,
  StoreConfirmationNavProperties: { ...modalTransitionOptions, cardOverlayEnabled: false },
  VmOnboardingNavProperties: modalTransitionOptions,
  VoiceMessagingNavProperties: modalTransitionOptions,
};
