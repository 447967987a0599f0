export * from './CircularIndicator';
export * from './ErrorComponent';
export * from './formats';
export * from './LoadingGlimmet';
export * from './labels';
export * from './Query';
export * from './titles';
export * from './values';
