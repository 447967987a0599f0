export * from '../spinner/Spinner';
export * from '../spinner/SpinnerCover';
export * from './CircularProgressIndicator';
export * from './LinearProgressIndicator';
export * from './ProgressTracker';
export * from './Ratings';
export * from './Scrollbar';
export * from './Variants';
