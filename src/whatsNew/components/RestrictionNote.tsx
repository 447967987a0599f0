/*
 * Shows a footnote that opens the list of feature restrictions when pressed. The restrictions
 * travel along as route parameters, so the target screen does not have to look them up.
 */
import { useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { Caption, ColorScale, Touchable } from '@velmora/xnr-shared-components';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { useTexts } from '../../texts';
import type { FeatureRestriction, WhatsNewRoutes } from '../whatsNewContent';

interface Props {
  readonly restrictions: readonly FeatureRestriction[];
  readonly onPress?: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

/**
 * Non-breaking spaces hold the words of the link together, so it moves to the next line as a whole
 * instead of splitting in the middle.
 */
const unbreakable = (text: string) => text.replace(/\s/g, '\u00a0');

export function RestrictionNote({ restrictions, onPress, style }: Props) {
  const t = useTexts();
  const navigation = useNavigation<StackNavigationProp<WhatsNewRoutes>>();

  function viewRestrictions() {
    // Comes before the navigation, so that a dialog showing this note can leave the stack before
    // the restrictions open.
    onPress?.();
    navigation.navigate('FeatureRestrictions', { restrictions });
  }

  return (
    <Touchable testID="ViewRestrictionsBtn" onPress={viewRestrictions} style={[styles.note, style]}>
      <Caption style={styles.text}>
        {`*${t('whatsNew.restrictionNote')}    `}
        <Text style={styles.link}>{unbreakable(t('whatsNew.viewRestrictions'))}</Text>
      </Caption>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  note: { minHeight: 48, justifyContent: 'center' },
  text: { color: ColorScale.gray[120] },
  link: { textDecorationLine: 'underline' },
});
