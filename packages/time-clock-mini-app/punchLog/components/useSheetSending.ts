import { latestOnly } from '@velmora/global-store';
import { useEffect, useState } from 'react';

/**
 * For a sheet that stays open while it sends. Call what it gives before each sending: `isLatest` then tells whether the
 * sheet still shows that one. Answers come late, and by then its screen may have gone, or the next sheet be open.
 */
export function useSheetSending() {
  const [startSending] = useState(latestOnly);
  useEffect(() => () => void startSending(), [startSending]);
  return startSending;
}
