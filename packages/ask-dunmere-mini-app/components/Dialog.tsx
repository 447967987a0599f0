import { PrimaryButton } from '@velmora/xnr-shared-components/buttons';
import { DialogCard } from '@velmora/xnr-shared-components/DialogCard';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { DialogButton } from '../routes';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors, layout, Metrics } from '../theme';
import { getTestProps } from './getTestProps';
import { Icon } from './Icon';
import { IconButton } from './IconButton';
import { Text } from './Text';

interface Props {
  readonly visible?: boolean;
  /** Without one there is no header row, and no close button. */
  readonly title?: string;
  readonly titleStyle?: StyleProp<TextStyle>;
  readonly icon?: string;
  readonly children?: ReactNode;
  readonly bodyStyle?: StyleProp<ViewStyle>;
  readonly buttons?: readonly DialogButton[];
  readonly cardStyle?: StyleProp<ViewStyle>;
  readonly onClose: () => void;
}

export function Dialog({ visible = true, title, icon, buttons = [], onClose, ...props }: Props) {
  const t = useTexts();
  const [closed, setClosed] = useState(false);
  if (closed && !visible) setClosed(false);

  function close(action?: () => void) {
    action?.();
    onClose();
    setClosed(true);
  }

  function renderButton({ text, link, onPress }: DialogButton) {
    const button = { ...getTestProps('DialogBtn', text), onPress: () => close(onPress) };
    return link ? (
      <PrimaryButton key={text} {...button}>
        {text}
      </PrimaryButton>
    ) : (
      <Touchable key={text} {...button} style={styles.textButton} pressedStyle={layout.pressed}>
        <Text bold size="regular" color={Colors.blue007}>
          {text}
        </Text>
      </Touchable>
    );
  }

  return (
    <DialogCard
      {...getTestProps('Dialog', title)}
      visible={visible && !closed}
      backdropColor={Colors.blackTint54}
      accessibilityLabel={title}
      onBackdropPress={close}
      onRequestClose={close}
      style={[ApplicationStyles.card, styles.card, props.cardStyle]}
    >
      {title ? (
        <View style={layout.row}>
          {icon ? <Icon icon={icon} /> : null}
          <Text role="heading" bold size="input" style={[layout.fill, props.titleStyle]}>
            {title}
          </Text>
          <IconButton
            {...getTestProps('DialogCloseBtn')}
            icon="CloseIcon"
            accessibilityLabel={t('labels.close')}
            style={styles.close}
            onPress={() => close()}
          />
        </View>
      ) : null}
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={props.bodyStyle}>
        {props.children}
      </ScrollView>
      <View style={[layout.row, styles.buttons]}>{buttons.map(renderButton)}</View>
    </DialogCard>
  );
}

const { base, medium, xxlarge } = Metrics.margins;

const styles = StyleSheet.create({
  card: { maxWidth: 480, maxHeight: '70%', marginHorizontal: xxlarge, gap: base },
  close: { marginRight: -base },
  buttons: { justifyContent: 'flex-end' },
  textButton: { padding: medium },
});
