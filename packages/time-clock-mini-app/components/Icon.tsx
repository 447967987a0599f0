import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ImageStyle, StyleProp } from 'react-native';
import { type ImageName, Images } from '../images';
import { Picture } from './Picture';

interface IconProps {
  readonly icon: ImageName | keyof typeof MaterialIcons.glyphMap;
  readonly size?: number;
  readonly style?: StyleProp<ImageStyle>;
  readonly iconColor?: string;
}

const isImage = (name: string): name is ImageName => name in Images;

/** An image of ours, or else a glyph. This brings a whole font along: where an image will do, use `Picture`. */
export const Icon = ({ icon, size = 24, style, iconColor }: IconProps) =>
  isImage(icon) ? (
    <Picture name={icon} size={size} style={style} />
  ) : (
    <MaterialIcons name={icon} size={size} color={iconColor} />
  );
