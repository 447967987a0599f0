export { ScanKeysField, scanKeys } from './scanKeys';
export { takesScans } from './takesScans';
export { useScanUndo } from './useScanUndo';
