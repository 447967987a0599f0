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
  reset,
  setScreenChangeHandler,
  tellElsewhere,
} from './navigationService';
export type * from './routes';
