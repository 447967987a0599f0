import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '../theme';

interface Props {
  readonly uri?: string;
  readonly size: number;
}

/** An item's picture, with a placeholder while it loads and a fallback when there is none. */
export function Picture({ uri, size }: Props) {
  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();
  const box = { width: size, height: size };
  if (!uri || outcome === 'failed') return <Image source={Images.fallbackImage} style={box} />;
  return (
    <View style={box}>
      {!outcome && <Image source={Images.placeholder} style={[StyleSheet.absoluteFill, box]} />}
      <Image
        source={{ uri }}
        resizeMode="contain"
        style={box}
        onLoad={() => setOutcome('loaded')}
        onError={() => setOutcome('failed')}
      />
    </View>
  );
}
