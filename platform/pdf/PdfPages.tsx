'use dom';

// On phones this is a page of its own, in a web view that may be as old as any browser.
import '../builtIns';
import type { DOMProps } from 'expo/dom';
import * as pdfjs from 'pdfjs-dist/legacy/build/pdf.mjs';
import * as worker from 'pdfjs-dist/legacy/build/pdf.worker.mjs';
import { useEffect, useEffectEvent, useRef } from 'react';

// The library looks here before it tries to load a worker file, for which a packaged app has no address.
Object.assign(globalThis, { pdfjsWorker: worker });

/** On phones these cross into a web view, so they are plain values and asynchronous functions. */
interface Props {
  readonly base64: string;
  readonly horizontal: boolean;
  readonly title: string;
  readonly onLoad: (pages: number) => Promise<void>;
  readonly onError: (message: string) => Promise<void>;
  readonly dom?: DOMProps;
}

const MOST_PIXELS_ACROSS = 2000;

/** A page that keeps its place in the list, and holds pixels only while it is shown. */
function createSheet(page: pdfjs.PDFPageProxy, pixels: number) {
  const viewport = page.getViewport({ scale: pixels / page.getViewport({ scale: 1 }).width });
  const { width, height } = viewport;
  const canvas = Object.assign(document.createElement('canvas'), { width: 0, height: 0 });
  canvas.style.cssText = `flex:none;width:100%;max-height:100%;aspect-ratio:${width}/${height};object-fit:contain;scroll-snap-align:start`;
  let rendering: pdfjs.RenderTask | undefined;

  return {
    canvas,
    async show() {
      rendering ??= page.render({ canvas: Object.assign(canvas, { width, height }), viewport });
      await rendering.promise.catch(error => {
        if (!(error instanceof pdfjs.RenderingCancelledException)) throw error;
      });
    },
    hide() {
      rendering?.cancel();
      rendering = undefined;
      Object.assign(canvas, { width: 0, height: 0 });
    },
  };
}

/** Resolves once the first page can be read. A page takes up to 20 MB, so only those near the screen are rendered. */
async function renderPages(
  pdf: pdfjs.PDFDocumentProxy,
  host: HTMLElement,
  closing: AbortSignal,
  onError: (error: unknown) => void,
) {
  // Twice the screen's own: sharp enough to pinch into, and not yet ragged when scaled down.
  const pixels = Math.min(2 * devicePixelRatio * host.clientWidth, MOST_PIXELS_ACROSS) || MOST_PIXELS_ACROSS;
  const pages = await Promise.all(Array.from({ length: pdf.numPages }, (_, index) => pdf.getPage(index + 1)));
  const sheets = pages.map(page => createSheet(page, pixels));
  host.replaceChildren(...sheets.map(({ canvas }) => canvas));
  await sheets[0]?.show();
  if (closing.aborted) return;

  function follow({ target, isIntersecting }: IntersectionObserverEntry) {
    const sheet = sheets.find(({ canvas }) => canvas === target);
    if (isIntersecting) sheet?.show().catch(onError);
    else sheet?.hide();
  }
  const observer = new IntersectionObserver(changes => changes.forEach(follow), {
    root: host,
    rootMargin: '100%',
  });
  for (const { canvas } of sheets) observer.observe(canvas);
  closing.addEventListener('abort', () => observer.disconnect());
}

/** The page that holds us on a phone forbids zooming, without which a shelf plan cannot be read. */
function allowZooming() {
  const viewport = document.querySelector<HTMLMetaElement>('meta[name=viewport]');
  if (viewport) viewport.content = viewport.content.replace('user-scalable=no', 'user-scalable=yes');
}

export default function PdfPages({ base64, horizontal, title, onLoad, onError }: Props) {
  const host = useRef<HTMLDivElement>(null);
  const succeed = useEffectEvent(onLoad);
  const fail = useEffectEvent(onError);

  useEffect(() => {
    allowZooming();
    const closing = new AbortController();
    const report = (error: unknown) =>
      closing.signal.aborted || void fail(error instanceof Error ? error.message : String(error));
    const data = Uint8Array.from(atob(base64), letter => letter.charCodeAt(0));
    const task = pdfjs.getDocument({ data, isEvalSupported: false });
    task.promise
      .then(async pdf => {
        if (host.current) await renderPages(pdf, host.current, closing.signal, report);
        if (!closing.signal.aborted) await succeed(pdf.numPages);
      })
      .catch(report);
    return () => {
      closing.abort();
      void task.destroy();
    };
  }, [base64]);

  return (
    <div
      ref={host}
      role="document"
      // biome-ignore lint/a11y/noNoninteractiveTabindex: a keyboard must be able to scroll it
      tabIndex={0}
      aria-label={title}
      style={{
        position: 'absolute',
        inset: 0,
        display: 'flex',
        flexDirection: horizontal ? 'row' : 'column',
        gap: 8,
        overflow: 'auto',
        scrollSnapType: horizontal ? 'x mandatory' : undefined,
      }}
    />
  );
}
