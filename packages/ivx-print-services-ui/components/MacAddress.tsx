/*
 * Shows the printer step of the form, which switches between two views. One shows the current
 * address or asks for a scan, the other is a field to type an address into, with Submit and
 * Cancel. Whether a draft exists decides which view is drawn. A submitted address goes to the
 * owner, who must hand it back as currentMacAddress for it to show here.
 */
import { Body, LinkButton, PrimaryButton, SecondaryButton, Subheader2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Constants } from '../constants';
import { TelemetryConstants, telemetryService } from '../services/reporting';
import { CheckNumBadge } from './CheckNumBadge';
import { GenericInput } from './GenericInput';
import { useKeptState } from './keptState';
import { shared } from './styles';
import { macValidator } from './validation';

export interface MacAddressProps {
  readonly gtin?: string;
  readonly currentMacAddress?: string;
  readonly setNewMacAddress?: (address: string) => void;
  /** With it there is "Scan Printer". */
  readonly scanButtonClickListener?: () => void;
}

export function MacAddress({
  gtin = '',
  currentMacAddress = '',
  setNewMacAddress,
  scanButtonClickListener,
}: MacAddressProps) {
  // Undefined means that nobody is typing, while an empty text means an open field with nothing in
  // it. Testing for truth instead would close the field as soon as it was emptied.
  const [typed, setTyped] = useKeptState<string | undefined>('typedMacAddress', undefined);
  // The address that Submit would send. While it is empty, Submit is disabled.
  const [valid, setValid] = useKeptState('validMacAddress', '');

  // Cancel drops the draft but leaves the valid address alone, so both are reset here. Otherwise
  // Submit would be enabled over the empty field and would send the cancelled address.
  function startTyping() {
    setTyped('');
    setValid('');
  }

  // Sends the checked address as it was typed, then closes the field by dropping the draft.
  function submit() {
    telemetryService.event(TelemetryConstants.MAC_ADDRESS_EDITED, { gtin, macAddress: valid });
    setNewMacAddress?.(valid);
    setTyped(undefined);
  }

  return (
    <View style={shared.step}>
      <View style={shared.row}>
        <CheckNumBadge step={2} completed={Boolean(currentMacAddress)} />
        <Subheader2>{Constants.printer}</Subheader2>
      </View>
      {typed !== undefined ? (
        <>
          <GenericInput
            label={Constants.enterMac}
            textValue={typed}
            validator={macValidator}
            errorMsg={Constants.invalidMac}
            width={300}
            onChangeText={setTyped}
            onEditingComplete={setValid}
          />
          <View style={shared.row}>
            <PrimaryButton small disabled={!valid} onPress={submit}>
              {Constants.submit}
            </PrimaryButton>
            <SecondaryButton small onPress={() => setTyped(undefined)}>
              {Constants.cancel}
            </SecondaryButton>
          </View>
        </>
      ) : (
        <>
          <View style={shared.row}>
            <Body style={shared.grow} numberOfLines={scanButtonClickListener ? 2 : 1}>
              {currentMacAddress ? Constants.macAddress + currentMacAddress : Constants.scanPrinterId}
            </Body>
            {scanButtonClickListener && (
              <SecondaryButton small onPress={scanButtonClickListener}>
                {Constants.scanPrinter}
              </SecondaryButton>
            )}
          </View>
          <View style={styles.typeInstead}>
            {!currentMacAddress && <Body>{Constants.unableToScan}</Body>}
            <LinkButton small onPress={startTyping}>
              {currentMacAddress ? Constants.editMac : Constants.enterMac}
            </LinkButton>
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  typeInstead: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
});
