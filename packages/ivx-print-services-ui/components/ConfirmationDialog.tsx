/*
 * Draws a question with two buttons side by side, the secondary one before the primary one. It
 * keeps no state and does not close itself: a press goes straight to the handler its owner gave,
 * and the owner decides what follows.
 */
import { Body2, Headline, PrimaryButton, SecondaryButton } from '@velmora/xnr-shared-components';
import { View } from 'react-native';
import { Constants } from '../constants';
import { shared } from './styles';

interface Props {
  /**
   * Without a title, or with an empty one, no headline is drawn.
   */
  readonly titleText?: string;
  readonly contentText?: string;
  readonly primaryButtonText?: string;
  readonly primaryButtonHandler?: () => void;
  readonly secondaryButtonText?: string;
  readonly secondaryButtonHandler?: () => void;
}

/** Asks whether a label is wanted at all. */
export const ConfirmationDialog = ({
  titleText,
  contentText = Constants.fitsOnShelf,
  primaryButtonText = Constants.yes,
  primaryButtonHandler,
  secondaryButtonText = Constants.no,
  secondaryButtonHandler,
}: Props) => (
  <View style={shared.panel}>
    {titleText ? <Headline style={shared.panelTitle}>{titleText}</Headline> : null}
    <Body2 style={shared.centred}>{contentText}</Body2>
    <View style={shared.row}>
      <SecondaryButton style={shared.grow} onPress={secondaryButtonHandler}>
        {secondaryButtonText}
      </SecondaryButton>
      <PrimaryButton style={shared.grow} onPress={primaryButtonHandler}>
        {primaryButtonText}
      </PrimaryButton>
    </View>
  </View>
);
