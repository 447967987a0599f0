import { useNavigation } from '@react-navigation/native';
import { headerStyles } from '@velmora/ui-components';
import { useLayoutEffect } from 'react';
import { useWindowDimensions } from 'react-native';

const NARROW = 360;
const SMALL_TITLE = [headerStyles.headerTitle, { fontSize: 15 }];

/** Sets the header's title, in smaller type where the Spanish ones would be cut. */
export function useTitle(title: string) {
  const navigation = useNavigation();
  const headerTitleStyle = useWindowDimensions().width < NARROW ? SMALL_TITLE : headerStyles.headerTitle;
  useLayoutEffect(
    () => navigation.setOptions({ title, headerTitleStyle }),
    [navigation, title, headerTitleStyle],
  );
}
