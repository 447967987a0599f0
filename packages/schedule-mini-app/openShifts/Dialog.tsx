import {
  CloseIcon,
  DialogCard,
  Display2,
  PrimaryButton,
  SecondaryButton,
  TransparentIconButton,
} from '@velmora/xnr-shared-components';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTexts } from '../texts';
import { ApplicationStyles } from '../theme';

interface Props {
  /** After a close the card shows again only when this changes. */
  readonly visible?: boolean;
  readonly title?: string;
  readonly closeIcon?: boolean;
  readonly titleStyle?: StyleProp<TextStyle>;
  readonly bodyStyle?: StyleProp<ViewStyle>;
  readonly cardStyle?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
  readonly primaryButtonText: string;
  readonly primaryButtonPress: () => void;
  readonly secondaryButtonText: string;
  readonly secondaryButtonPress: () => void;
  /** The close icon, the backdrop or "back". The buttons only call their own functions. */
  readonly onClose?: () => void;
}

export function Dialog({ visible = true, title, closeIcon, onClose, ...props }: Props) {
  const t = useTexts();
  const [closed, setClosed] = useState(false);
  if (closed && !visible) setClosed(false);

  function close() {
    onClose?.();
    setClosed(true);
  }

  return (
    <DialogCard
      visible={visible && !closed}
      accessibilityLabel={title}
      onBackdropPress={close}
      onRequestClose={close}
      style={[styles.card, props.cardStyle]}
    >
      {title ? (
        <View style={styles.header}>
          <Display2 role="heading" style={[styles.title, props.titleStyle]}>
            {title}
          </Display2>
          {closeIcon && (
            <TransparentIconButton
              accessibilityLabel={t('labels.close')}
              icon={<CloseIcon size={24} />}
              onPress={close}
            />
          )}
        </View>
      ) : null}
      <View style={props.bodyStyle}>{props.children}</View>
      <View style={styles.buttons}>
        <SecondaryButton onPress={props.secondaryButtonPress}>{props.secondaryButtonText}</SecondaryButton>
        <PrimaryButton onPress={props.primaryButtonPress}>{props.primaryButtonText}</PrimaryButton>
      </View>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  card: { ...ApplicationStyles.card, width: '80%', gap: 16 },
  header: { flexDirection: 'row', alignItems: 'flex-start' },
  title: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 8 },
});
