import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Exported as `WebPage`: shows an HTML text that the app holds in memory. Its scripts do not run. */
export interface WebPageProps {
  readonly html: string;
  /** What a screen reader calls the page. */
  readonly title: string;
  readonly onLoad?: () => void;
  readonly testID?: string;
}

export interface WebViewHandle {
  /** Runs a script in the page. A browser can do that only for an `html` source. */
  injectJavaScript(script: string): void;
  goBack(): void;
  goForward(): void;
}

export interface WebViewHistory {
  readonly canGoBack: boolean;
  readonly canGoForward: boolean;
}

/**
 * Exported as `WebView`: a page whose scripts run, with no way to the app's storage.
 * A browser keeps other sites' pages closed to us: for a `uri` it injects nothing and reports neither messages,
 * history nor errors. A page that fails there shows the browser's own notice and counts as loaded.
 */
export interface WebViewProps {
  /** An empty text or address shows a blank page. */
  readonly source: { readonly html: string } | { readonly uri: string };
  /** What a screen reader calls the page. */
  readonly title: string;
  /** Runs after each load. */
  readonly injectedJavaScript?: string;
  /** What the page passed to `window.ReactNativeWebView.postMessage`. */
  readonly onMessage?: (text: string) => void;
  readonly onLoadStart?: () => void;
  /** From 0 to 1. */
  readonly onLoadProgress?: (progress: number) => void;
  readonly onLoad?: () => void;
  /** The page could not be reached, or came with an error status. */
  readonly onError?: (description: string) => void;
  readonly onNavigationStateChange?: (history: WebViewHistory) => void;
  readonly style?: StyleProp<ViewStyle>;
  readonly testID?: string;
  readonly ref?: Ref<WebViewHandle>;
}
