export { createStack, type StackRouterOverride } from './createStack';
export { type LazyScreen, lazyScreen } from './lazyScreen';
export {
  dispatch,
  goBack,
  navContainerProps,
  navigate,
  reset,
  setScreenChangeHandler,
} from './navigationService';
