export * from './CircularProgressIndicator';
export * from './LinearProgressIndicator';
export * from './ProgressTracker';
export * from './Ratings';
export * from './Scrollbar';
export * from './Spinner';
export * from './SpinnerCover';
export * from './Variants';
