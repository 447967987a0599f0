import { DialogCard, PrimaryButton } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ApplicationStyles, Colors, Fonts } from '../theme';
import { CloseButton } from './CloseButton';

interface DialogButton {
  readonly text: string;
  readonly onPress: () => void;
  readonly testID?: string;
}

interface Props {
  readonly visible: boolean;
  /** The back key, the backdrop and the close button. Without it they do nothing. */
  readonly onRequestClose?: () => void;
  readonly headerText: string;
  readonly hasXClose?: boolean;
  readonly buttons: readonly DialogButton[];
  readonly children?: ReactNode;
}

const stay = () => {};

/** The frame of all the walkie-talkie's dialogs. */
export function DialogModal({
  visible,
  onRequestClose = stay,
  headerText,
  hasXClose,
  buttons,
  children,
}: Props) {
  return (
    <DialogCard
      visible={visible}
      animationType="none"
      backdropColor={Colors.windowTint}
      accessibilityLabel={headerText}
      onBackdropPress={onRequestClose}
      onRequestClose={onRequestClose}
      style={[ApplicationStyles.card, styles.card]}
    >
      <View style={styles.header}>
        <Text role="heading" style={[Fonts.heading, ApplicationStyles.fill]}>
          {headerText}
        </Text>
        {hasXClose && <CloseButton onPress={onRequestClose} />}
      </View>
      <ScrollView style={styles.body}>{children}</ScrollView>
      <View style={styles.buttons}>
        {buttons.map(({ text, ...others }) => (
          <PrimaryButton key={text} small {...others}>
            {text}
          </PrimaryButton>
        ))}
      </View>
    </DialogCard>
  );
}

export const DialogText = ({ children }: { readonly children: ReactNode }) => (
  <Text style={[Fonts.regular, styles.text]}>{children}</Text>
);

const styles = StyleSheet.create({
  card: { maxWidth: 420, gap: 16, padding: 20 },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  body: { flexGrow: 0 },
  text: { color: Colors.dimGray },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 12 },
});
