import { navContainerProps } from '@velmora/shared-navigation';

const getScreen = () => navContainerProps.ref.current?.getCurrentRoute()?.key;

/** Gives a function that tells whether the user is still on the screen of now. */
export function rememberScreen() {
  const screen = getScreen();
  return () => getScreen() === screen;
}
