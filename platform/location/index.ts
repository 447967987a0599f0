export { geolocation } from './location';
export type * from './types';
