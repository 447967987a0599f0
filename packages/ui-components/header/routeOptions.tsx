import {
  CardStyleInterpolators,
  type StackCardStyleInterpolator,
  type StackNavigationOptions,
} from '@react-navigation/stack';
import { ChevronLeftIcon, CloseIcon } from '@velmora/xnr-shared-components/icons';
import { getFont } from '@velmora/xnr-shared-components/typography';
import { Platform, StyleSheet } from 'react-native';
import { PrimaryColor } from '../constants';

// Options for the routes of a stack: the shell's headers, and cards that open over the screen below.

export const NavigationStyles = StyleSheet.create({
  primaryHeader: {
    backgroundColor: PrimaryColor,
    shadowOpacity: 0,
    elevation: 0,
    borderBottomWidth: 0,
  },
  headerTitleContainer: { position: 'absolute', left: 56, right: 56, top: 0, bottom: 0, marginHorizontal: 0 },
  headerTitle: { ...getFont('bold'), fontSize: 18 },
  menuButton: { paddingHorizontal: 16, paddingVertical: 12 },
  // Puts the picture 16 from the edge: outside iOS the back button brings a margin of 11.
  headerLeft: { marginStart: Platform.OS === 'ios' ? 4 : -7 },
  // The back button is as large as its picture, and must take a gloved finger.
  backImage: { margin: 12 },
});

interface BackImageProps {
  readonly tintColor: string;
}

export const renderHeaderCloseImage = ({ tintColor, ...others }: BackImageProps) => (
  <CloseIcon size={24} color={tintColor} style={NavigationStyles.backImage} {...others} />
);

export const renderHeaderBackImage = ({ tintColor }: BackImageProps) => (
  <ChevronLeftIcon size={24} color={tintColor} style={NavigationStyles.backImage} />
);

export const commonHeaderProps = {
  headerStyle: NavigationStyles.primaryHeader,
  headerTintColor: 'white',
  headerTitleAlign: 'left',
  headerTitleContainerStyle: NavigationStyles.headerTitleContainer,
  headerTitleStyle: NavigationStyles.headerTitle,
} satisfies StackNavigationOptions;

export const commonModalHeaderProps = {
  ...commonHeaderProps,
  headerBackButtonDisplayMode: 'minimal',
  headerLeftContainerStyle: NavigationStyles.headerLeft,
} satisfies StackNavigationOptions;

export const backButtonOnlyHeaderProps = {
  ...commonModalHeaderProps,
  headerStyle: [NavigationStyles.primaryHeader, { backgroundColor: 'transparent' }],
  headerTitle: '',
  headerTransparent: true,
  gestureEnabled: true,
  headerBackImage: renderHeaderBackImage,
} satisfies StackNavigationOptions;

/** A see-through card over the screen below, which is dimmed to `dimming` as the card comes in. */
const overlayOptions = (moveCard: StackCardStyleInterpolator, dimming: number) =>
  ({
    headerShown: false,
    presentation: 'transparentModal',
    cardOverlayEnabled: true,
    cardStyle: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0)' },
    cardStyleInterpolator: transition => ({
      cardStyle: moveCard(transition).cardStyle,
      overlayStyle: {
        opacity: transition.current.progress.interpolate({
          inputRange: [0, 1],
          outputRange: [0, dimming],
          extrapolate: 'clamp',
        }),
      },
    }),
  }) satisfies StackNavigationOptions;

export const bottomSheetTransitionOptions = overlayOptions(
  CardStyleInterpolators.forModalPresentationIOS,
  0.4,
);

export const modalTransitionOptions = overlayOptions(CardStyleInterpolators.forVerticalIOS, 0.54);
