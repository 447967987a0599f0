import { lateList } from './lateList';

// @ts-expect-error The library ships no types for its inner files.
export default lateList(
  () => import('react-native-web/dist/vendor/react-native/Animated/components/AnimatedFlatList'),
);
