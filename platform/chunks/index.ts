export { type LazyComponent, lazyComponent, UnavailableContext } from './lazyComponent';
