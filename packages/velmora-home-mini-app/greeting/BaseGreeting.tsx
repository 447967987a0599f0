/*
 * Lays out the block common to the greetings: an optional icon, the heading, a coloured bar and
 * the date row. The callers choose the words and the look, and the heading's colour is handed on
 * to the date so that both stay legible on the same background.
 */
import { GlimmetIcon } from '@velmora/xnr-shared-components/icons';
import { Title } from '@velmora/xnr-shared-components/typography';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '../theme';
import { DateRow } from './DateRow';

export interface GreetingProps {
  readonly name: string;
  readonly style?: StyleProp<ViewStyle>;
}

interface BaseGreetingProps extends GreetingProps {
  readonly greeting: string;
  /**
   * Narrowed to a string because DateRow takes the colour as one.
   */
  readonly titleStyle?: TextStyle & { readonly color?: string };
  readonly withIcon?: boolean;
}

/**
 * An empty name drops the comma as well: "Hey there, Ana!" becomes "Hey there!".
 */
export function BaseGreeting({ greeting, name, titleStyle, style, withIcon }: BaseGreetingProps) {
  return (
    <View testID="Home.Greeting" style={[styles.block, style]}>
      {withIcon && <GlimmetIcon size={32} color={Colors.yellowFFC} style={styles.icon} />}
      <Title role="heading" style={[styles.title, titleStyle]}>
        {name ? `${greeting}, ${name}!` : `${greeting}!`}
      </Title>
      <View style={styles.bar} />
      <DateRow style={styles.date} textColor={titleStyle?.color} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingTop: 16 },
  icon: { marginBottom: 8 },
  title: { marginBottom: 8, lineHeight: 28 },
  bar: { width: 32, height: 4, backgroundColor: Colors.yellowFFC },
  date: { marginTop: 16 },
});
