/*
 * Draws the card around an answer, as one component that carries its header, body and footer parts
 * as properties. The frame is a plain view, or a pressable one once it gets `onPress`. The parts
 * share no state or context with the frame or with each other, so the caller nests them and
 * decides their order. A header also draws a callout from its own props unless `headerRight` fills
 * that place, and the footer actions turn an array of descriptions into a row of buttons.
 */
import { SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { ApplicationStyles, Colors, layout, Metrics } from '../theme';
import { getTestProps } from './getTestProps';
import { Icon, type IconProps } from './Icon';
import { Bold, Text } from './Text';

interface FrameProps extends Pick<ViewProps, 'children' | 'style' | 'testID'> {
  readonly noMargin?: boolean;
  readonly noPadding?: boolean;
  readonly onPress?: () => void;
  /** The card holds buttons of its own. One of them must do what a press on the card does. */
  readonly holdsButtons?: boolean;
}

function Frame({ noMargin, noPadding, onPress, holdsButtons, testID, style, children }: FrameProps) {
  // These styles go on the outermost element in both branches, so the margins stay outside the
  // area that reacts to a press. `style` comes last and so overrides the card and its margins.
  const outside = [ApplicationStyles.card, !noMargin && styles.margins, style];
  // The children travel in the same object as the test id, so both land on the view that directly
  // holds the content. A `testID` of "Total" gives `ChatCard.Total`, and the pressable around it
  // gets `ChatCardBtn.Total`.
  const inside = { ...getTestProps('ChatCard', testID), children };
  // The padding precedes `outside` here, so a padding in `style` can override it. In the pressable
  // branch it sits on the inner view, which `style` does not reach; `noPadding` works in both.
  if (!onPress) return <View {...inside} style={[!noPadding && styles.padding, outside]} />;
  return (
    <Touchable
      {...getTestProps('ChatCardBtn', testID)}
      // Screen readers and keyboards cannot reach a button inside a button.
      {...(holdsButtons && { accessible: false, accessibilityRole: 'none', tabIndex: -1 })}
      onPress={onPress}
      style={outside}
      pressedStyle={styles.pressed}
    >
      <View {...inside} style={[styles.grown, !noPadding && styles.padding]} />
    </Touchable>
  );
}

export interface HeaderProps extends Pick<ViewProps, 'children' | 'style'> {
  readonly title?: string;
  readonly titleStyle?: StyleProp<TextStyle>;
  readonly subTitle?: string;
  readonly subTitleStyle?: StyleProp<TextStyle>;
  readonly headerLeft?: ReactNode;
  readonly headerLeftStyle?: StyleProp<ViewStyle>;
  /** Takes the place of the callout. */
  readonly headerRight?: ReactNode;
  readonly headerRightStyle?: StyleProp<ViewStyle>;
  readonly headerCallout?: string | number;
  readonly headerCalloutStyle?: StyleProp<TextStyle>;
  readonly calloutUnits?: string;
  readonly subheaderCallout?: string;
}

/**
 * With `calloutUnits` only the figure is bold, and the units follow it without a space: 12 and "h"
 * read "12h". A space must be part of the units.
 */
function Callout({ headerCallout, headerCalloutStyle, calloutUnits, subheaderCallout }: HeaderProps) {
  // Zero is falsy but still a figure to show, so it is let through. Undefined and an empty string
  // draw nothing, and then `subheaderCallout` is left out as well.
  if (!headerCallout && headerCallout !== 0) return null;
  return (
    <View style={styles.callout}>
      <Text align="right" style={headerCalloutStyle}>
        {calloutUnits ? <Bold style={styles.figure}>{headerCallout}</Bold> : headerCallout}
        {calloutUnits}
      </Text>
      {subheaderCallout ? (
        <Text size="small" align="right" color={Colors.gray6b}>
          {subheaderCallout}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * Hands its whole props object to `Callout`, which picks out the callout fields. A falsy
 * `headerRight` counts as absent, so the callout returns to its place.
 */
function Header(props: HeaderProps) {
  const { title, subTitle, headerLeft, headerRight } = props;
  return (
    <View style={[styles.header, props.style]}>
      {headerLeft ? <View style={props.headerLeftStyle}>{headerLeft}</View> : null}
      <View style={layout.fill}>
        <Text role="heading" bold size="regular" numberOfLines={2} style={props.titleStyle}>
          {title}
        </Text>
        {subTitle ? <Text style={props.subTitleStyle}>{subTitle}</Text> : null}
        {props.children}
      </View>
      {headerRight ? (
        <View style={[styles.right, props.headerRightStyle]}>{headerRight}</View>
      ) : (
        <Callout {...props} />
      )}
    </View>
  );
}

const Body = ({ style, ...others }: ViewProps) => <View {...others} style={[styles.body, style]} />;

/**
 * `bordered` brings the rule and a top padding together, so that the line keeps its distance from
 * the content below it.
 */
const Footer = ({ bordered, style, ...others }: ViewProps & { readonly bordered?: boolean }) => (
  <View {...others} style={[styles.footer, bordered && [layout.ruleAbove, styles.bordered], style]} />
);

export interface FooterAction {
  readonly title: string;
  readonly onPress: () => void;
  readonly icon?: string;
  /** An outlined button in place of a plain label. */
  readonly link?: boolean;
  /** A chevron follows the label. */
  readonly detail?: boolean;
  readonly style?: StyleProp<ViewStyle>;
  readonly iconStyle?: IconProps['style'];
}

function Action({ title, onPress, icon, link, detail, style, iconStyle }: FooterAction) {
  // The title is also the source of the test id, so rewording a label changes the id: "See all"
  // gives `ChatCardAction.Seeall`.
  const button = { ...getTestProps('ChatCardAction', title), onPress };
  const before = icon ? <Icon icon={icon} size={16} style={iconStyle} /> : undefined;
  const after = detail ? <Icon icon="ChevronRightIcon" size={16} /> : undefined;
  // The outlined button has a single icon slot. `icon` wins it, and the chevron gets it only when
  // there is no `icon`, with `iconRight` moving it behind the label. The plain label has room for
  // both.
  return link ? (
    <SecondaryButton small {...button} icon={before ?? after} iconRight={!before} style={style}>
      {title}
    </SecondaryButton>
  ) : (
    <Touchable
      {...button}
      hitSlop={12}
      style={[layout.row, layout.shrink, style]}
      pressedStyle={layout.pressed}
    >
      {before}
      <Text color={Colors.black}>{title}</Text>
      {after}
    </Touchable>
  );
}

interface FooterActionsProps extends Pick<ViewProps, 'style'> {
  /**
   * Titles serve as React keys, so they must differ within one row.
   */
  readonly actions: readonly FooterAction[];
  readonly alignStart?: boolean;
}

const FooterActions = ({ actions, alignStart, style }: FooterActionsProps) => (
  <View style={[layout.row, { justifyContent: alignStart ? 'flex-start' : 'flex-end' }, style]}>
    {actions.map(action => (
      <Action key={action.title} {...action} />
    ))}
  </View>
);

/** The frame of an answer, and its parts in their order. */
export const ChatCard = Object.assign(Frame, { Header, Body, Footer, FooterActions });

const { base, medium, large } = Metrics.margins;

const styles = StyleSheet.create({
  margins: { marginHorizontal: large, marginVertical: base },
  padding: { padding: large },
  grown: { flexGrow: 1 },
  pressed: { opacity: 0.8 },
  header: { flexDirection: 'row', gap: medium },
  right: { alignSelf: 'center' },
  callout: { maxWidth: '50%' },
  figure: { color: Colors.gray2e2 },
  body: { marginTop: medium },
  footer: { marginTop: medium, gap: base },
  bordered: { paddingTop: medium },
});
