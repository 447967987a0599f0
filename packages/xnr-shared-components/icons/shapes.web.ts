// Icons and spinners are in the start, and a browser draws them by itself: the drawing library comes with the charts.
export const Circle = 'circle';
export const Path = 'path';
export const Svg = 'svg';
