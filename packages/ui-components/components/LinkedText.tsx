import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { openAddress } from '../utils/openAddress';

// Punctuation at the end belongs to the sentence, and so does a bracket that closes nothing in the address.
const WEB_ADDRESS =
  /\b((?:https?:\/\/|www\.)(?:[^\s<>"()]|\([^\s<>"()]*\))*(?:\([^\s<>"()]*\)|[^\s<>"'.,;:!?()\]]))/i;

export { openAddress };

export const hasWebAddress = (text: string) => WEB_ADDRESS.test(text);

interface LinkedTextProps {
  readonly text: string;
  /** What to show in place of an address. */
  readonly labels?: Readonly<Record<string, string>>;
  readonly linkStyle?: StyleProp<TextStyle>;
  /** In place of opening the address in the browser. */
  readonly onOpen?: (address: string) => void;
}

/** The pieces of a text, to go inside a `Text`, with its web addresses as links. */
export function LinkedText({ text, labels, linkStyle = styles.link, onOpen = openAddress }: LinkedTextProps) {
  // Splitting at a pattern with one group puts the matches at the odd places.
  const renderPiece = (piece: string, place: number) =>
    place % 2 === 0 ? (
      piece
    ) : (
      <Text
        key={place}
        role="link"
        style={linkStyle}
        onPress={() => onOpen(/^www/i.test(piece) ? `https://${piece}` : piece)}
      >
        {labels?.[piece] ?? piece}
      </Text>
    );
  return text.split(WEB_ADDRESS).map(renderPiece);
}

const styles = StyleSheet.create({
  // A shade darker than the design's #2980b9, which falls short of a contrast of 4.5 on white.
  link: { fontSize: 14, color: '#277ab0', textDecorationLine: 'underline' },
});
