import { useImperativeHandle, useRef } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import { environment } from '../settings';
import type { WebViewProps } from './types';

// Any other scheme is handed to the system, so that a phone link in a page opens the dialler.
const SHOWN_IN_PLACE = ['http://*', 'https://*', 'about:*'];

function pageOf(source: WebViewProps['source']) {
  if ('html' in source) return source;
  if (!source.uri) return { html: '' };
  // Both systems block a page without TLS, except in development. Links without a scheme come as "http".
  return { uri: environment === 'dev' ? source.uri : source.uri.replace(/^http:/i, 'https:') };
}

export function WebView({ source, title, style, testID, ref, injectedJavaScript, ...events }: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  useImperativeHandle(ref, () => ({
    injectJavaScript: script => view.current?.injectJavaScript(script),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
  }));

  return (
    <NativeWebView
      ref={view}
      source={pageOf(source)}
      originWhitelist={'html' in source ? ['*'] : SHOWN_IN_PLACE}
      // The next person to hold the device must not find themselves signed in to a site as the last one.
      incognito={'uri' in source}
      // No page of ours needs to know where somebody is, or to see and hear them. On Android the library refuses
      // camera and microphone only once `refuseCapture.cjs` has changed it.
      geolocationEnabled={false}
      mediaCapturePermissionGrantType="deny"
      injectedJavaScript={injectedJavaScript}
      onMessage={({ nativeEvent }) => events.onMessage?.(nativeEvent.data)}
      onLoadStart={() => events.onLoadStart?.()}
      onLoadProgress={({ nativeEvent }) => events.onLoadProgress?.(nativeEvent.progress)}
      onLoad={() => events.onLoad?.()}
      onError={({ nativeEvent }) => events.onError?.(nativeEvent.description)}
      onHttpError={({ nativeEvent }) => events.onError?.(`Status ${nativeEvent.statusCode}`)}
      onNavigationStateChange={({ canGoBack, canGoForward }) =>
        events.onNavigationStateChange?.({ canGoBack, canGoForward })
      }
      domStorageEnabled
      allowsFullscreenVideo
      nestedScrollEnabled
      directionalLockEnabled={false}
      automaticallyAdjustContentInsets={false}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      accessibilityLabel={title}
      containerStyle={style}
      testID={testID}
    />
  );
}
