import { useScanUndo } from '@velmora/platform/scanKeys';
import { Body, Dropdown, PrimaryButton, TextField } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { View } from 'react-native';
import { Constants } from '../constants';
import { shared } from './styles';

interface Props {
  /** Without any, the quantity is typed. */
  readonly bclCasePackQuantities: readonly number[];
  readonly buttonClickHandler: (quantity: number) => void;
}

const leadingNumber = (text: string) => (/^\d/.test(text) ? Number.parseInt(text, 10) : undefined);

export function BclCasePackSelector({ bclCasePackQuantities, buttonClickHandler }: Props) {
  const [quantity, setQuantity] = useState<number>();
  const scanUndo = useScanUndo(quantity, setQuantity);
  const isTyped = bclCasePackQuantities.length === 0;
  return (
    <View style={shared.untitledPanel}>
      <Body style={shared.centred}>
        {isTyped ? Constants.enterCasePackPrompt : Constants.selectCasePackPrompt}
      </Body>
      {isTyped ? (
        <TextField
          label={Constants.enterCasePack}
          placeholder={Constants.enterCasePack}
          value={String(quantity ?? '')}
          autoFocus
          keyboardType="numeric"
          returnKeyType="done"
          onTextChange={text => {
            scanUndo.noteKey();
            setQuantity(leadingNumber(text));
          }}
          onSubmitEditing={scanUndo.onSubmitEditing}
        />
      ) : (
        <Dropdown
          label={Constants.selectCasePack}
          values={bclCasePackQuantities}
          value={quantity}
          onSelect={setQuantity}
        />
      )}
      <PrimaryButton block disabled={!quantity} onPress={() => quantity && buttonClickHandler(quantity)}>
        {Constants.confirm}
      </PrimaryButton>
    </View>
  );
}
