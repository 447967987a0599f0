import type { StackNavigationOptions } from '@react-navigation/stack';
import { navContainerProps } from '@velmora/shared-navigation';
import { useEffect, useState } from 'react';

const { ref } = navContainerProps;

const isSheet = (options?: StackNavigationOptions) => options?.presentation === 'transparentModal';

/** Whether a see-through card, such as a sheet or a dialog, lies over the screen. */
export function useIsSheetOpen() {
  const [isOpen, setOpen] = useState(() => isSheet(ref.getCurrentOptions()));
  useEffect(() => ref.addListener('options', ({ data }) => setOpen(isSheet(data.options))), []);
  return isOpen;
}
