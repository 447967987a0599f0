export { ScanKeysField, scanKeys } from './scanKeys';
