/*
 * Draws the card above the camera that tells what to scan next. The step picks the title and the
 * hint, while showItemInfo switches between the shelf location and the full item card. It keeps no
 * state, so a change of step or of showItemInfo in the scanner screen is enough to change the
 * text.
 */
import { ColorScale } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { ModLocationText, NilPickLine } from '../components/ModLocationText';
import { ScaledText, TitleText } from '../components/ScaledText';
import { White } from '../constants';
import type { ExceptionItem } from '../state/types';
import { useTexts } from '../texts';
import { ExceptionItemCard } from './ExceptionItemCard';

interface Props {
  readonly item: ExceptionItem;
  readonly isItemStep: boolean;
  /**
   * It swaps the location for the item card in either step, but affects the title in the item step
   * alone; the shelf step keeps 'scanTheShelf'.
   */
  readonly showItemInfo?: boolean;
}

/** Above the camera: what to scan, and where. */
export function ScanInstructions({ item, isItemStep, showItemInfo }: Props) {
  const t = useTexts();
  const itemTitle = showItemInfo ? 'checkTopStockLoc' : 'scanItemAtLocation';
  return (
    <View style={[styles.card, showItemInfo && styles.white]}>
      <TitleText testID="scanner-title" aria-live="polite">
        {t(isItemStep ? itemTitle : 'scanTheShelf')}
      </TitleText>
      {showItemInfo ? (
        <View testID="scanner-item-info">
          <ExceptionItemCard item={item} nilPickedText />
        </View>
      ) : (
        <>
          <ModLocationText aisleLocation={item.aisleLocation} mod={item.modLocation} size={16} />
          <NilPickLine item={item} />
        </>
      )}
      <View style={styles.assist} testID="scanner-assist">
        <ScaledText color={White}>{t(isItemStep ? 'itemScanAssist' : 'shelfScanAssist')}</ScaledText>
      </View>
    </View>
  );
}

/**
 * The negative margin pulls what follows 12 points up under the card's rounded corners, and zIndex
 * keeps the card on top. The hint is placed 44 points below the card's bottom edge, so it floats
 * over the camera without taking up room.
 */
const styles = StyleSheet.create({
  card: {
    zIndex: 1,
    gap: 8,
    marginBottom: -12,
    padding: 16,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: ColorScale.gray[10],
  },
  white: { backgroundColor: White },
  assist: {
    position: 'absolute',
    bottom: -44,
    alignSelf: 'center',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
