import { BarcodeDetector, prepareZXingModule, purgeZXingModule } from 'barcode-detector/ponyfill';
import { Asset } from 'expo-asset';
import wasm from 'zxing-wasm/reader/zxing_reader.wasm';

// Left alone, the decoder would fetch its WebAssembly from a public CDN.
const overrides = { locateFile: () => Asset.fromModule(wasm).uri };

export async function loadDecoder() {
  try {
    await prepareZXingModule({ overrides, fireImmediately: true });
  } catch (error) {
    // Else the failure would be remembered for the next try.
    purgeZXingModule();
    throw error;
  }
  return new BarcodeDetector({
    formats: [
      'upc_a',
      'upc_e',
      'ean_13',
      'ean_8',
      'code_39',
      'code_128',
      'qr_code',
      'data_matrix',
      'pdf417',
      'databar',
      'databar_expanded',
    ],
  });
}
