/*
 * Draws one row with a text and a link button, which either sums up what was chosen or asks a
 * question.
 */
import { LinkButton, Subheader } from '@velmora/xnr-shared-components';
import { View } from 'react-native';
import { Constants } from '../constants';
import { shared } from './styles';

interface Props {
  readonly contentText?: string;
  readonly contentNum?: number | string;
  readonly buttonText?: string;
  readonly buttonClickHandler?: () => void;
}

export function DynamicLabelMapping({
  contentText = Constants.locations,
  contentNum = '',
  buttonText = Constants.edit,
  buttonClickHandler,
}: Props) {
  // The text itself picks the form: the new-or-reprint question shows without a number and ignores
  // buttonText, while "Quantity" with 3 reads "Quantity: 3".
  const isQuestion = contentText === Constants.newOrReprint;
  return (
    <View style={shared.row}>
      <Subheader style={shared.grow}>{isQuestion ? contentText : `${contentText}: ${contentNum}`}</Subheader>
      <LinkButton onPress={buttonClickHandler}>{isQuestion ? Constants.selectOption : buttonText}</LinkButton>
    </View>
  );
}
