/*
 * Shows a QR code under its scanning instructions, on a card. The instructions stay while the area
 * below them changes between the code, a loader, an error icon and an empty outlined square, as
 * the caller's flags say.
 */
import { QrCode } from '@velmora/xnr-shared-components/codes';
import { ExclamationCircleIcon } from '@velmora/xnr-shared-components/icons';
import { StyleSheet, Text, View } from 'react-native';
import { TEXTS } from '../constants/texts';
import { AnimatedLoaderFill } from './AnimatedLoaderFill';
import { Colors } from './Colors';
import { CardStack } from './cards';
import { regular } from './typography';

interface QRCardProps {
  readonly qrCodeValue?: string;
  readonly success?: boolean;
  readonly isLoading?: boolean;
  readonly error?: boolean;
  /**
   * Applies to the code alone. The loader, the error and the empty square stay at 150, so another
   * size makes the card's height change once the code arrives.
   */
  readonly size?: number;
}

function CodeArea({ qrCodeValue = '', success, isLoading, error, size = 150 }: QRCardProps) {
  // Used twice: for the caller's error flag, and as the fallback that QrCode is given.
  const failed = (
    <View testID="qr-code-error" style={[styles.square, styles.outlined]}>
      <ExclamationCircleIcon size={32} />
    </View>
  );
  // The flags are read in the order success, isLoading, error, so the first one that is set wins.
  // With none set, the empty square holds the place.
  if (success) return <QrCode value={qrCodeValue} size={size} fallback={failed} />;
  if (isLoading) return <AnimatedLoaderFill style={styles.square} />;
  return error ? failed : <View style={[styles.square, styles.outlined]} />;
}

export const QRCard = (props: QRCardProps) => (
  <CardStack style={styles.block}>
    <View style={styles.content}>
      <Text style={styles.instructions}>{TEXTS.SCAN_QR_CODE_INSTRUCTIONS}</Text>
      <CodeArea {...props} />
    </View>
  </CardStack>
);

const styles = StyleSheet.create({
  block: { marginTop: 14, marginBottom: 16 },
  content: { alignItems: 'center', gap: 16 },
  instructions: { ...regular(14, 20), textAlign: 'center' },
  square: { width: 150, height: 150 },
  outlined: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: Colors.disabledCardBgColor,
    borderRadius: 4,
  },
});
