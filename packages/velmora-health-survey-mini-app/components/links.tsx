/*
 * Provides the tappable words of the guidance, whether they run a handler, call a number or open
 * an address within a text. One underline style marks them all.
 */
import { LinkedText, openAddress } from '@velmora/ui-components/linkedText';
import { Platform, StyleSheet, Text } from 'react-native';

// All of these stand inside a text, and take its size and colour.

interface InlineLinkProps {
  readonly children: string;
  readonly onPress: () => unknown;
}

/**
 * Drops the press event, so that a handler with optional parameters does not take it for an
 * argument.
 */
export const InlineLink = ({ children, onPress }: InlineLinkProps) => (
  <Text role="link" style={styles.link} onPress={() => onPress()}>
    {children}
  </Text>
);

/**
 * On iOS `telprompt` asks before it calls.
 */
export const PhoneLink = ({ number }: { readonly number: string }) => (
  <InlineLink onPress={() => openAddress(`${Platform.OS === 'ios' ? 'telprompt' : 'tel'}:${number}`)}>
    {number}
  </InlineLink>
);

interface WithLinksProps {
  readonly text: string;
  readonly labels?: Readonly<Record<string, string>>;
}

export const WithLinks = (props: WithLinksProps) => <LinkedText {...props} linkStyle={styles.link} />;

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
});
