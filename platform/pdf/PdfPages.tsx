'use dom';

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

async function renderPages(pdf: pdfjs.PDFDocumentProxy, host: HTMLElement) {
  // Twice the screen's own: sharp enough to pinch into, and not yet ragged when scaled down.
  const pixels = Math.min(2 * devicePixelRatio * host.clientWidth, MOST_PIXELS_ACROSS);
  host.replaceChildren();
  for (let number = 1; number <= pdf.numPages; number++) {
    const page = await pdf.getPage(number);
    const viewport = page.getViewport({
      scale: (pixels || MOST_PIXELS_ACROSS) / page.getViewport({ scale: 1 }).width,
    });
    const { width, height } = viewport;
    const canvas = Object.assign(document.createElement('canvas'), { width, height });
    canvas.style.cssText = 'flex:none;width:100%;max-height:100%;object-fit:contain;scroll-snap-align:start';
    host.append(canvas);
    await page.render({ canvas, viewport }).promise;
  }
  return pdf.numPages;
}

export default function PdfPages({ base64, horizontal, title, onLoad, onError }: Props) {
  const host = useRef<HTMLDivElement>(null);
  const succeed = useEffectEvent(onLoad);
  const fail = useEffectEvent(onError);

  useEffect(() => {
    let wanted = true;
    const data = Uint8Array.from(atob(base64), letter => letter.charCodeAt(0));
    const task = pdfjs.getDocument({ data, isEvalSupported: false });
    task.promise
      .then(async pdf => wanted && host.current && succeed(await renderPages(pdf, host.current)))
      .catch(error => (wanted ? fail(String(error?.message ?? error)) : undefined));
    return () => {
      wanted = false;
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
