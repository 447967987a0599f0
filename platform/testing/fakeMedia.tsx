import { useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { Capture } from '../capture/types';
import type { DrawingCanvasProps } from '../drawing/types';
import type { PdfViewerProps } from '../pdf/types';
import type { VideoProps } from '../video/types';
import type { WebViewProps } from '../webPage/types';

const nothingYet = () => ({
  /** What web views were told: the scripts to run, and "back" or "forward". */
  scripts: [] as string[],
  historySteps: [] as string[],
  /** Where videos were told to go. */
  seeks: [] as number[],
  /** The temporary pictures that exist. */
  pictures: new Set<string>(),
  picturesTaken: 0,
  capturesFail: false,
});

/**
 * Web views, videos, PDFs and drawings in a unit test. Each is a plain view that holds its properties, so a test
 * plays the other side with `fireEvent(screen.getByTestId('map'), 'message', text)`.
 */
export const fakeMedia = {
  ...nothingYet(),
  reset() {
    Object.assign(fakeMedia, nothingYet());
  },
};

async function takePicture() {
  if (fakeMedia.capturesFail) throw new Error('The screen could not be captured');
  const address = `file:///pictures/${++fakeMedia.picturesTaken}.jpg`;
  fakeMedia.pictures.add(address);
  return address;
}

export const capture: Capture = {
  screen: takePicture,
  view: takePicture,
  release: address => void fakeMedia.pictures.delete(address),
  async attach(form, field, address) {
    if (!fakeMedia.pictures.has(address)) throw new Error(`${address} does not exist`);
    form.append(field, address);
  },
};

export function WebView({ ref, ...props }: WebViewProps) {
  useImperativeHandle(ref, () => ({
    injectJavaScript: script => void fakeMedia.scripts.push(script),
    goBack: () => void fakeMedia.historySteps.push('back'),
    goForward: () => void fakeMedia.historySteps.push('forward'),
  }));
  return <View accessibilityLabel={props.title} {...props} />;
}

export function Video({ ref, ...props }: VideoProps) {
  useImperativeHandle(ref, () => ({ seek: seconds => void fakeMedia.seeks.push(seconds) }));
  return <View {...props} />;
}

export const PdfViewer = (props: PdfViewerProps) => <View {...props} />;

export function DrawingCanvas({ ref, ...props }: DrawingCanvasProps) {
  useImperativeHandle(ref, () => ({ undo: () => props.onStrokesChange(0), save: takePicture }));
  return <View {...props} />;
}
