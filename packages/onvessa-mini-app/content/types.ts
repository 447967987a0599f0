import type { Images } from '../images';

export type ImageKey = keyof typeof Images;

/** A text, or a lead-in with the sentence that follows it. */
export type Line = string | { readonly tip: string; readonly note: string };

export interface Section {
  readonly imageUri?: ImageKey;
  readonly title?: string;
  readonly items?: readonly Line[];
  readonly description?: string;
}

export type HistoryBlock =
  | { readonly type: 'image'; readonly uri: ImageKey; readonly height?: number }
  | { readonly type: 'text' | 'textHeader' | 'textSubHeader' | 'descText2'; readonly text: string }
  | { readonly type: 'space' };

export interface FaqEntry {
  readonly id: number;
  readonly title: string;
  readonly details: string;
  /** A link to the profile that ends `details`, and the full stop after it. */
  readonly hyperlinkDetails?: string;
  readonly dot?: string;
  readonly subDetails?: readonly string[];
}
