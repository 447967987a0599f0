/*
 * Draws a top bar with a leave button and the title of the current route. The navigation state
 * decides how the button looks and what a screen reader calls it, while a press goes back in
 * either case.
 */
import { getHeaderTitle } from '@react-navigation/elements';
import type { StackHeaderProps } from '@react-navigation/stack';
import { FontIcon } from '@velmora/ui-components';
import { ColorScale, Title, Touchable } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The bar of the inbox's own stack, for a place where the shell shows none above it. */
export function InboxHeader({ navigation, options, route }: StackHeaderProps) {
  // The top inset is added to the height and also used as padding. With an inset of 44 the bar is
  // 100 high and its content keeps 56.
  const { top } = useSafeAreaInsets();
  const { routes, index } = navigation.getState();
  // On the first route index - 1 is -1, which finds no route, so the bar then shows the back
  // arrow.
  const comesFromMain = routes[index - 1]?.name === 'main';
  return (
    <View style={[styles.bar, { height: HEIGHT + top, paddingTop: top }]}>
      <Touchable
        accessibilityLabel={comesFromMain ? 'Close' : 'Back'}
        hitSlop={12}
        pressedStyle={styles.pressed}
        onPress={() => navigation.goBack()}
      >
        {comesFromMain ? (
          <FontIcon testID="close-icon" name="close" size={24} color={ColorScale.white} />
        ) : (
          <FontIcon testID="back-icon" name="chevron-back" size={25} color={ColorScale.white} />
        )}
      </Touchable>
      <Title role="heading" numberOfLines={1} style={styles.title}>
        {getHeaderTitle(options, route.name)}
      </Title>
    </View>
  );
}

const HEIGHT = 56;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: ColorScale.blue[100],
  },
  title: { flex: 1, fontSize: 18, color: ColorScale.white },
  pressed: { opacity: 0.5 },
});
