export * from './company';
export { createGateway, type Gateway } from './createGateway';
export { aisleLabelOf } from './services/itemInfo';
export { exceptionItems, PRINTERS, SHELF_PAGE } from './services/shelf';
export { directoryRecord } from './services/signOn/directoryRecord';
export { DEVELOPMENT_PASSWORD } from './settings';
