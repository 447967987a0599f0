import type { WebPageProps } from './types';

const fillParent = { flex: 1, width: '100%', border: 0 };

export function WebPage({ html, title, onLoad, testID }: WebPageProps) {
  return (
    <iframe
      srcDoc={html}
      // Sharing the origin lets the page load the app's fonts. It is safe only as long as scripts stay forbidden.
      sandbox="allow-same-origin"
      title={title}
      onLoad={() => onLoad?.()}
      data-testid={testID}
      style={fillParent}
    />
  );
}
