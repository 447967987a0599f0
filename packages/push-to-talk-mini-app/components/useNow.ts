import { useEffect, useState } from 'react';

const TICK_MS = 30_000;

/** The time, for ages that must go on growing while their page stays open. */
export function useNow() {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), TICK_MS);
    return () => clearInterval(timer);
  }, []);
  return now;
}
