/*
 * Draws an icon by name from the first source that knows it: the design system, the theme's
 * pictures, the bundled glyphs, then the Material font. A name known to two sources is drawn from
 * the earlier one, and `MaterialIcon` gets just the names that the others lack.
 */
import * as kit from '@velmora/xnr-shared-components/icons';
import type { ComponentType } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { Colors, Images } from '../theme';
import { glyphs } from './glyphs';
import { MaterialIcon } from './MaterialIcon';

export interface IconProps {
  /** A design-system icon ("CloseIcon"), a key of `Images`, or a Material glyph ("send"). The service sends names too. */
  readonly icon: string;
  readonly size?: number;
  /** A picture keeps its own colours. */
  readonly color?: string;
  readonly style?: StyleProp<Pick<ImageStyle, 'margin' | 'marginLeft' | 'marginRight' | 'opacity'>>;
}

/**
 * A map finds only its own entries. On a plain object a name such as "constructor" would hit an
 * inherited member, which `Object.hasOwn` prevents for `glyphs` below.
 */
const kitIcons = new Map(Object.entries(kit) as [string, ComponentType<kit.IconProps>][]);
const pictures = new Map(Object.entries(Images));

export function Icon({ icon, size = 24, color = Colors.gray2e2, style }: IconProps) {
  const look = { size, color, style };
  const KitIcon = kitIcons.get(icon);
  if (KitIcon) return <KitIcon {...look} />;

  const picture = pictures.get(icon);
  if (picture)
    return <Image source={picture} resizeMode="contain" style={[{ width: size, height: size }, style]} />;

  return Object.hasOwn(glyphs, icon) ? (
    <kit.ImageIcon source={glyphs[icon]} {...look} />
  ) : (
    <MaterialIcon icon={icon} {...look} />
  );
}
