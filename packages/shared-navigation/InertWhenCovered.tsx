import { useNavigationState } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

/**
 * For the browser. The stack hides a covered card from screen readers, but under a see-through one the keyboard,
 * or a scanner's closing Enter, could still reach its buttons.
 */
export function InertWhenCovered({ routeKey }: { readonly routeKey: string }) {
  const isCovered = useNavigationState(({ routes, index }) => routes[index]?.key !== routeKey);
  const marker = useRef<HTMLSpanElement>(null);

  useEffect(() => {
    const card = isCovered ? marker.current?.closest<HTMLElement>('[aria-hidden=true]') : undefined;
    if (!card) return;
    card.inert = true;
    return () => {
      card.inert = false;
    };
  }, [isCovered]);

  return <span ref={marker} hidden />;
}
