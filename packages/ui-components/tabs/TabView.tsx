import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { TabView as PlainTabView, type Route, type TabViewProps } from 'react-native-tab-view';

export { TabBar } from 'react-native-tab-view';

// A browser scrolls what is merely hidden, sideways too, to bring a focused element into view.
const unscrollable: object | undefined = Platform.OS === 'web' ? { overflow: 'clip' } : undefined;

/** Tabs beside each other. Those that are not shown cannot be reached, by the browser's keyboard either. */
export function TabView<Tab extends Route>({ renderScene, style, ...props }: TabViewProps<Tab>) {
  const { width } = useWindowDimensions();
  const { index, routes } = props.navigationState;
  return (
    <PlainTabView
      initialLayout={{ width }}
      {...props}
      style={[unscrollable, style]}
      renderScene={scene => (
        <View style={styles.scene} {...(scene.route.key !== routes[index]?.key && { inert: true })}>
          {renderScene(scene)}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({ scene: { flex: 1 } });
