/*
 * Supplies the header buttons and the look that stack screens share. The back and close buttons
 * leave the press to whoever renders them, while the info button navigates by itself and appears
 * only if the configuration in the store enables it. Buttons and screen options draw on the same
 * style sheet.
 */
import type { HeaderBackButtonProps } from '@react-navigation/elements';
import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { StyleSheet } from 'react-native';
import { IconButton } from '../components/IconButton';
import { getAskDunmereConfig } from '../state/config';
import { useTexts } from '../texts';
import { Colors, Fonts, layout, Metrics } from '../theme';

type ButtonProps = Pick<HeaderBackButtonProps, 'onPress' | 'tintColor'>;

export function BackButton({ onPress }: ButtonProps) {
  const t = useTexts();
  return (
    <IconButton
      icon="ChevronLeftIcon"
      accessibilityLabel={t('labels.back')}
      style={NavigationHeaderStyles.headerButton}
      onPress={onPress}
    />
  );
}

export function CloseButton({ onPress, tintColor }: ButtonProps) {
  const t = useTexts();
  return (
    <IconButton
      icon="CloseIcon"
      color={tintColor}
      accessibilityLabel={t('labels.close')}
      style={NavigationHeaderStyles.headerButton}
      onPress={onPress}
    />
  );
}

export function InfoButton() {
  const t = useTexts();
  const { enableDiscover } = useSelector(getAskDunmereConfig);
  // Stays below both hooks, because React needs them to run in the same order on every render,
  // also when nothing is shown.
  if (!enableDiscover) return null;
  return (
    <IconButton
      icon="QuestionCircleIcon"
      color={Colors.gray74}
      accessibilityLabel={t('labels.discover')}
      style={NavigationHeaderStyles.headerButton}
      onPress={() => navigate('DiscoverScreen')}
    />
  );
}

export const NavigationHeaderStyles = StyleSheet.create({
  card: { flex: 1, backgroundColor: Colors.white },
  header: { ...layout.ruleBelow, height: Metrics.navBarHeight, backgroundColor: Colors.white },
  headerTitle: { fontFamily: Fonts.type.bold, fontWeight: 'normal', fontSize: Fonts.size.input },
  headerButton: { width: 52, height: 52 },
  headerBlue: { backgroundColor: Colors.blue007 },
  scanModal: { flex: 1, backgroundColor: Colors.black },
});

/**
 * Reads the style sheet while the module loads, so it has to stand below it; the buttons read it
 * only when they render. The preset is spread first, so the entries after it win.
 */
export const commonScreenOptions = {
  ...TransitionPresets.SlideFromRightIOS,
  headerMode: 'screen',
  headerTitleAlign: 'left',
  headerShadowVisible: false,
  headerTintColor: Colors.gray2e2,
  headerTitleStyle: NavigationHeaderStyles.headerTitle,
  cardStyle: NavigationHeaderStyles.card,
} satisfies StackNavigationOptions;
