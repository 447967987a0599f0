import { File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';

// Where the expo-font plugin puts the files of `assets/fonts`.
const FOLDER = Platform.OS === 'android' ? ['fonts'] : [];

/** A font of the app for an HTML text that it shows. A page may read no file of the app, so the address holds the font. */
export function fontAddress(name: 'Tarnel-Regular' | 'Tarnel-Bold') {
  try {
    return `data:font/ttf;base64,${new File(Paths.bundle, ...FOLDER, `${name}.ttf`).base64Sync()}`;
  } catch {
    // The text then comes in the system's face.
    return 'data:,';
  }
}
