/*
 * Shows what identifies an item on the details screen: badges with its numbers, a barcode for the
 * UPC and a QR code for its web address. Each code comes with a caution as its fallback, so a
 * value that cannot be drawn still leaves a message. The barcode gets the last 11 characters of
 * the UPC: '0007999092001' becomes '07999092001'. A shorter UPC is passed on whole, and a missing
 * one as an empty string.
 */
import { InformationalBadge } from '@velmora/xnr-shared-components';
import { Barcode, QrCode } from '@velmora/xnr-shared-components/codes';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Icon } from '../../../components/Icon';
import { Bold, Text } from '../../../components/Text';
import { NOT_AVAILABLE } from '../../../format/numbers';
import { isOnlineOnly } from '../../../format/products';
import type { LookupItem } from '../../../model/items';
import { layout } from '../../../theme';
import { SoldOnlineBadge, Upc } from '../itemParts';
import { SHOPPING_SITE } from '../shoppingSite';

type Styled = Pick<ViewProps, 'style'>;

/**
 * An online-only item gets the one badge in place of its store numbers. As on the card, a number
 * of 0 is written as not available.
 */
export const ItemBadges = ({ style, ...item }: LookupItem & Styled) => (
  <View testID="ItemBadges" style={[layout.row, styles.wrapping, style]}>
    {isOnlineOnly(item) ? (
      <SoldOnlineBadge />
    ) : (
      <>
        <InformationalBadge>
          UPC <Upc upc={item.upc} />
        </InformationalBadge>
        <InformationalBadge>
          Item #<Bold> {item.itemNumber || NOT_AVAILABLE}</Bold>
        </InformationalBadge>
        <InformationalBadge>
          Dept<Bold> {item.departmentNumber || NOT_AVAILABLE}</Bold>
        </InformationalBadge>
      </>
    )}
  </View>
);

/**
 * Shared by both codes, so their failures look alike.
 */
const Caution = ({ text }: { readonly text: string }) => (
  <View style={[layout.row, layout.padded, layout.boxed]}>
    <Icon icon="caution" />
    <Text>{text}</Text>
  </View>
);

/** The service sends a UPC without its check digit, and with leading zeros. */
export const ItemBarcode = ({ upc = '', style }: Pick<LookupItem, 'upc'> & Styled) => (
  <Barcode
    style={style}
    testID="ItemBarcode"
    format="UPC"
    value={upc?.slice(-11) ?? ''}
    barWidth={1.5}
    height={69}
    fallback={<Caution text="Barcode Unavailable" />}
  />
);

export function LaunchSection({ canonicalUrl, style }: Pick<LookupItem, 'canonicalUrl'> & Styled) {
  // Used in two places below: when there is no address at all, and when QrCode falls back. The
  // invitation to scan appears only with an address.
  const failed = <Caution text="QR Code failed to load" />;
  return (
    <View style={[layout.block, layout.centered, layout.stack, style]}>
      {canonicalUrl ? (
        <>
          <Text bold align="center">{`Scan QR Code to view item on ${SHOPPING_SITE}`}</Text>
          <QrCode testID="ItemQrCode" value={canonicalUrl} size={150} fallback={failed} />
        </>
      ) : (
        failed
      )}
    </View>
  );
}

/**
 * Three badges may not fit on one line, so they wrap and stay centered.
 */
const styles = StyleSheet.create({ wrapping: { flexWrap: 'wrap', justifyContent: 'center' } });
