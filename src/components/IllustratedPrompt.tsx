/*
 * Lays out a full-screen prompt in which the picture, title and message scroll together, while the
 * action button and the optional skip link stay fixed below. It keeps no state of its own: texts
 * and handlers come from the caller, and sizes from the window and the safe area.
 */
import { Body, Display2, LinkButton, PrimaryButton } from '@velmora/xnr-shared-components';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors, getScaledImageHeight } from '../images';

interface Choice {
  readonly label: string;
  readonly testID: string;
  readonly onPress: () => void;
}

interface Props {
  /**
   * A React Native asset number, as require gives for a bundled picture, and not an address.
   */
  readonly image: number;
  /** Continues the picture behind the status bar. */
  readonly color: string;
  readonly title: string;
  readonly message: string;
  readonly action: Choice;
  /**
   * Without it the row still keeps its height of 64, so the action button does not move between
   * steps.
   */
  readonly skip?: Choice;
}

/** One step of the first start: a picture, what the app asks for, and the way on. */
export function IllustratedPrompt({ image, color, title, message, action, skip }: Props) {
  const insets = useSafeAreaInsets();
  // Follows rotation and resizing. In a window 360 high the picture gets at most 144, however tall
  // its scaled height is.
  const window = useWindowDimensions();
  // On a wide or a short screen the picture must leave room for the words.
  const height = Math.min(getScaledImageHeight(image, window.width), window.height * 0.4);
  return (
    <View style={[styles.screen, { paddingBottom: insets.bottom }]}>
      <ScrollView bounces={false}>
        <View style={{ paddingTop: insets.top, backgroundColor: color }}>
          <Image source={image} resizeMode="contain" style={{ width: '100%', height }} />
        </View>
        <Display2 role="heading" style={styles.title}>
          {title}
        </Display2>
        <Body style={styles.message}>{message}</Body>
      </ScrollView>
      <PrimaryButton testID={action.testID} style={styles.action} onPress={action.onPress}>
        {action.label}
      </PrimaryButton>
      <View style={styles.skipRow}>
        {skip && (
          <LinkButton testID={skip.testID} style={styles.skip} onPress={skip.onPress}>
            {skip.label}
          </LinkButton>
        )}
      </View>
    </View>
  );
}

/**
 * Without "as const" the alignment would widen to string, which the style type does not accept
 * once this is spread into it.
 */
const text = { color: '#232f32', textAlign: 'center', marginHorizontal: 32 } as const;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  title: { ...text, marginTop: 28 },
  message: { ...text, marginVertical: 16, fontSize: 16, lineHeight: 24 },
  action: { alignSelf: 'center' },
  skipRow: { height: 64, alignItems: 'center', justifyContent: 'center' },
  skip: { paddingVertical: 12, paddingHorizontal: 24 },
});
