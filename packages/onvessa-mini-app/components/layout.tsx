/*
 * Gives the pages their shared building blocks: a scrolling page, padded blocks, headings,
 * paragraphs, bullet lists and dividers. The pieces nest, with Bullets making a Bullet and a
 * Paragraph for each string. Where a piece takes a style, the caller's comes last in the array, so
 * it wins over the default.
 */
import { Body, type BodyProps, Title } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View, type ViewProps } from 'react-native';
import { Colors } from '../theme';

/** Takes the focus, so that a page with nothing to press can be scrolled from a keyboard. */
export const Page = (props: ScrollViewProps) => <ScrollView tabIndex={0} bounces={false} {...props} />;

/** A few paragraphs, in from the edges. */
export const Block = ({ style, ...others }: ViewProps) => <View {...others} style={[styles.block, style]} />;

/**
 * The role stands before the spread, so a caller can still replace it.
 */
export const Heading = (props: BodyProps) => <Title accessibilityRole="header" {...props} />;

/**
 * `style` is taken out first; left in `others`, it would be overwritten by the array instead of
 * merged.
 */
export const Paragraph = ({ style, ...others }: BodyProps) => (
  <Body {...others} style={[styles.paragraph, style]} />
);

/**
 * The dot is hidden from screen readers, which would otherwise read it out before each item. The
 * children sit in a flexible column, so long text wraps beside the dot and not under it.
 */
export const Bullet = ({ children }: { readonly children: ReactNode }) => (
  <View style={styles.bullet}>
    <Paragraph aria-hidden weight="bold">
      •
    </Paragraph>
    <View style={styles.grow}>{children}</View>
  </View>
);

/**
 * The text is the key, so the strings in one list must differ. The result is a bare array, which
 * lets the parent's `gap` space the bullets; an empty list renders nothing.
 */
export const Bullets = ({ items }: { readonly items: readonly string[] }) =>
  items.map(item => (
    <Bullet key={item}>
      <Paragraph>{item}</Paragraph>
    </Bullet>
  ));

/** The grey gap between two blocks. */
export const Band = () => <View style={styles.band} />;

/**
 * Passes on nothing but `style`.
 */
export const AccentBar = ({ style }: ViewProps) => <View style={[styles.accent, style]} />;

/**
 * Defined after the components that use it, which works because they read it when they render,
 * after the module has loaded.
 */
const styles = StyleSheet.create({
  block: { gap: 12, padding: 16 },
  paragraph: { color: Colors.tileHeaderColor },
  bullet: { flexDirection: 'row', gap: 10, marginLeft: 8 },
  grow: { flex: 1 },
  band: { height: 8, backgroundColor: Colors.screenBackground },
  accent: { width: 68, height: 3, borderRadius: 2, alignSelf: 'center', backgroundColor: Colors.secondary },
});
