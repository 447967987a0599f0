/*
 * Shows the time off requests carried in the route's parameters as one card, or an error banner
 * when they cannot be read. The payload is JSON text that is parsed and transformed at each
 * render, with the store's time zone as the second input. A failure is also logged, from an
 * effect, so that rendering itself has no side effect.
 */
import { useRoute } from '@react-navigation/native';
import { useSelector } from '@velmora/global-store';
import { useEffect } from 'react';
import { ErrorBanner } from '../components/banners';
import { Card } from '../components/Card';
import { sendNonFatalLogs } from '../shared/logging';
import { GlobalSelectors } from '../state/globalSelectors';
import { TimeSelectors } from '../state/time';
import { useTexts } from '../texts';
import { TimeOffPage } from '../timeOff/components/TimeOffPage';
import { TorInbox } from '../timeOff/components/TorInbox';
import { transformTorInboxRequestData } from '../timeOff/records/requestCards';

interface NavProps {
  readonly customPayload?: { readonly data?: string };
}

/** All of the payload's requests, or nothing when any of it cannot be read. */
function readRequests(props: NavProps | undefined, zone: string | undefined) {
  try {
    // Parsing and transforming share one try, so an error in either drops the whole list and no
    // partial card is shown.
    return transformTorInboxRequestData(JSON.parse(props?.customPayload?.data ?? ''), zone);
  } catch {
    return undefined;
  }
}

/** The requests that a notification tells of. */
export function TorInboxScreen() {
  const t = useTexts();
  const props = (useRoute().params as { NavProps?: NavProps } | undefined)?.NavProps;
  // The global zone stands in only while the time state has none.
  const zone = useSelector(state => TimeSelectors.getTimeZone(state) ?? GlobalSelectors.getTimeZoneId(state));
  const requests = readRequests(props, zone);
  // A boolean keeps the effect quiet: it logs again only when readability or props change, not at
  // each render.
  const isUnreadable = !requests;
  useEffect(() => {
    if (isUnreadable) sendNonFatalLogs(`Error parsing Inbox TOR with nav props: ${JSON.stringify(props)}`);
  }, [isUnreadable, props]);

  return (
    <TimeOffPage title={t('tor.torTitle')}>
      {requests ? (
        <Card>
          {requests.map((request, index) => (
            <TorInbox key={index} request={request} hideBottomBorder={index === requests.length - 1} />
          ))}
        </Card>
      ) : (
        <ErrorBanner errorText={t('tor.inboxError')} />
      )}
    </TimeOffPage>
  );
}
