export { GlobalNavigation } from './GlobalNavigation';
export { DEVICE_TYPES, type GlobalNavigationProps, type RouteParams } from './types';
