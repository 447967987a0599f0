/*
 * Offers a list of choices in a sheet from the bottom of the screen. The parent owns `visible`: a
 * choice or a dismissal only calls clearVisible, and the sheet stays until the parent changes the
 * prop.
 */
import { BottomSheet, SecondaryButton } from '@velmora/xnr-shared-components';
import { type GestureResponderEvent, StyleSheet } from 'react-native';

interface Props {
  readonly title?: string;
  /** A button for each label, in this order. */
  readonly options: Readonly<Record<string, (event: GestureResponderEvent) => void>>;
  readonly visible: boolean;
  /** Also called after each choice. */
  readonly clearVisible: (event?: GestureResponderEvent) => void;
}

export function ActionSheet({ title, options, visible, clearVisible }: Props) {
  return (
    <BottomSheet visible={visible} title={title} onDismiss={clearVisible} testID="actionSheet">
      {Object.entries(options).map(([label, choose]) => (
        <SecondaryButton
          key={label}
          block
          style={styles.button}
          onPress={event => {
            // The choice runs before the sheet is told to close, so if it throws, clearVisible is
            // not called.
            choose(event);
            clearVisible(event);
          }}
        >
          {label}
        </SecondaryButton>
      ))}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ button: { marginVertical: 8 } });
