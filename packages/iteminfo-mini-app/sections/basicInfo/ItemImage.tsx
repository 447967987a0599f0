/*
 * Shows a product picture, its loading state or a placeholder, chosen from two possible URLs and
 * the state of the image lookup.
 */
import { ItemImagePlaceholder } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { View } from 'react-native';
import { LoadableImage } from '../../kit';

interface ItemImageProps {
  /** From the item lookup. */
  readonly primaryProductImageURLlight?: string;
  /** From the image lookup, which is preferred. */
  readonly primaryProductImageURLImage?: string;
  readonly isItemInfoImageLoading?: boolean;
  readonly size?: number;
  readonly testID?: string;
}

export function ItemImage({
  primaryProductImageURLlight,
  primaryProductImageURLImage,
  isItemInfoImageLoading = true,
  size = 100,
  testID = 'ItemImage-LoadableImage',
}: ItemImageProps) {
  // Holds the URL that failed instead of a yes or no, so a different URL is tried without any
  // reset.
  const [brokenUrl, setBrokenUrl] = useState<string>();
  const url = primaryProductImageURLImage || primaryProductImageURLlight;
  // Without a URL the placeholder waits until the image lookup has ended, so it does not flash up
  // before a picture that is still to come.
  const hasNoPicture = url ? url === brokenUrl : !isItemInfoImageLoading;

  if (hasNoPicture) return <ItemImagePlaceholder testID="no-image" width={size} height={size} />;
  return (
    <View testID={testID} aria-hidden style={{ width: size, height: size }}>
      <LoadableImage
        isLoading={!url}
        source={{ uri: `${url}?odnBound=200` }}
        onError={() => setBrokenUrl(url)}
      />
    </View>
  );
}
