/*
 * Lets the user pick a laser printer and send a modular to it. The printer list, its loading flag
 * and its error come from the store, while the choice and the dialog's visibility are local. The
 * list is fetched on opening if the store has none, then PrinterChooser reports a host name, which
 * enables the print button. Printing dispatches the job and leaves the screen at once.
 */
import { getUserSiteWithDc, useDispatch, useSelector } from '@velmora/global-store';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomButton } from '../../components/BottomButton';
import { Empty } from '../../components/Empty';
import { Text } from '../../components/Text';
import type { ScreenProps } from '../../routes';
import { logTelemtetryEvent } from '../../services/reporting';
import { ModPrintSelectors } from '../../state/modular';
import { Colors, layout, Metrics } from '../../theme';
import { getPrintersInStore, printModImage } from '../../workflows/modPrint';
import { PrinterChooser } from './PrinterChooser';
import { SelectBox } from './SelectBox';

export function ModPdfPrintScreen({ navigation, route }: ScreenProps<'ModPdfPrintScreen'>) {
  const dispatch = useDispatch();
  const storeNbr = useSelector(getUserSiteWithDc);
  const printers = useSelector(ModPrintSelectors.getPrinters);
  const fetching = useSelector(ModPrintSelectors.getIsFetchingPrinters);
  const error = useSelector(ModPrintSelectors.getPrintersError);
  // Holds the host name and not the printer, which is looked up in the current list on each
  // render. If the printer drops out of that list, printerInfo becomes undefined and the button is
  // disabled.
  const [choice, setChoice] = useState<string>();
  const [isChoosing, setChoosing] = useState(false);
  const printerInfo = printers.find(({ hostName }) => hostName === choice);
  const hasPrinters = printers.length > 0;

  // Printers already in the store are used again without a request. When a fetch brings none,
  // hasPrinters stays false and the effect does not repeat, so it cannot loop; after an error, the
  // retry button sends the next request.
  useEffect(() => {
    if (!hasPrinters) void dispatch(getPrintersInStore(storeNbr));
  }, [dispatch, hasPrinters, storeNbr]);

  function openChooser() {
    setChoosing(true);
    logTelemtetryEvent('mod_pdf_open_printer_select');
  }

  function print() {
    // A second tap comes while the screen is already leaving.
    if (!printerInfo || !navigation.isFocused()) return;
    // Not awaited: the job goes on after this screen is gone, and its progress is read from the
    // store by the PDF screen, which shows the notice.
    void dispatch(printModImage({ printerInfo, planId: route.params.planogramId, storeNbr }));
    navigation.goBack();
  }

  // Loading and errors replace just the select box. The chooser stays outside that branch and
  // remains mounted while hidden, which is what keeps its mark between openings.
  return (
    <>
      <View style={[layout.stack, styles.content]}>
        {fetching || error ? (
          <Empty
            fetching={fetching}
            fetchingError={error}
            errorMsg="There was an error finding printers."
            onRetry={() => dispatch(getPrintersInStore(storeNbr))}
          />
        ) : (
          <>
            <Touchable testID="dropDownContainer" onPress={openChooser}>
              {choice ? (
                <SelectBox borderWidth={2} color={Colors.black} value={choice} />
              ) : (
                <SelectBox
                  borderWidth={2}
                  color={Colors.redDE}
                  label="Select Laser Printer"
                  value="No Printers Selected"
                />
              )}
            </Touchable>
            {!choice && (
              <Text size="small" color={Colors.redDE}>
                Connect to a laser printer to print documents
              </Text>
            )}
          </>
        )}
      </View>
      <BottomButton testID="printButton" disabled={!printerInfo} onPress={print}>
        Print
      </BottomButton>
      <PrinterChooser
        visible={isChoosing}
        printers={printers}
        onChoose={setChoice}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: Metrics.margins.large, paddingVertical: Metrics.margins.xxxlarge },
});
