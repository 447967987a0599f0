export { Logger } from './Logger';
export * from './types';
