/*
 * Shows the printers in a dialog as radio rows and reports the selected host name to its owner.
 * The mark lives here and the accepted choice lives with the owner, so closing without the button
 * leaves the earlier choice untouched.
 */
import { useState } from 'react';
import { Dialog } from '../../components/Dialog';
import { Rows } from '../../components/Rows';
import { ToggleItem } from '../../components/toggles';
import type { ModPrinter } from '../../model/modulars';
import { logTelemtetryEvent } from '../../services/reporting';

interface Props {
  readonly visible: boolean;
  readonly printers: readonly ModPrinter[];
  readonly onChoose: (hostName?: string) => void;
  readonly onClose: () => void;
}

/** A mark counts only once the button is pressed, and is still there at the next opening. */
export function PrinterChooser({ visible, printers, onChoose, onClose }: Props) {
  const [marked, setMarked] = useState<string>();

  function choose() {
    // With no row marked this passes undefined, which onChoose allows for; the owner then has no
    // choice.
    onChoose(marked);
    logTelemtetryEvent('mod_pdf_printer_selected');
  }

  function close() {
    onClose();
    logTelemtetryEvent('mod_pdf_close_printer_select');
  }

  // Rows are told apart by host name alone, so two printers with the same name would both appear
  // selected. setMarked goes directly to ToggleItem, whose press has to deliver that host name.
  return (
    <Dialog
      visible={visible}
      title="Select a Laser Printer"
      buttons={[{ text: 'Select Printer', onPress: choose }]}
      onClose={close}
    >
      <Rows of={printers}>
        {({ hostName }, { index }) => (
          <ToggleItem
            testID={`ToggleItem-${index}`}
            accessibilityRole="radio"
            text={hostName}
            selected={hostName === marked}
            iconSelected="radio-button-checked"
            iconUnselected="radio-button-unchecked"
            onPress={setMarked}
          />
        )}
      </Rows>
    </Dialog>
  );
}
