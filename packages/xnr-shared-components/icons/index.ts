export { type Drawing, type IconProps, ImageIcon } from './ImageIcon';
export * from './icons';
