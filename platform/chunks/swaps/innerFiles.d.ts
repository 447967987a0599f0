// The libraries ship no types for their inner files.
declare module 'react-native-web/dist/vendor/react-native/Animated/components/*' {
  const List: import('react').ComponentType;
  export default List;
}

declare module 'react-native-screens/lib/module/components/Screen.web' {
  const Screen: import('react').ComponentType<{ activityState: unknown }>;
  export default Screen;
}
