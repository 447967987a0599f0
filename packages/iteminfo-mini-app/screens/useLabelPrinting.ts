import { useSelector } from '@velmora/global-store';
import type { PrintProps } from '@velmora/ivx-print-services-ui';
import { bestEffortStorage } from '@velmora/platform/storage';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { SERVICE_NAME_PRINT } from '../constants/codes';
import { TEXTS } from '../constants/texts';
import { discoveryService } from '../services/discoveryService';
import { limitTags, macKey, tagKey } from '../services/printKeys';
import { itemInfoImageSelector, itemInfoSelector } from '../state/selectors';
import { appConfigSelector, envSelector, userSelector } from '../state/shellSelectors';

/** The text stored under a key, and the way to change it. Each belongs to its key, so none shows under the next. */
function useStoredText(key: string) {
  const [held, setHeld] = useState<{ readonly key: string; readonly text: string | null }>();
  useEffect(() => {
    let isCurrent = true;
    void bestEffortStorage
      .getItem(key)
      .then(text => isCurrent && setHeld(current => (current?.key === key ? current : { key, text })));
    return () => {
      isCurrent = false;
    };
  }, [key]);

  function set(text: string) {
    setHeld(current => (current && current.key !== key ? current : { key, text }));
    void bestEffortStorage.setItem(key, text);
  }
  return [(held?.key === key && held.text) || undefined, set] as const;
}

const getPrintBaseUrl = () => discoveryService.getBaseUrlSync(SERVICE_NAME_PRINT);

/** The props of the print sheet for the item on show; none while labels cannot be printed. */
export function useLabelPrinting() {
  const user = useSelector(userSelector);
  const env = useSelector(envSelector);
  const { enablePrint } = useSelector(appConfigSelector);
  const { itemDescription, itemNumber, primeGtinWithoutCheckDigit, isLoading, error } =
    useSelector(itemInfoSelector);
  const { primaryProductImageURL } = useSelector(itemInfoImageSelector);
  const printBaseUrl = useSyncExternalStore(discoveryService.onChange, getPrintBaseUrl);
  const [isWanted, setIsOpen] = useState(false);
  const [macAddress, setMacAddress] = useStoredText(macKey(user));
  const [tagId, setTagId] = useStoredText(tagKey(user, itemNumber));

  // This function is the one of the render in which the job was sent, so its store, user and item are too.
  const onPrintSubmit: PrintProps['onPrintSubmit'] = async result => {
    const printedTag = (await result)?.data?.tagID;
    if (!printedTag) return;
    await limitTags();
    setTagId(String(printedTag));
  };

  const isAvailable = enablePrint && printBaseUrl !== undefined;
  const hasLabels = isAvailable && !error;
  const isOpen = hasLabels && isWanted;

  const sheet: PrintProps = {
    params: {
      itemDescription,
      imgUrl: primaryProductImageURL,
      itemNumber: String(itemNumber),
      gtin: primeGtinWithoutCheckDigit === TEXTS.NONE ? '' : primeGtinWithoutCheckDigit,
      backroomCaseLabelId: tagId,
    },
    userId: user.userId,
    countryCode: user.countryCode,
    siteId: user.siteId,
    env,
    printBaseUrl,
    printMacAddress: macAddress,
    showPrintModal: isOpen,
    isItemLoading: isLoading,
    reopenPrint: () => setIsOpen(true),
    onPrintClose: () => setIsOpen(false),
    onMacAddressChange: setMacAddress,
    onPrintSubmit,
  };

  return { sheet: isAvailable ? sheet : undefined, hasLabels, isOpen, setIsOpen, setMacAddress };
}
