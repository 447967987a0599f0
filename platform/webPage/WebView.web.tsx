import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { BRIDGE, isWebAddress, sandboxFor } from './sandbox';
import type { WebViewProps } from './types';

const fillParent = { position: 'absolute', width: '100%', height: '100%', border: 0 } as const;

export function WebView({ source, title, style, testID, ref, injectedJavaScript, ...events }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const html = 'html' in source ? source.html : '';
  const uri = 'uri' in source ? source.uri : '';
  const hasPage = !!html || isWebAddress(uri);

  function run(script: string) {
    if (html) frame.current?.contentWindow?.postMessage({ run: script }, '*');
  }

  // The browser's own back button already walks through the pages of a frame.
  useImperativeHandle(ref, () => ({ injectJavaScript: run, goBack() {}, goForward() {} }));

  const hear = useEffectEvent(({ source: sender, data }: MessageEvent) => {
    const isOurs = !!sender && sender === frame.current?.contentWindow;
    if (isOurs && typeof data?.webView === 'string') events.onMessage?.(data.webView);
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const announce = useEffectEvent(() =>
    hasPage ? events.onLoadStart?.() : events.onError?.('This is no web address'),
  );
  useEffect(() => {
    if (html || uri) announce();
  }, [html, uri]);

  function onLoad() {
    if (injectedJavaScript) run(injectedJavaScript);
    events.onLoadProgress?.(1);
    events.onLoad?.();
  }

  return (
    <View style={[{ flex: 1 }, style]}>
      {hasPage && (
        <iframe
          // A frame that is given another page would add a step to the browser's history.
          key={html || uri}
          ref={frame}
          {...(html ? { srcDoc: html + BRIDGE } : { src: uri })}
          sandbox={sandboxFor(uri, location.origin)}
          allow="fullscreen"
          title={title}
          onLoad={onLoad}
          data-testid={testID}
          data-html2canvas-ignore
          style={fillParent}
        />
      )}
    </View>
  );
}
