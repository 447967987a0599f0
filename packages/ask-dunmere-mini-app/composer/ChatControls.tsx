/*
 * Draws the row of speak, search and scan buttons, and keeps no state of its own. What is shown
 * follows from the props, and a press goes straight to one of the callbacks, so the caller must
 * change `isSpeaking` for the microphone's place to change. That place holds either the start
 * button or the moving bars that cancel. Search is there in every case.
 */
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Bouncing } from '../components/Bouncing';
import { IconButton } from '../components/IconButton';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors, layout, Metrics } from '../theme';

/**
 * A number is both the key and the place of a bar, and the length is passed as the count, so one
 * more number here is one more bar.
 */
const BARS = [0, 1, 2, 3, 4];

export const BouncingLevels = ({ containerStyle }: { readonly containerStyle?: StyleProp<ViewStyle> }) => (
  <View style={[styles.levels, containerStyle]}>
    {BARS.map(place => (
      <Bouncing
        key={place}
        place={place}
        count={BARS.length}
        staggerMs={50}
        effect={{ scaleY: 0.25 }}
        style={styles.bar}
      />
    ))}
  </View>
);

/**
 * `isSpeaking` counts only together with `micEnabled`: without the latter neither the bars nor the
 * start button appear.
 */
interface Props {
  readonly isSpeaking: boolean;
  readonly micEnabled: boolean;
  readonly scanEnabled: boolean;
  readonly onSearchPressed: () => void;
  readonly onScanPressed: () => void;
  readonly onSpeakStart: () => void;
  readonly onSpeakCancel: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * `on` gathers what is not named here, which is the four callbacks. A new prop of another kind
 * should be named, or it lands in `on`.
 */
export function ChatControls({ isSpeaking, micEnabled, scanEnabled, style, ...on }: Props) {
  const t = useTexts();
  const { bottom } = useSafeAreaInsets();

  // Called as a function and not used as a component: a component defined here would be a new type
  // on each render, and its buttons would be mounted anew.
  const control = (testID: string, icon: string, title: string, onPress: () => void) => (
    <IconButton {...{ testID, icon, title, onPress }} color={Colors.blue007} style={styles.control} />
  );

  // The caller's `style` comes last, so it can replace even the bottom margin that keeps the pill
  // above the screen's inset.
  return (
    <View
      style={[
        ApplicationStyles.shadow,
        styles.pill,
        { marginBottom: bottom + Metrics.margins.medium },
        style,
      ]}
    >
      {micEnabled && isSpeaking && (
        <Touchable
          testID="SpeakAnimationButton"
          accessibilityLabel={t('labels.stopListening')}
          style={[layout.centered, styles.control]}
          onPress={on.onSpeakCancel}
        >
          <BouncingLevels />
        </Touchable>
      )}
      {micEnabled &&
        !isSpeaking &&
        control('SpeakButton', 'MicrophoneIcon', t('chatControls.speak'), on.onSpeakStart)}
      {control('SearchButton', 'SearchIcon', t('chatControls.search'), on.onSearchPressed)}
      {scanEnabled && control('ScanButton', 'BarcodeIcon', t('chatControls.scan'), on.onScanPressed)}
    </View>
  );
}

/**
 * `control` sizes the bars' button as well as the icon buttons, so both have the same minimum size
 * when one takes the other's place.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignSelf: 'center',
    paddingHorizontal: Metrics.margins.medium,
    borderRadius: Metrics.radius.circle,
    backgroundColor: Colors.white,
  },
  control: { minWidth: 76, minHeight: 60 },
  levels: { flexDirection: 'row', gap: Metrics.margins.xsmall },
  bar: { width: 3, height: 28, borderRadius: 2, backgroundColor: Colors.blue007 },
});
