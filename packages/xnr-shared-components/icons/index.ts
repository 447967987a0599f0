export { type Drawing, type IconProps, ImageIcon } from './ImageIcon';
export * from './icons';
export { Circle, Path, Svg } from './shapes';
