/*
 * Asks for the ID of a label to print again, and hands the typed ID to its owner when the button
 * is pressed. The button is disabled while the field is empty.
 */
import { PrimaryButton, TextField } from '@velmora/xnr-shared-components';
import { View } from 'react-native';
import { Constants } from '../constants';
import { useKeptState } from './keptState';
import { shared } from './styles';

interface Props {
  /** The last printed one, which the field starts with. */
  readonly labelId?: string;
  readonly buttonText?: string;
  /**
   * Gets the ID as text, with no check that it is a number.
   */
  readonly buttonClickHandler?: (labelId: string) => void;
}

export function ReprintLabel({ labelId, buttonText = Constants.continue, buttonClickHandler }: Props) {
  // The helper text compares this with labelId: starting from "555" it shows, and at "556" it is
  // gone.
  const [typed, setTyped] = useKeptState('labelId', labelId);
  const text = typed ?? '';
  return (
    <View style={shared.untitledPanel}>
      <TextField
        label={Constants.labelId}
        placeholder={Constants.enterLabelId}
        helperText={typed === labelId ? Constants.lastLabelId : undefined}
        value={text}
        keyboardType="numeric"
        returnKeyType="done"
        onTextChange={setTyped}
      />
      <PrimaryButton block disabled={!text} onPress={() => buttonClickHandler?.(text)}>
        {buttonText}
      </PrimaryButton>
    </View>
  );
}
