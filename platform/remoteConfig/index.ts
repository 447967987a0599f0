export { AppConfig } from './appConfig';
export { getValue, setDefaults } from './remoteValues';
export type * from './types';
