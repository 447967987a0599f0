import type MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { lazyComponent } from '@velmora/platform/chunks';
import { View } from 'react-native';
import type { IconProps } from './Icon';

/** The font and the list of its glyphs weigh 400 kB, so they come with the first answer that names one. */
const Glyph = lazyComponent(async () => {
  const { default: Icons } = await import('@expo/vector-icons/MaterialIcons');
  await Icons.loadFont();
  return Icons;
});

interface Props extends IconProps {
  readonly size: number;
}

export const MaterialIcon = ({ icon, size, color, style }: Props) => (
  <View aria-hidden style={[{ width: size, height: size }, style]}>
    <Glyph name={icon as keyof typeof MaterialIcons.glyphMap} size={size} color={color} />
  </View>
);
