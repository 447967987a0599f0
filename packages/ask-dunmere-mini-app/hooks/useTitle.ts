import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

/** For a screen whose header says more than its route's name. */
export function useTitle(title: string | undefined) {
  const navigation = useNavigation();
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);
}
