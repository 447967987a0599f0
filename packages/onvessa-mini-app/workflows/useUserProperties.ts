import { getSiteConfigData, useSelector } from '@velmora/global-store';
import { telemetry } from '@velmora/platform/telemetry';
import { useEffect } from 'react';
import { getCandidateData } from '../state/candidate';

/** Tells telemetry who is in the onboarding. */
export function useUserProperties(flow: 'guest' | 'loading' | 'candidate') {
  const { candidateStatus } = useSelector(getCandidateData);
  const site = useSelector(getSiteConfigData);

  useEffect(() => {
    if (flow !== 'loading') telemetry.setUserProperty('preHireFlow', flow);
    if (flow !== 'candidate') return;
    telemetry.setUserProperty('preHireStatus', String(candidateStatus));
    telemetry.setUserProperties({
      countryCode: String(site?.country),
      division: String(site?.division?.description),
      regionNbr: String(site?.storeAlignment?.region),
      site: String(site?.siteId),
    });
  }, [flow, candidateStatus, site]);
}
