/** A finger that has moved less may still be tapping. */
const TAP_SLOP = 8;

/** Whether anything between the finger and the frame could still scroll back up. */
function isScrolled(event: TouchEvent, frame: HTMLElement) {
  const path = event.composedPath();
  return path.slice(0, path.indexOf(frame)).some(node => node instanceof Element && node.scrollTop > 0);
}

/** Follows a finger that pulls the frame's content down from its top, until the returned function is called. */
export function watchPulls(
  frame: HTMLElement,
  onPull: (distance: number) => void,
  onRelease: (distance: number) => void,
) {
  let stroke = new AbortController();

  const follow = (start: Touch) => {
    stroke.abort();
    stroke = new AbortController();
    const options = { passive: false, signal: stroke.signal };
    let distance: number | undefined;

    const end = (pulled: number) => {
      stroke.abort();
      onRelease(pulled);
    };

    const move = (event: TouchEvent) => {
      const { clientX, clientY } = event.touches[0] ?? start;
      const down = clientY - start.clientY;
      if (distance === undefined) {
        const sideways = Math.abs(clientX - start.clientX);
        if (Math.hypot(down, sideways) < TAP_SLOP) return;
        // Scrolling, or a sideways swipe.
        if (down < sideways) return end(0);
      }
      // Or the browser would reload the whole page.
      if (event.cancelable) event.preventDefault();
      distance = Math.max(down, 0);
      onPull(distance);
    };

    // On the touched element: it keeps getting the stroke's events even when a render takes it off the page.
    const touched = start.target as HTMLElement;
    touched.addEventListener('touchmove', move, options);
    touched.addEventListener('touchend', () => end(distance ?? 0), options);
    touched.addEventListener('touchcancel', () => end(0), options);
  };

  const begin = (event: TouchEvent) => {
    const finger = event.touches[0];
    if (finger && event.touches.length === 1 && !isScrolled(event, frame)) follow(finger);
  };

  // Not passive, or the moves that follow could not be kept from the browser.
  frame.addEventListener('touchstart', begin, { passive: false });
  return () => {
    frame.removeEventListener('touchstart', begin);
    stroke.abort();
  };
}
