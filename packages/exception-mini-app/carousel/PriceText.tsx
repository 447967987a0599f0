/*
 * Draws a price like a printed label, with large dollars, smaller cents and a small sign, or as
 * cents alone below one dollar. The more digits the dollars have, the smaller the type.
 */
import { StyleSheet, View } from 'react-native';
import { ScaledText } from '../components/ScaledText';
import { Black } from '../constants';

const FONT_SIZE = 72;
const SIGN_SIZE = 31;

/** The sizes of dollars and cents, by how many digits the dollars have. */
const SHARES = [
  [1, 0.5],
  [0.8, 0.45],
  [0.7, 0.45],
] as const;
/**
 * Used from four digits on, where SHARES has no row: 1234.50 gets 72 * 0.6 = 43.2 for the dollars
 * and 72 * 0.31 = 22.32 for the cents.
 */
const LEAST_SHARES = [0.6, 0.31] as const;

const Piece = ({ size, children }: { readonly size: number; readonly children: string }) => (
  <ScaledText
    size={size}
    bold
    color={Black}
    allowFontScaling={false}
    style={{ marginVertical: -size * 0.18 }}
  >
    {children}
  </ScaledText>
);

export function PriceText({ price }: { readonly price?: number | string }) {
  // As a number, 3.50 would come out as 3 dollars and "5".
  const [whole = '0', fraction = '00'] = (Number(price) || 0).toFixed(2).split('.');
  // One digit takes the first row: 3.5 becomes "3" and "50", at sizes 72 and 36.
  const [wholeShare, fractionShare] = SHARES[whole.length - 1] ?? LEAST_SHARES;
  // The label makes the pieces one price for a screen reader: 0.75 is read as "$0.75", though the
  // row shows 75 and ¢. A missing price counts as 0.00.
  return (
    <View style={styles.row} accessible accessibilityLabel={`$${whole}.${fraction}`}>
      {Number(whole) === 0 ? (
        <>
          <Piece size={FONT_SIZE}>{fraction}</Piece>
          <Piece size={SIGN_SIZE}>¢</Piece>
        </>
      ) : (
        <>
          <Piece size={SIGN_SIZE}>$</Piece>
          <Piece size={FONT_SIZE * wholeShare}>{whole}</Piece>
          <Piece size={FONT_SIZE * fractionShare}>{fraction}</Piece>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'center' },
});
