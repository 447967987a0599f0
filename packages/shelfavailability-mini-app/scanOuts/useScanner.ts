import type { SSOUser } from '@velmora/global-store';
import type { ScanErrorEvent } from '@velmora/platform/scannerView';
import { useTimedMessage } from '@velmora/ui-components/hooks';
import { useRef, useState, useSyncExternalStore } from 'react';
import type { ScanItemInfo } from '../services/records';
import { logEvent } from '../services/reporting';
import { useTexts } from '../texts';
import { lookUpScan } from './lookUpScan';
import { createScanSession, type SessionOutcome } from './scanSession';

const REMOVED_ITEM_MESSAGE_DURATION = 3000;

/** One visit of the scan-outs screen: scans come in, and are listed, removed and completed. */
export function useScanner(user: SSOUser) {
  const t = useTexts();
  const [session] = useState(() => createScanSession(user));
  const scannedItems = useSyncExternalStore(session.subscribe, session.getItems);
  const [qorvError, setQorvError] = useState(false);
  const [invalidShelfLabel, setInvalidShelfLabel] = useState(false);
  /** The camera's last failure, which its own view explains. */
  const [scanError, setScanError] = useState<{ errorCode?: string; errorDescription?: string }>({});
  const [enabled, setEnabled] = useState(true);
  const [finishing, setFinishing] = useState<'running' | SessionOutcome>();
  const [removalMessage, showRemovalMessage] = useTimedMessage(REMOVED_ITEM_MESSAGE_DURATION);
  const lookup = useRef<Promise<void>>(undefined);
  const isScanning = enabled && finishing !== 'running' && finishing !== 'completed';

  function scanRead(value: string) {
    if (!isScanning || lookup.current) return;
    setEnabled(false);
    setQorvError(false);
    // What the last "Done" said does not hold for this scan.
    setFinishing(undefined);
    lookup.current = lookUpScan(user, value).then(found => {
      lookup.current = undefined;
      if (found === 'invalidLabel') return setInvalidShelfLabel(true);
      if (found === 'notFound') setQorvError(true);
      else session.add(found);
      setEnabled(true);
    });
  }

  return {
    ...scanError,
    scannedItems,
    qorvError,
    invalidShelfLabel,
    isScanning,
    finishing,
    removalMessage,
    scanRead,
    enableScanning: () => setEnabled(true),
    onScanError: ({ nativeEvent: { code, description } }: ScanErrorEvent) =>
      setScanError({ errorCode: code, errorDescription: description }),

    dismissInvalidShelfLabelScanPopup() {
      setInvalidShelfLabel(false);
      setEnabled(true);
      logEvent('scan_shelf_label');
    },

    async removeItem(item: ScanItemInfo) {
      logEvent('delete_item_clicked', { item: JSON.stringify(item) });
      const isRemoved = await session.remove(item);
      showRemovalMessage(
        isRemoved
          ? t('scanOutsFooter.snackbar', { lastFourOfRemovedItem: item.gtin.slice(-4) })
          : t('scanOutsScreen.notRemoved'),
      );
    },

    /** A scan that is still being looked up belongs to the visit. */
    async doneScanning() {
      logEvent('done_clicked');
      setFinishing('running');
      await lookup.current;
      setFinishing(await session.complete());
    },
  };
}
