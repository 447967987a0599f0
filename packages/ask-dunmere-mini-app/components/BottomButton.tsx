/*
 * Pins a full-width primary button under a screen's content, behind a rule.
 */
import { type ButtonProps, PrimaryButton } from '@velmora/xnr-shared-components/buttons';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { layout, Metrics } from '../theme';

/** A screen's one main button, fixed below its content. */
export function BottomButton(props: ButtonProps) {
  // Added to the normal margin, so the button stays clear of a phone's home indicator.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[layout.block, layout.ruleAbove, { paddingBottom: bottom + Metrics.margins.large }]}>
      <PrimaryButton block {...props} />
    </View>
  );
}
