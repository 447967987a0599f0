/*
 * Fetches a document and shows its pages through a renderer that is imported on demand. Both are
 * requested side by side, and the view stays empty until both have arrived. A failure of either
 * reaches `onError`, as does one that the renderer reports as text.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { toBase64 } from '../files/base64';
import { HttpClient } from '../http';
import type Pages from './PdfPages';
import type { PdfViewerProps } from './types';

async function load({ uri, headers }: PdfViewerProps['source']) {
  const [{ data }, renderer] = await Promise.all([
    new HttpClient().get<ArrayBuffer>(uri, { headers, responseType: 'arraybuffer' }),
    import('./PdfPages'),
  ]);
  return { base64: toBase64(new Uint8Array(data)), PdfPages: renderer.default };
}

export function PdfViewer({ source, horizontal = false, title, onLoad, onError, testID }: PdfViewerProps) {
  const [loaded, setLoaded] = useState<{ base64: string; PdfPages: typeof Pages }>();
  // Calls the latest `onError` without being a dependency of the effect, so a new callback does
  // not load the document again.
  const fail = useEffectEvent(onError);

  useEffect(() => {
    // Cleared on unmounting or when `source` changes, so that a slow earlier load cannot replace a
    // later document.
    let wanted = true;
    load(source).then(
      result => wanted && setLoaded(result),
      error => wanted && fail(error),
    );
    return () => {
      wanted = false;
    };
  }, [source]);

  return (
    <View style={{ flex: 1 }} testID={testID}>
      {loaded && (
        <loaded.PdfPages
          base64={loaded.base64}
          horizontal={horizontal}
          title={title}
          onLoad={async pages => onLoad(pages)}
          onError={async message => onError(new Error(message))}
          // The toolkit's own web view cannot be pinched on Android.
          dom={{ style: { flex: 1 }, useExpoDOMWebView: false }}
        />
      )}
    </View>
  );
}
