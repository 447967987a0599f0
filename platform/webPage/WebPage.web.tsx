import type { WebPageProps } from './types';

const fillParent = { flex: 1, width: '100%', border: 0 };

function lendFonts({ contentDocument: page }: HTMLIFrameElement) {
  const rules = [...document.querySelectorAll('style')].flatMap(({ sheet }) => [...(sheet?.cssRules ?? [])]);
  const faces = rules.filter(rule => rule instanceof CSSFontFaceRule).map(({ cssText }) => cssText);
  page?.head.append(Object.assign(page.createElement('style'), { textContent: faces.join('') }));
}

export function WebPage({ html, title, onLoad, testID }: WebPageProps) {
  return (
    <iframe
      srcDoc={html}
      // Sharing the origin lets the page use the app's fonts. It is safe only as long as scripts stay forbidden.
      sandbox="allow-same-origin"
      title={title}
      onLoad={({ currentTarget }) => {
        lendFonts(currentTarget);
        onLoad?.();
      }}
      data-testid={testID}
      style={fillParent}
    />
  );
}
