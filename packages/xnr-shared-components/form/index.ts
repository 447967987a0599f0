export * from './choices';
export * from './Dropdown';
export * from './FieldFrame';
export * from './Segmented';
export * from './TextField';
