import { lateComponent } from '../lateComponent';

export default lateComponent(
  async () =>
    (await import('react-native-web/dist/vendor/react-native/Animated/components/AnimatedFlatList')).default,
);
