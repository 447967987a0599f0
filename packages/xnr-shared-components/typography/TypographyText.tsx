/*
 * Draws text from typography tokens that a theme provider may override. Both components take
 * weight and slant out of the caller's style and lay the rest over the token, so the caller's
 * other keys win. `TypographyText` then drops the two, while `Body` uses them to pick the token
 * for the right face.
 */
import type { Ref } from 'react';
import { Text, type TextProps } from 'react-native';
import { mergeStyles, type PartStyle } from '../theme/styles';
import { useTheme } from '../theme/ThemeProvider';
import { isWeight, weights } from './fonts';
import { extractInvalidStyleData, extractKeys } from './styleData';
import typography, { type TypographyToken } from './theme';

interface KitTextProps extends TextProps {
  /** Takes the colour of the text it stands in. */
  readonly inheritColor?: boolean;
  readonly forwardedRef?: Ref<Text>;
}

export interface TypographyProps extends KitTextProps {
  readonly type?: TypographyToken;
}

export interface BodyProps extends KitTextProps {
  /** A name such as "bold" or a number text such as "700"; anything else is regular. */
  readonly weight?: string;
  readonly italic?: boolean;
}

/**
 * Without a colour of its own, a nested text takes its parent's. `extractKeys` works on a copy, so
 * the cached token keeps its colour.
 */
const colored = (token: PartStyle | undefined, inheritColor?: boolean) =>
  token && inheritColor ? extractKeys(['color'], token).data : token;

export function TypographyText({ type, inheritColor, forwardedRef, style, ...others }: TypographyProps) {
  const token = useTheme(typography, 'typography').part(type ?? '');
  // Only `style` is taken from the result: here the token alone decides weight and slant.
  const merged = mergeStyles(colored(token, inheritColor), extractInvalidStyleData(style).style);
  return <Text ref={forwardedRef} {...others} style={merged} />;
}

export function Body({ weight, italic, inheritColor, forwardedRef, style, ...others }: BodyProps) {
  const own = extractInvalidStyleData(style);
  // The prop goes before the style's weight, even when it is unknown: `weight="heavy"` gives
  // regular whatever the style says.
  const wanted = weight ?? own.fontWeight;
  const name = isWeight(wanted) ? weights[wanted] : 'regular';
  // Either source is enough, so `italic={false}` does not undo an italic style.
  const slanted = italic || own.fontStyle?.toLowerCase() === 'italic';
  // Weight "700" with italic, for example, becomes `boldItalic`.
  const token = useTheme(typography, 'typography').part('body', slanted ? `${name}Italic` : name);
  return <Text ref={forwardedRef} {...others} style={mergeStyles(colored(token, inheritColor), own.style)} />;
}
