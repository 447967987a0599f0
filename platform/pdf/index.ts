export { PdfViewer } from './PdfViewer';
export type * from './types';
