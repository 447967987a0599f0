export { createStack, type StackRouterOverride } from './createStack';
export { InertWhenCovered } from './InertWhenCovered';
export { type LazyScreen, lazyScreen } from './lazyScreen';
export {
  dispatch,
  goBack,
  isOnShow,
  navContainerProps,
  navigate,
  navigateByName,
  rememberScreen,
  reset,
  setScreenChangeHandler,
} from './navigationService';
export type * from './routes';
