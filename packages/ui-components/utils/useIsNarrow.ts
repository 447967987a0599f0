import { useWindowDimensions } from 'react-native';

/** On the narrowest handhelds long texts are cut or touch each other. */
export const useIsNarrow = () => useWindowDimensions().width < 360;
