/** A sandboxed page cannot be reached into, so scripts go in and texts come out as messages. */
export const BRIDGE = `<script>
window.ReactNativeWebView = { postMessage: text => parent.postMessage({ webView: String(text) }, '*') };
addEventListener('message', event => {
  if (event.source === parent && typeof event.data?.run === 'string') (0, eval)(event.data.run);
});
</script>`;

export const isWebAddress = (uri: string) => /^https?:\/\//i.test(uri) && URL.canParse(uri);

/** Only another site's page keeps its origin, and with it its own storage. Any other would get the app's. */
export function sandboxFor(uri: string, appOrigin: string) {
  if (!uri) return 'allow-scripts';
  const isForeign = new URL(uri).origin !== appOrigin;
  return `allow-scripts allow-forms allow-popups${isForeign ? ' allow-same-origin' : ''}`;
}
