/*
 * Gives the shared look of a stack's header, which Header lays beneath each screen's own options.
 */
import type { StackNavigationOptions } from '@react-navigation/stack';
import { ChevronLeftIcon } from '@velmora/xnr-shared-components/icons';
import { BackButton } from './BackButton';
import { styles } from './styles';

/** The header's height without the safe-area inset. */
export const baseHeaderHeight = 56;

/**
 * satisfies checks the object against the stack's options yet keeps its exact types.
 */
export const commonHeaderProps = {
  headerTintColor: 'white',
  headerTitleAlign: 'left',
  headerShadowVisible: false,
  headerTitleContainerStyle: styles.headerTitleContainer,
  headerTitleStyle: styles.headerTitle,
  headerLeftContainerStyle: styles.headerLeftStyle,
  headerRightContainerStyle: styles.headerRightStyle,
  headerBackButtonDisplayMode: 'minimal',
  headerBackImage: () => <ChevronLeftIcon size={24} color="white" />,
  // The first screen of a stack has nothing to go back to, so it gets no button.
  headerLeft: props => (props.canGoBack ? <BackButton {...props} /> : null),
} satisfies StackNavigationOptions;
