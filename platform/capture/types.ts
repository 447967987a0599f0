import type { View } from 'react-native';

/** Pictures of what is shown, as temporary JPEG files. Whoever takes one releases it. */
export interface Capture {
  /** Resolves to the picture's address. */
  screen(): Promise<string>;
  /** In a browser it fails for a view that holds a web view, whose page cannot be read. */
  view(view: View): Promise<string>;
  release(address: string): void;
  /** Adds a picture to a form as a file. It must not be released before the form has been sent. */
  attach(form: FormData, field: string, address: string, fileName: string): Promise<void>;
}
