/*
 * Lays out a dialog as a card: an optional title row, a scrolling body, and an optional row of
 * buttons that can start with a checkbox. It holds no state and does not close itself; what is
 * pressed goes to the callbacks in the props, and the owner acts on them.
 */
import { CardTitle, PrimaryButton } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import {
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { ApplicationStyles, Colors, Fonts, Metrics } from '../theme';
import { BackdropFilterItem, type BackdropFilterItemProps } from './BackdropFilterItem';

interface DialogButton {
  /**
   * Also the React key of the button, so the buttons of one dialog need different texts.
   */
  readonly text: string;
  /**
   * `onClose` is not called after it: a button that should close the dialog has to do so in here.
   */
  readonly onPress: () => void;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly testID?: string;
}

export interface DialogProps {
  readonly headerText?: string;
  readonly headerTextStyle?: StyleProp<TextStyle>;
  readonly headerContainerStyle?: StyleProp<ViewStyle>;
  /**
   * The close button is part of the title row, so it needs a `headerText` to appear.
   */
  readonly hasXClose?: boolean;
  readonly onClose?: () => void;
  readonly children?: ReactNode;
  readonly bodyContainerStyle?: StyleProp<ViewStyle>;
  readonly buttons?: readonly DialogButton[];
  /** In place of the row's own style. */
  readonly buttonsContainerStyle?: StyleProp<ViewStyle>;
  /**
   * For all the buttons. A button's own `textStyle` comes after it and wins.
   */
  readonly buttonTextStyle?: StyleProp<TextStyle>;
  /** Before the buttons. Without any there is no row for it. */
  readonly checkBoxButton?: Omit<BackdropFilterItemProps, 'enabled' | 'children'>;
}

/** The card of the walkie-talkie's dialogs. */
export function Dialog({ headerText, children, buttons = [], ...look }: DialogProps) {
  return (
    <View style={[ApplicationStyles.card, styles.card]}>
      {headerText ? (
        <CardTitle
          title={headerText}
          titleStyle={[Fonts.heading, look.headerTextStyle]}
          titleRowStyle={[styles.header, look.headerContainerStyle]}
          closeButton={look.hasXClose && {}}
          onClose={look.onClose}
        />
      ) : null}
      <ScrollView style={[styles.body, look.bodyContainerStyle]}>{children}</ScrollView>
      {buttons.length > 0 && (
        <View style={look.buttonsContainerStyle ?? styles.buttons}>
          {look.checkBoxButton && <BackdropFilterItem enabled {...look.checkBoxButton} />}
          {buttons.map(({ text, textStyle, ...others }) => (
            <PrimaryButton
              key={text}
              small
              textProps={{ style: [look.buttonTextStyle, textStyle] }}
              {...others}
            >
              {text}
            </PrimaryButton>
          ))}
        </View>
      )}
    </View>
  );
}

export const DialogText = ({ children }: { readonly children: ReactNode }) => (
  <Text style={[Fonts.regular, styles.text]}>{children}</Text>
);

/**
 * The body does not grow, so a short dialog is only as high as its content. When the room is short
 * the card shrinks, and the body scrolls between the title and the buttons.
 */
const styles = StyleSheet.create({
  card: { flexShrink: 1, gap: 16, marginHorizontal: Metrics.margins.large, padding: 20 },
  header: { gap: 12 },
  body: { flexGrow: 0 },
  text: { color: Colors.dimGray },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
  },
});
