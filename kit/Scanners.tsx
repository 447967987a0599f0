/*
 * Shows the last scan, whether it came from the connected scanner or from the camera view. Both
 * write to the same state, so the later one replaces the earlier. The camera view is mounted only
 * while its button is switched on.
 */
import { KVBarcodeScanner, type Scan } from '@velmora/platform/barcodeScanner';
import { KVScannerView } from '@velmora/platform/scannerView';
import { Body, SecondaryButton, TextField } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { Example, Section } from './Section';

export function Scanners() {
  const [isCameraOn, setCameraOn] = useState(false);
  // Undefined until the first scan, which is what the placeholder text depends on.
  const [scan, setScan] = useState<Scan>();
  const [note, setNote] = useState('');

  // Connects once per mount. The listener is added before the scanner is enabled, so no scan can
  // arrive unheard, and React runs the returned function on unmount.
  useEffect(() => {
    const scanner = KVBarcodeScanner.connect();
    scanner.addListener('scanned', setScan);
    scanner.enable();
    return scanner.disable;
  }, []);

  return (
    <Section title="Scanners">
      <Body>{scan ? `${scan.type}: ${scan.value}` : 'Nothing scanned yet'}</Body>
      <Example name="A hardware scan leaves a focused field as it was">
        <TextField label="Note" value={note} onTextChange={setNote} />
      </Example>
      <Example name="KVScannerView">
        <SecondaryButton onPress={() => setCameraOn(!isCameraOn)}>
          {isCameraOn ? 'Close camera' : 'Open camera'}
        </SecondaryButton>
        {isCameraOn ? (
          <KVScannerView
            style={{ height: 360 }}
            config={{ crossHairEnabled: true, guidanceViewEnabled: true }}
            onScanReceived={({ nativeEvent }) => setScan(nativeEvent)}
          />
        ) : null}
      </Example>
    </Section>
  );
}
