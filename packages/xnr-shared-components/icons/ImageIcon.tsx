/*
 * Draws an icon in a square box, either from path data as SVG or from an image. Both kinds take
 * the same size, colour and label, so a caller need not know which one it has.
 */
import {
  type ColorValue,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
} from 'react-native';
import type { PartStyle } from '../theme/styles';
import { isObject } from '../theme/values';
import { Path, Svg } from './shapes';

/** Path data on a grid of 24: `line` is drawn with the kit's pen, `solid` is filled. */
export interface Drawing {
  readonly line?: string;
  readonly solid?: string;
}

export interface IconProps extends Omit<ViewProps, 'style'> {
  readonly size?: number | `${number}`;
  readonly color?: ColorValue;
  /** Its `tintColor` wins over `color`: that is how a theme tints the icon it is handed. */
  readonly style?: StyleProp<PartStyle>;
}

export interface ImageIconProps extends IconProps {
  readonly source?: Drawing | ImageSourcePropType;
}

/**
 * Either key is enough. Image sources have neither: they are asset numbers, objects with a `uri`,
 * or lists of these.
 */
const isDrawing = (source: unknown): source is Drawing =>
  isObject(source) && ('line' in source || 'solid' in source);

export function ImageIcon({ source, size = 16, color = 'black', style, ...others }: ImageIconProps) {
  // Without a source there is not even an empty box, so no space is kept.
  if (!source) return null;
  // Also chooses the pen, which is measured on the grid of 24: at a side of 16 a pen of 1.9 comes
  // out about 1.27 wide, where 1.6 would give 1.07.
  const side = Number(size);
  // The tint goes to the drawing or image and the rest to the box, where it comes after the side
  // and can override it.
  const { tintColor = color, ...box } = StyleSheet.flatten(style) ?? {};
  // Only an icon with a label is announced, as an image.
  const spoken = others.accessibilityLabel
    ? ({ accessible: true, accessibilityRole: 'image' } as const)
    : null;
  return (
    <View {...spoken} {...others} style={[{ width: side, height: side }, box]}>
      {isDrawing(source) ? (
        <Svg width="100%" height="100%" viewBox="0 0 24 24">
          {source.solid ? <Path d={source.solid} fill={tintColor} fillRule="evenodd" /> : null}
          {source.line ? (
            <Path
              d={source.line}
              fill="none"
              stroke={tintColor}
              strokeWidth={side > 16 ? 1.6 : 1.9}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          ) : null}
        </Svg>
      ) : (
        <Image source={source} tintColor={tintColor} resizeMode="contain" style={styles.image} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ image: { width: '100%', height: '100%' } });
