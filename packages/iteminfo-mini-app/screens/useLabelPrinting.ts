import { useSelector } from '@velmora/global-store';
import type { PrintProps } from '@velmora/ivx-print-services-ui';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { SERVICE_NAME_PRINT } from '../constants/codes';
import { TEXTS } from '../constants/texts';
import { discoveryService } from '../services/discoveryService';
import { macKey, printStorage, tagKey } from '../services/printStorage';
import { itemInfoImageSelector, itemInfoSelector } from '../state/selectors';
import { appConfigSelector, envSelector, userSelector } from '../state/shellSelectors';

/** The text stored under a key, until another is set. Each belongs to its key, so none shows under the next. */
function useStoredText(key: string) {
  const [held, setHeld] = useState<{ readonly key: string; readonly text: string | null }>();
  useEffect(() => {
    let isCurrent = true;
    void printStorage.read(key).then(text => isCurrent && setHeld({ key, text }));
    return () => {
      isCurrent = false;
    };
  }, [key]);

  const set = (text: string) =>
    setHeld(current => (current && current.key !== key ? current : { key, text }));
  return [(held?.key === key && held.text) || undefined, set] as const;
}

const getPrintBaseUrl = () => discoveryService.getBaseUrlSync(SERVICE_NAME_PRINT);

/** The props of the print sheet for the item on show; none while labels cannot be printed. */
export function useLabelPrinting() {
  const user = useSelector(userSelector);
  const env = useSelector(envSelector);
  const { enablePrint } = useSelector(appConfigSelector);
  const { itemDescription, itemNumber, primeGtinWithoutCheckDigit } = useSelector(itemInfoSelector);
  const { primaryProductImageURL } = useSelector(itemInfoImageSelector);
  const printBaseUrl = useSyncExternalStore(discoveryService.onChange, getPrintBaseUrl);
  const [isOpen, setIsOpen] = useState(false);
  const [macAddress, setMacAddress] = useStoredText(macKey(user));
  const [tagId, setTagId] = useStoredText(tagKey(user, itemNumber));

  // This function is the one of the render in which the job was sent, so its store, user and item are too.
  const onPrintSubmit: PrintProps['onPrintSubmit'] = async result => {
    const printedTag = (await result)?.data?.tagID;
    await printStorage.write(macKey(user), macAddress ?? '');
    if (!printedTag) return;
    setTagId(String(printedTag));
    await printStorage.write(tagKey(user, itemNumber), String(printedTag));
  };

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
    reopenPrint: () => setIsOpen(true),
    onPrintClose: () => setIsOpen(false),
    onMacAddressChange: setMacAddress,
    onPrintSubmit,
  };
  const isAvailable = enablePrint && printBaseUrl !== undefined;

  return { sheet: isAvailable ? sheet : undefined, isOpen: isAvailable && isOpen, setIsOpen, setMacAddress };
}
