import { Body } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { getTestProps } from '../shared/testProps';
import { useTexts } from '../texts';
import { colors, metrics } from '../theme';
import { IconPress } from './IconPress';
import { Picture } from './Picture';

const FADE_OUT = { toValue: 0, duration: 750, easing: Easing.linear, useNativeDriver: Platform.OS !== 'web' };

export function Note({ note }: { readonly note: string }) {
  const t = useTexts();
  const [opacity] = useState(() => new Animated.Value(1));
  const [isShown, setIsShown] = useState(true);
  if (!isShown) return null;

  const dismiss = () => Animated.timing(opacity, FADE_OUT).start(() => setIsShown(false));
  return (
    <Animated.View style={[styles.box, { opacity }]}>
      <Body style={styles.text}>{note}</Body>
      <IconPress label={t('buttons.close')} onPress={dismiss} {...getTestProps('dismissNote')}>
        <Picture name="close" size={metrics.icons.xxtiny} />
      </IconPress>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: metrics.margins.medium,
    borderWidth: metrics.borderWidthRegular,
    borderRadius: metrics.warningBoxRadius,
    borderColor: colors.warningMessageBorder,
    backgroundColor: colors.warningBackground,
  },
  text: { flex: 1, marginVertical: metrics.margins.base, color: colors.warningMessageText },
});
