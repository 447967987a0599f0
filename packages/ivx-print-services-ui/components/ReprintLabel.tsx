import { PrimaryButton, TextField } from '@velmora/xnr-shared-components';
import { View } from 'react-native';
import { Constants } from '../constants';
import { shared } from './styles';

interface Props {
  readonly labelId?: string;
  readonly lastLabelId?: string;
  readonly onTextChange: (labelId: string) => void;
  readonly buttonText?: string;
  readonly buttonClickHandler: () => void;
}

export const ReprintLabel = ({
  labelId,
  lastLabelId,
  onTextChange,
  buttonText = Constants.continue,
  buttonClickHandler,
}: Props) => (
  <View style={shared.untitledPanel}>
    <TextField
      label={Constants.labelId}
      placeholder={Constants.enterLabelId}
      helperText={labelId === lastLabelId ? Constants.lastLabelId : undefined}
      value={labelId ?? ''}
      keyboardType="numeric"
      returnKeyType="done"
      onTextChange={onTextChange}
    />
    <PrimaryButton block disabled={!labelId} onPress={buttonClickHandler}>
      {buttonText}
    </PrimaryButton>
  </View>
);
