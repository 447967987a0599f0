export * from './Collapse';
export * from './Divider';
export * from './Fade';
export * from './ItemImagePlaceholder';
export * from './Skeleton';
export * from './SolidCard';
