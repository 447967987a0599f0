export * from './company';
export { createGateway, type Gateway } from './createGateway';
export { DEVELOPMENT_PASSWORD } from './settings';
