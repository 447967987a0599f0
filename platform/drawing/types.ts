import type { Ref } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';

export interface SaveOptions {
  /** Where a phone keeps the file, below its temporary folder. */
  readonly folder: string;
  /** With its ending. */
  readonly fileName: string;
}

export interface DrawingHandle {
  /** Removes the last stroke. */
  undo(): void;
  /** The picture with its strokes as a JPEG. Resolves to an address that `capture` can attach and release. */
  save(options: SaveOptions): Promise<string>;
}

/** Exported as `DrawingCanvas`: a picture, scaled to fit, to draw on with a finger. */
export interface DrawingCanvasProps {
  readonly picture: string;
  readonly strokeColor: string;
  readonly strokeWidth: number;
  /** After each finished or undone stroke. */
  readonly onStrokesChange: (count: number) => void;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
  readonly ref?: Ref<DrawingHandle>;
}

export interface Stroke {
  readonly color: string;
  readonly width: number;
  /** SVG path data, in the points of the picture as it is shown. */
  readonly path: string;
}

export interface Drawing {
  readonly view: View;
  readonly picture: string;
  readonly shownWidth: number;
  readonly strokes: readonly Stroke[];
}
