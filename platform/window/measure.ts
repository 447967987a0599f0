import { Platform, type View } from 'react-native';

type OnMeasured = (x: number, y: number, width: number, height: number) => void;

/** Where a view stands in the app's window, which in a browser may be a column in the middle of the page. */
export function measureInWindow(view: View | null, onMeasured: OnMeasured) {
  view?.measureInWindow((x, y, width, height) => {
    const left = Platform.OS === 'web' ? document.body.getBoundingClientRect().left : 0;
    onMeasured(x - left, y, width, height);
  });
}
