export * from './choices';
export * from './Dropdown';
export * from './FieldFrame';
export * from './Input';
export * from './Segmented';
export * from './TextField';
