import { LinkButton, Subheader } from '@velmora/xnr-shared-components';
import { View } from 'react-native';
import { Constants } from '../constants';
import { shared } from './styles';

interface Props {
  readonly contentText: string;
  readonly contentNum: number;
  readonly buttonClickHandler: () => void;
}

export const DynamicLabelMapping = ({ contentText, contentNum, buttonClickHandler }: Props) => (
  <View style={shared.row}>
    <Subheader style={shared.grow}>{`${contentText}: ${contentNum}`}</Subheader>
    <LinkButton onPress={buttonClickHandler}>{Constants.edit}</LinkButton>
  </View>
);
