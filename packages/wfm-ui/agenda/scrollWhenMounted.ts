import { Platform, type ScrollView } from 'react-native';

/**
 * For a list that has just reported its layout. Android carries out commands before the views that were rendered ahead
 * of them, so at once it would only get as far as the former end of the list.
 */
export function scrollWhenMounted(list: ScrollView | null, y: number, onScrolled?: () => void) {
  const scroll = () => {
    list?.scrollTo({ y, animated: false });
    onScrolled?.();
  };
  if (Platform.OS === 'android') requestAnimationFrame(scroll);
  else scroll();
}
