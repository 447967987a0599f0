import { WebView } from 'react-native-webview';
import type { WebPageProps } from './types';

export function WebPage({ html, title, onLoad, testID }: WebPageProps) {
  return (
    <WebView
      source={{ html }}
      javaScriptEnabled={false}
      accessibilityLabel={title}
      onLoad={onLoad}
      testID={testID}
    />
  );
}
