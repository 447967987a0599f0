/*
 * Shows a modal card with an optional title, content that scrolls and a row of buttons described
 * by data. `useSelfClosing` turns `visible` and `onClose` into an open flag and a `close`
 * function. A press on the backdrop, a close request and each button in the row all go through
 * that one function.
 */
import { PrimaryButton } from '@velmora/xnr-shared-components/buttons';
import { CenterModal } from '@velmora/xnr-shared-components/CenterModal';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { useSelfClosing } from '@velmora/xnr-shared-components/useSelfClosing';
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { DialogButton } from '../routes';
import { ApplicationStyles, Colors, Fonts, layout, Metrics } from '../theme';
import { getTestProps } from './getTestProps';
import { Icon } from './Icon';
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
  // The modal follows `isOpen` and not `visible`, and nothing below calls `onClose` directly. A
  // new way to close the dialog should call `close` too.
  const [isOpen, close] = useSelfClosing(visible, onClose);

  // `link` selects the `PrimaryButton`; without it the button is plain blue words. The text is
  // both key and test id, so no two buttons of a dialog may share it.
  function renderButton({ text, link, onPress }: DialogButton) {
    // The button's own action runs first. If it throws, `close` is not reached; if it returns a
    // promise, the dialog closes without waiting for it.
    function press() {
      onPress?.();
      close();
    }
    const button = { ...getTestProps('DialogBtn', text), onPress: press };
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

  // An empty title is passed on as undefined, so it counts as none. The buttons stand outside the
  // scroll view, so long content scrolls above them while the card stays within its 70% height
  // limit.
  return (
    <CenterModal
      {...getTestProps('Dialog', title)}
      visible={isOpen}
      backdropColor={Colors.blackTint54}
      title={title || undefined}
      titleStyle={[styles.title, props.titleStyle]}
      titleRowStyle={styles.titleRow}
      titleIcon={icon ? <Icon icon={icon} /> : null}
      closeButton={{
        ...getTestProps('DialogCloseBtn'),
        icon: <Icon icon="CloseIcon" />,
        style: styles.close,
      }}
      onBackdropPress={close}
      onRequestClose={close}
      style={[ApplicationStyles.card, styles.card, props.cardStyle]}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={props.bodyStyle}>
        {props.children}
      </ScrollView>
      <View style={[layout.row, styles.buttons]}>{buttons.map(renderButton)}</View>
    </CenterModal>
  );
}

const { base, medium, xxlarge } = Metrics.margins;

const styles = StyleSheet.create({
  card: { maxWidth: 480, maxHeight: '70%', marginHorizontal: xxlarge, gap: base },
  titleRow: { alignItems: 'center' },
  title: { fontFamily: Fonts.type.bold, fontSize: Fonts.size.input, lineHeight: 25, color: Colors.gray2e2 },
  close: { margin: -2, marginRight: -base - 2 },
  buttons: { justifyContent: 'flex-end' },
  textButton: { padding: medium },
});
