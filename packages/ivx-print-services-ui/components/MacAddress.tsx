import { Body, LinkButton, PrimaryButton, SecondaryButton, Subheader2 } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Constants } from '../constants';
import { TelemetryConstants, telemetryService } from '../services/reporting';
import { CheckNumBadge } from './CheckNumBadge';
import { GenericInput } from './GenericInput';
import { shared } from './styles';
import { macValidator } from './validation';

export interface MacAddressProps {
  readonly gtin: string;
  readonly currentMacAddress: string;
  readonly setNewMacAddress: (address: string) => void;
  /** What has been typed of a new address; nothing while none is being typed. */
  readonly typedMacAddress?: string;
  readonly setTypedMacAddress: (text?: string) => void;
  readonly scanButtonClickListener?: () => void;
}

export function MacAddress({
  gtin,
  currentMacAddress,
  setNewMacAddress,
  typedMacAddress,
  setTypedMacAddress,
  scanButtonClickListener,
}: MacAddressProps) {
  const isValid = macValidator(typedMacAddress);

  function submit(macAddress: string) {
    telemetryService.event(TelemetryConstants.MAC_ADDRESS_EDITED, { gtin, macAddress });
    setNewMacAddress(macAddress);
    setTypedMacAddress(undefined);
  }

  return (
    <View style={shared.step}>
      <View style={shared.row}>
        <CheckNumBadge step={2} completed={Boolean(currentMacAddress)} />
        <Subheader2>{Constants.printer}</Subheader2>
      </View>
      {typedMacAddress !== undefined ? (
        <>
          <GenericInput
            label={Constants.enterMac}
            textValue={typedMacAddress}
            validator={macValidator}
            errorMsg={Constants.invalidMac}
            width={300}
            onChangeText={setTypedMacAddress}
          />
          <View style={shared.row}>
            <PrimaryButton small disabled={!isValid} onPress={() => submit(typedMacAddress)}>
              {Constants.submit}
            </PrimaryButton>
            <SecondaryButton small onPress={() => setTypedMacAddress(undefined)}>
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
            <LinkButton small onPress={() => setTypedMacAddress('')}>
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
