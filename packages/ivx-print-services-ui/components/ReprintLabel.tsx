import { PrimaryButton, TextField } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { View } from 'react-native';
import { Constants } from '../constants';
import { shared } from './styles';

interface Props {
  readonly labelId?: string;
  readonly buttonClickHandler: (labelId: string) => void;
}

export function ReprintLabel({ labelId, buttonClickHandler }: Props) {
  const [text, setText] = useState(labelId);
  return (
    <View style={shared.untitledPanel}>
      <TextField
        label={Constants.labelId}
        placeholder={Constants.enterLabelId}
        helperText={text === labelId ? Constants.lastLabelId : undefined}
        value={text ?? ''}
        keyboardType="numeric"
        returnKeyType="done"
        onTextChange={setText}
      />
      <PrimaryButton block disabled={!text} onPress={() => text && buttonClickHandler(text)}>
        {Constants.confirm}
      </PrimaryButton>
    </View>
  );
}
