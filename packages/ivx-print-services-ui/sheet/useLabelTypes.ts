import { useEffect, useState } from 'react';
import { getLabelTypes, setPrintBaseUrl } from '../services/printService';
import type { PrintProps } from './types';

/** Points the service at the host's address, and gives the label types on offer: none yet while they are sought. */
export function useLabelTypes({ params, printBaseUrl, env, userId, countryCode, siteId }: PrintProps) {
  const [given] = useState(params.labelTypes);
  const [found, setFound] = useState<readonly string[]>();
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks again
  useEffect(() => {
    setPrintBaseUrl(printBaseUrl, env, userId);
    if (given || !countryCode || !siteId) return;
    let isCurrent = true;
    void getLabelTypes(countryCode, siteId).then(types => isCurrent && setFound(types));
    return () => {
      isCurrent = false;
    };
  }, [printBaseUrl, env, userId, countryCode, siteId, given, attempt]);

  function retry() {
    setFound(undefined);
    setAttempt(attempt + 1);
  }

  return {
    offered: given ?? found ?? [],
    isSeeking: !given && !found && Boolean(countryCode && siteId),
    retry: found?.length === 0 ? retry : undefined,
  };
}
