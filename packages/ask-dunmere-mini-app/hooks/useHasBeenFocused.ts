/*
 * Turns true when the screen first has focus, and stays true after focus leaves.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

export function useHasBeenFocused() {
  const isFocused = useIsFocused();
  const [hasBeen, setHasBeen] = useState(isFocused);
  if (isFocused && !hasBeen) setHasBeen(true);
  return hasBeen;
}
