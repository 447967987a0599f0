import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { type ItemInfoRoutes, ROUTES } from '../routes';
import type { Scan } from '../services/processBarcode';
import { TelemetryConstants, telemetryService } from '../services/telemetryService';
import { searchFor } from './scanning';

/** For the screens that hand a search to the item screen, going back to it if it is open. */
export function useOpenItem() {
  const navigation = useNavigation<NavigationProp<ItemInfoRoutes>>();

  const openItem = (upc: string, barcodeType?: string) =>
    navigation.navigate(ROUTES.INFORMATION_PAGE, searchFor(upc, barcodeType));

  function openScannedItem(scan: Scan) {
    telemetryService.event(TelemetryConstants.SCANNED, { ...scan });
    openItem(scan.value);
  }

  return { openItem, openScannedItem };
}
