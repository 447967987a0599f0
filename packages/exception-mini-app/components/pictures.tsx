/*
 * Draws the tool's two kinds of picture: packaged illustrations sized from the window, and square
 * item photos loaded from an address with a packaged fallback. Both are hidden from screen
 * readers, so the text beside them must carry the meaning.
 */
import { getScaledImageHeight } from '@velmora/ui-components';
import { normalizeWidth } from '@velmora/ui-components/sizes';
import { useState } from 'react';
import { Image, useWindowDimensions } from 'react-native';
import { ExceptionImages } from '../images';

/** A packaged picture across the window; `factor` takes from its height. It leaves a short window room for the rest. */
export function Illustration({
  image,
  factor,
  testID,
}: {
  readonly image: number;
  readonly factor: number;
  readonly testID?: string;
}) {
  const window = useWindowDimensions();
  // The cap is 36% of the window's height. In a window 800 high that is 288: a scaled height of
  // 400 with factor 0.7 stays at 280, while 500 would give 350 and is cut to 288.
  const height = Math.min(getScaledImageHeight(image, window.width) * factor, window.height * 0.36);
  return (
    <Image
      source={image}
      resizeMode="contain"
      style={{ width: '100%', height }}
      testID={testID}
      aria-hidden
    />
  );
}

export function ItemPicture({
  uri,
  size,
  testID,
}: {
  readonly uri?: string;
  readonly size: number;
  readonly testID?: string;
}) {
  // Keeps the address that failed rather than a flag, so a new `uri` is tried at once while the
  // failed one keeps showing the default picture.
  const [brokenUri, setBrokenUri] = useState<string>();
  const side = normalizeWidth(size);
  return (
    <Image
      source={uri && uri !== brokenUri ? { uri } : ExceptionImages.DefaultImage}
      onError={() => setBrokenUri(uri)}
      style={{ width: side, height: side, borderRadius: 8 }}
      testID={testID}
      aria-hidden
    />
  );
}
