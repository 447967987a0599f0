import { Body, LinkButton, PrimaryButton, SecondaryButton, Subheader2 } from '@velmora/xnr-shared-components';
import { useState } from 'react';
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
  readonly scanButtonClickListener?: () => void;
}

function Editor({
  onSubmit,
  onCancel,
}: {
  readonly onSubmit: (address: string) => void;
  readonly onCancel: () => void;
}) {
  const [address, setAddress] = useState('');
  return (
    <>
      <GenericInput
        label={Constants.enterMac}
        width={300}
        validator={macValidator}
        errorMsg={Constants.invalidMac}
        onEditingComplete={setAddress}
      />
      <View style={shared.row}>
        <PrimaryButton small disabled={!address} onPress={() => onSubmit(address)}>
          {Constants.submit}
        </PrimaryButton>
        <SecondaryButton small onPress={onCancel}>
          {Constants.cancel}
        </SecondaryButton>
      </View>
    </>
  );
}

export function MacAddress({
  gtin,
  currentMacAddress,
  setNewMacAddress,
  scanButtonClickListener,
}: MacAddressProps) {
  const [isEditing, setEditing] = useState(false);

  function submit(macAddress: string) {
    telemetryService.event(TelemetryConstants.MAC_ADDRESS_EDITED, { gtin, macAddress });
    setNewMacAddress(macAddress);
    setEditing(false);
  }

  return (
    <View style={shared.step}>
      <View style={shared.row}>
        <CheckNumBadge step={2} completed={Boolean(currentMacAddress)} />
        <Subheader2>{Constants.printer}</Subheader2>
      </View>
      {isEditing ? (
        <Editor onSubmit={submit} onCancel={() => setEditing(false)} />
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
            <LinkButton small onPress={() => setEditing(true)}>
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
