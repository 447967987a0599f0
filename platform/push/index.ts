export { PelkoPushEvents } from './events';
export { Pelko } from './pelko';
export type * from './types';
