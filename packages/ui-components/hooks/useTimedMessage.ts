import { useCallback, useEffect, useState } from 'react';

/**
 * A message, such as a snackbar's, that goes by itself: `const [message, show] = useTimedMessage(3000)`.
 * Showing one again starts its time anew; `show()` without a message hides it.
 */
export function useTimedMessage<Message = string>(shownMs: number) {
  const [shown, setShown] = useState<{ readonly message?: Message }>({});

  useEffect(() => {
    if (shown.message === undefined) return;
    // The next one may have been shown just now, and not have stopped this timer yet.
    const timer = setTimeout(() => setShown(current => (current === shown ? {} : current)), shownMs);
    return () => clearTimeout(timer);
  }, [shown, shownMs]);

  const show = useCallback((message?: Message) => setShown({ message }), []);
  return [shown.message, show] as const;
}
