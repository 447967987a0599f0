/** The company's own components that services are built on. */
export { KVBarcodeScanner as Scanner } from '@velmora/platform/barcodeScanner';
export { createEmitter as EventEmitter } from '@velmora/platform/emitter';
export { defaultHttpClient, HttpClient } from '@velmora/platform/http';
