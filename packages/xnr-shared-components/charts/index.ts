export * from './BarChart';
export * from './PieChart';
export * from './ProgressRing';
export type { Slice } from './slicePaths';
