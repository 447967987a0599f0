export { DrawingCanvas } from './DrawingCanvas';
export type { DrawingCanvasProps, DrawingHandle, SaveOptions } from './types';
