import { cloneElement, type ReactElement } from 'react';
import type { PartStyle } from '../theme/styles';
import type { IconProps } from './ImageIcon';

/** The caller's icon in a theme's `icon` part; the icon's own tint and size prevail. */
export function themedIcon(icon: ReactElement | undefined, part: PartStyle | undefined) {
  if (!icon) return null;
  const element = icon as ReactElement<IconProps>;
  const { color, style } = element.props;
  return cloneElement(element, { style: [part, color ? { tintColor: color } : null, style] });
}
