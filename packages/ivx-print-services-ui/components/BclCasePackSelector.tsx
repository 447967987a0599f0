/*
 * Asks for a case pack quantity and hands it to the caller when the button is pressed. If the
 * caller offers quantities they are chosen from a dropdown, otherwise the number is typed; both
 * ways fill the same kept value.
 */
import { Body, Dropdown, PrimaryButton, TextField } from '@velmora/xnr-shared-components';
import { View } from 'react-native';
import { Constants } from '../constants';
import { useKeptState } from './keptState';
import { shared } from './styles';

interface Props {
  /** Without any, the quantity is typed. */
  readonly bclCasePackQuantities?: readonly number[];
  readonly buttonText?: string;
  readonly buttonClickHandler?: (quantity: number) => void;
}

/**
 * Text must begin with a digit: "12ab" gives 12, while "ab12", "-5" and an empty field give
 * undefined.
 */
const leadingNumber = (text: string) => (/^\d/.test(text) ? Number.parseInt(text, 10) : undefined);

export function BclCasePackSelector({
  bclCasePackQuantities = [],
  buttonText = Constants.continue,
  buttonClickHandler,
}: Props) {
  // The value is undefined until a number is there. Both undefined and 0 leave the button
  // disabled, so the handler is never called with either.
  const [quantity, setQuantity] = useKeptState<number | undefined>('casePackQuantity', undefined);
  // An empty list counts like a missing one.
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
          onTextChange={text => setQuantity(leadingNumber(text))}
        />
      ) : (
        <Dropdown
          label={Constants.selectCasePack}
          values={bclCasePackQuantities}
          value={quantity}
          onSelect={setQuantity}
        />
      )}
      <PrimaryButton block disabled={!quantity} onPress={() => quantity && buttonClickHandler?.(quantity)}>
        {buttonText}
      </PrimaryButton>
    </View>
  );
}
