/*
 * Holds the contents that ScanOutcomeDialog puts in its window, one component for each group of
 * outcomes. They keep no state: data about the item or the reply comes in as props, and their
 * buttons call back to the dialog, which closes itself and updates the store. The success message
 * has no button, as it ends by itself.
 */
import { FontIcon } from '@velmora/ui-components';
import { ColorScale, LinkButton, MessageWarning, PrimaryButton } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { ModLocationText } from '../components/ModLocationText';
import { ScaledText, TitleText } from '../components/ScaledText';
import { WarningBrown } from '../constants';
import type { ExceptionItem, ScanCheckReply } from '../state/types';
import { useTexts } from '../texts';
import { warningIcon } from './warnings';

// What the dialog says after a scan.

export function ShelfSuccess() {
  // The text already announces the item step, though the store changes to it when the timer in
  // useScanner runs out.
  const t = useTexts();
  return (
    <View style={styles.success}>
      <FontIcon name="circle-check-filled" size={30} color={ColorScale.green[100]} />
      <ScaledText centered>{t('scanShelfSuccess')}</ScaledText>
      <TitleText>{t('nextScanItem')}</TitleText>
    </View>
  );
}

/**
 * Shows again where the right shelf is. The button has nothing to restart: closing the dialog is
 * enough, since the camera keeps reading while this message is open.
 */
export function WrongShelf({
  item,
  scanShelf,
}: {
  readonly item: ExceptionItem;
  /**
   * ScanOutcomeDialog passes its handleClose here, so pressing the button and closing the window
   * have the same effect.
   */
  readonly scanShelf: () => void;
}) {
  const t = useTexts();
  return (
    <>
      <TitleText testID="wrong-shelf-title">{t('wrongShelfScanned')}</TitleText>
      <ScaledText centered testID="wrong-shelf-error">
        {t('tryFindShelf')}
      </ScaledText>
      <View style={styles.locationBox}>
        <ModLocationText aisleLocation={item.aisleLocation} mod={item.modLocation} testID="wrong-shelf-mod" />
      </View>
      <PrimaryButton block testID="scan-shelf" onPress={scanShelf}>
        {t('scanShelf')}
      </PrimaryButton>
      <ScaledText centered testID="damaged-label">
        {t('damagedLabelWrongShelf')}
      </ScaledText>
    </>
  );
}

/**
 * Covers both mix-ups: an item's code in the shelf step and a shelf label in the item step. No
 * request was sent for such a read, so there is no reply to show.
 */
export function WrongKindOfCode({
  wanted,
  handleClose,
}: {
  /**
   * Names the code that the step needs, not the one that was read: 'shelfLabel' gives the title
   * 'scannedItemUPCInstead'.
   */
  readonly wanted: 'shelfLabel' | 'item';
  readonly handleClose: () => void;
}) {
  const t = useTexts();
  const wantsLabel = wanted === 'shelfLabel';
  return (
    <>
      <TitleText testID="wrong-item-title">
        {t(wantsLabel ? 'scannedItemUPCInstead' : 'scannedShelfLabelInstead')}
      </TitleText>
      <PrimaryButton block testID={wantsLabel ? 'scan-shelf-label' : 'scan-item-upc'} onPress={handleClose}>
        {t(wantsLabel ? 'scanShelfLabel' : 'scanItemUPC')}
      </PrimaryButton>
    </>
  );
}

/**
 * Tells the user to put the wrong item back, naming its place if the reply has one.
 */
export function WrongItem({
  scanned,
  navigateToItemInfo,
}: {
  /**
   * The service's reply about the code just read, so its location and UPC are those of the wrong
   * item and not of the one being searched for.
   */
  readonly scanned: ScanCheckReply;
  readonly navigateToItemInfo: () => void;
}) {
  const t = useTexts();
  // Each value may be missing. Without modLocation the text says there is no location; without
  // aisleLocation the aisle shows as '00'; without upc the link is left out, since the item page
  // is opened by that code.
  const { aisleLocation, modLocation, upc } = scanned;
  return (
    <>
      <TitleText testID="wrong-item-title">{t('wrongItemScanned')}</TitleText>
      <MessageWarning icon={warningIcon}>
        <ScaledText color={WarningBrown} testID="return-text">
          {`${t(modLocation ? 'returnItem' : 'noLocation')} `}
          {modLocation ? (
            <ModLocationText
              aisleLocation={aisleLocation ?? '00'}
              mod={modLocation}
              size={14}
              color={WarningBrown}
              testID="correct-location"
            />
          ) : null}
        </ScaledText>
      </MessageWarning>
      {upc ? (
        <LinkButton style={styles.link} testID="see-item-info" onPress={navigateToItemInfo}>
          {t('itemInfo')}
        </LinkButton>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  success: { alignItems: 'center', gap: 8, paddingVertical: 16 },
  locationBox: { padding: 12, borderRadius: 8, backgroundColor: ColorScale.gray[10] },
  link: { alignSelf: 'center' },
});
