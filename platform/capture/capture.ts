import { File } from 'expo-file-system';
import { captureRef, captureScreen } from 'react-native-view-shot';
import type { Capture } from './types';

const AS_JPEG_FILE = { format: 'jpg', quality: 0.8, result: 'tmpfile' } as const;

// iOS gives a bare path.
const asAddress = (path: string) => (path.startsWith('/') ? `file://${path}` : path);

export const capture: Capture = {
  screen: async () => asAddress(await captureScreen(AS_JPEG_FILE)),
  view: async view => asAddress(await captureRef(view, AS_JPEG_FILE)),

  release(address) {
    try {
      new File(address).delete();
    } catch {
      // The system empties its temporary folders by itself, and may have done so already.
    }
  },

  async attach(form, field, uri, name) {
    form.append(field, { uri, name, type: 'image/jpeg' } as unknown as Blob);
  },
};
