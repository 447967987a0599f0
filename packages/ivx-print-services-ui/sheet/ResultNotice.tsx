/*
 * Tells in a snackbar whether a print job succeeded, either floating over the host's area or in
 * its place in the layout. Only a failure that comes with onDetails gets a button.
 */
import { Snackbar } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { Constants } from '../constants';

interface Props {
  readonly isPrinted: boolean;
  readonly isFloating?: boolean;
  readonly onDetails?: () => void;
}

export const ResultNotice = ({ isPrinted, isFloating, onDetails }: Props) => (
  <Snackbar
    style={isFloating ? styles.floating : styles.inPlace}
    button={!isPrinted && onDetails && { caption: Constants.details, onPress: onDetails }}
  >
    {isPrinted ? Constants.printSuccess : Constants.printFailed}
  </Snackbar>
);

const styles = StyleSheet.create({
  floating: { position: 'absolute', bottom: 16, left: 16, right: 16, zIndex: 1 },
  inPlace: { marginBottom: 16 },
});
