import type { StackHeaderProps, StackNavigationOptions } from '@react-navigation/stack';
import { useSelector } from '@velmora/global-store';
import { Header } from '@velmora/ui-components';
import { modalTransitionOptions } from '@velmora/ui-components/routeOptions';
import { Components } from './lazyScreens';
import { getConnectivity } from './state/coreState';

function PttMainHeader(props: StackHeaderProps) {
  return <Header {...props} noConnectivity={!useSelector(getConnectivity)} />;
}

const withHeader: StackNavigationOptions = {
  headerShown: true,
  header: props => <PttMainHeader {...props} />,
};

const GroupPreviewNavProperties: StackNavigationOptions = { ...withHeader, title: 'Group Details' };

const SearchNavProperties = ({ navigation }: { navigation: { goBack(): void } }): StackNavigationOptions => ({
  ...withHeader,
  title: '',
  headerTitle: () => null,
  headerLeft: () => null,
  headerRight: () => <Components.HeaderSearch navigation={navigation} />,
  cardShadowEnabled: false,
  cardOverlayEnabled: false,
});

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
