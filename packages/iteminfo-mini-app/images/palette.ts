/*
 * Gives the pictures their shared colours, barcode shape and line style, mostly from the theme's
 * colour scale.
 */
import { ColorScale } from '@velmora/xnr-shared-components/theme';

export const palette = {
  sky: ColorScale.blue[10],
  lightBlue: ColorScale.blue[30],
  blue: ColorScale.blue[100],
  deepBlue: ColorScale.blue[130],
  ink: ColorScale.blue[160],
  yellow: ColorScale.glimmet[100],
  white: ColorScale.white,
  coral: '#f9785b',
  beam: '#de1c24',
  carton: '#e8b880',
  cartonShade: '#cf9a5c',
};

/** Eight bars in a box of 36 by 22 units. */
export const BARS =
  'M0 0h3v22H0zM5 0h1.5v22H5zM9 0h4v22H9zM15 0h1.5v22H15zM19 0h2.5v22H19zM24 0h1.5v22H24zM28 0h4v22h-4zM34 0h2v22h-2z';

/**
 * Spread onto open paths; without `fill: 'none'` SVG would fill the area they span with black.
 */
export const ROUND_LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
