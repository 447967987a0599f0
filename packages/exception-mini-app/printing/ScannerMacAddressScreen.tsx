/*
 * Reads a printer's address with the camera, keeps it, and returns to the screen the user came
 * from with the print sheet open again.
 */
import { useDispatch } from '@velmora/global-store';
import { useLayoutEffect, useState } from 'react';
import { CameraArea } from '../components/CameraArea';
import { ScannerHeaderRight } from '../components/ScannerHeaderRight';
import { useInvestigationError } from '../components/useInvestigationError';
import type { ScreenProps } from '../constants';
import { showPrinterModal } from '../state/actions';
import { keepPrinterAddress } from './printerAddress';

export function ScannerMacAddressScreen({ navigation }: ScreenProps<'ScannerMacAddress'>) {
  const dispatch = useDispatch();
  const error = useInvestigationError();
  const [torchOn, setTorchOn] = useState(false);

  // The header button holds the torch state it was made with, so it is set again on each change,
  // before the screen is painted.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => <ScannerHeaderRight torchOn={torchOn} setTorchOn={setTorchOn} />,
    });
  }, [navigation, torchOn]);

  return (
    <CameraArea
      isTorchOn={torchOn}
      showError={error}
      onRead={({ value }) => {
        // Kept first, so the reopened sheet already has the new address.
        dispatch(keepPrinterAddress(value));
        navigation.goBack();
        dispatch(showPrinterModal(true));
      }}
    />
  );
}
