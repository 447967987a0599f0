/*
 * Loads the animated list's code only when it is first needed.
 */
import { lazyComponent } from '../lazyComponent';

export default lazyComponent(
  async () =>
    (await import('react-native-web/dist/vendor/react-native/Animated/components/AnimatedFlatList')).default,
);
