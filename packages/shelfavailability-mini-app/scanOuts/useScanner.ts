import type { SSOUser } from '@velmora/global-store';
import type { ScanErrorEvent } from '@velmora/platform/scannerView';
import { useTimedMessage } from '@velmora/ui-components/hooks';
import { useState, useSyncExternalStore } from 'react';
import type { ScanItemInfo } from '../services/records';
import { logEvent } from '../services/reporting';
import { useTexts } from '../texts';
import { createScanSession, type SessionOutcome } from './scanSession';

const REMOVED_ITEM_MESSAGE_DURATION = 3000;

/** One visit of the scan-outs screen: scans come in, and are listed, removed and completed. */
export function useScanner(user: SSOUser) {
  const t = useTexts();
  const [session] = useState(() => createScanSession(user));
  const { labels, items, isUnsaved } = useSyncExternalStore(session.subscribe, session.getVisit);
  const [qorvError, setQorvError] = useState(false);
  const [invalidShelfLabel, setInvalidShelfLabel] = useState(false);
  /** The camera's last failure, which its own view explains. */
  const [scanError, setScanError] = useState<{ errorCode?: string; errorDescription?: string }>({});
  /** The camera would read a wrong code again and again, behind the dialog that tells of it. */
  const [enabled, setEnabled] = useState(true);
  const [finishing, setFinishing] = useState<'running' | SessionOutcome>();
  const [removalMessage, showRemovalMessage] = useTimedMessage(REMOVED_ITEM_MESSAGE_DURATION);

  return {
    ...scanError,
    labels,
    scannedItems: items,
    qorvError,
    invalidShelfLabel,
    isCameraOn: enabled && finishing !== 'running' && finishing !== 'completed',
    finishing,
    isUnsaved,
    removalMessage,
    dismissLabel: session.dismiss,
    enableScanning: () => setEnabled(true),
    onScanError: ({ nativeEvent: { code, description } }: ScanErrorEvent) =>
      setScanError({ errorCode: code, errorDescription: description }),

    async scanRead(value: string) {
      setQorvError(false);
      // What the last "Done" said does not hold for this scan.
      setFinishing(current => (current === 'running' || current === 'completed' ? current : undefined));
      const found = await session.scan(value);
      if (found === 'notFound') setQorvError(true);
      if (found !== 'invalidLabel') return;
      setInvalidShelfLabel(true);
      setEnabled(false);
    },

    dismissInvalidShelfLabelScanPopup() {
      setInvalidShelfLabel(false);
      setEnabled(true);
      logEvent('scan_shelf_label');
    },

    async removeItem(item: ScanItemInfo) {
      logEvent('delete_item_clicked', { item: JSON.stringify(item) });
      const failure = await session.remove(item);
      const isListed = session.getVisit().items.some(({ gtin }) => gtin === item.gtin);
      // Scanned again meanwhile, it is not removed.
      if (!failure && isListed) return;
      showRemovalMessage(
        failure
          ? t(`scanOutsScreen.${failure}`)
          : t('scanOutsFooter.snackbar', { lastFourOfRemovedItem: item.gtin.slice(-4) }),
      );
    },

    /** A scan that is still being looked up belongs to the visit. */
    async doneScanning() {
      logEvent('done_clicked');
      setFinishing('running');
      setFinishing(await session.complete());
    },
  };
}
