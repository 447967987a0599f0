import type { HttpHeaders } from '../http';

/** Exported as `PdfViewer`: fetches a document and fills its parent with the pages. */
export interface PdfViewerProps {
  /** A new record loads the document anew. */
  readonly source: { readonly uri: string; readonly headers: HttpHeaders };
  /** The pages side by side. */
  readonly horizontal?: boolean;
  /** What a screen reader calls the document. */
  readonly title: string;
  /** The first page can be seen. */
  readonly onLoad: (pages: number) => void;
  readonly onError: (error: unknown) => void;
  readonly testID?: string;
}
