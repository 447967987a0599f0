/*
 * Tells where else to look for an item that wasn't at its place, and offers two ways on. One goes
 * back to the scanner with the store prepared for a second search; the other reports the item as
 * not found, through the rushed-press rule of useShowWarning. The rule either shows a warning or
 * calls handleCantFindItem, which saves the result. The start time of the search comes in with the
 * route and is handed on to both ways.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { ListSeperator } from '@velmora/ui-components';
import { PrimaryButton, SecondaryButton, shadowLarge } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ModLocationText } from '../components/ModLocationText';
import { ScaledText, TitleText } from '../components/ScaledText';
import { SpinnerOverlay } from '../components/SpinnerOverlay';
import { ScreenName, type ScreenProps, White } from '../constants';
import { logEvent } from '../services/reporting';
import { batchScanActions } from '../state/actions';
import { getItem } from '../state/selectors';
import { Step } from '../state/types';
import { useTexts } from '../texts';
import { ExceptionItemCard } from './ExceptionItemCard';
import { useSaveResult } from './useSaveResult';
import { useShowWarning } from './useShowWarning';
import { RushedPressWarnings } from './warnings';

export function NoItemFoundScreen({ navigation, route }: ScreenProps<'NoItemFound'>) {
  const t = useTexts();
  const dispatch = useDispatch();
  const item = useSelector(getItem);
  // This is when the search began on the scanner, not when this screen opened, so time already
  // spent searching there counts against a rushed press.
  const { sreenStartTime } = route.params;
  const { isSaving, handleCantFindItem } = useSaveResult(navigation);
  const rule = useShowWarning({ sreenStartTime, handleCantFindItem, navigation });
  // The locations serve as React keys below, so duplicates must go: ['A1', 'A1', 'B2'] gives two
  // lines. A value that isn't an array gives an empty list.
  const otherLocations = Array.isArray(item.otherLocations) ? [...new Set<string>(item.otherLocations)] : [];

  // The empty dependency list logs the event at mounting and not again when the item or the
  // warnings change.
  useEffect(() => logEvent('dept_selected'), []);

  function scanTheItem() {
    // The scanner reads these values from the store, so they are set before navigating. The item
    // step skips the shelf label, showItemInfo puts the item's card in place of its location, and
    // showCantFind makes the scanner's button report the item instead of leading back here.
    dispatch(
      batchScanActions({
        step: Step.item,
        showItemInfo: true,
        secondaryLocation: true,
        onShelf: false,
        showCantFind: true,
      }),
    );
    logEvent('scan_item_after_no_item_clicked');
    // Passing the start time on keeps the clock running: the scanner prefers it to the start of
    // its own item step, so a press soon after returning isn't judged as rushed on account of the
    // return.
    navigation.navigate(ScreenName.scanner, { startTime: sreenStartTime });
  }

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <ExceptionItemCard item={item} />
        <TitleText centered={false} style={styles.title}>
          {t('checkLocation')}
        </TitleText>
        {otherLocations.map(mod => (
          <ModLocationText
            key={mod}
            aisleLocation={item.aisleLocation}
            mod={mod}
            size={14}
            centered={false}
          />
        ))}
        <ScaledText bold>{t('topStock')}</ScaledText>
        <ScaledText bold>{t('wrongPos')}</ScaledText>
        <ListSeperator />
        <ScaledText>{`${t('foundTheItem')} ${t('scanAndPutBack')}`}</ScaledText>
        <ModLocationText
          aisleLocation={item.aisleLocation}
          mod={item.modLocation}
          size={16}
          centered={false}
        />
      </ScrollView>
      <View style={styles.footer}>
        <View style={styles.buttons}>
          <SecondaryButton style={styles.button} onPress={rule.onCantFindItem}>
            {t('cantFindItem')}
          </SecondaryButton>
          <PrimaryButton style={styles.button} onPress={scanTheItem}>
            {t('scanItem')}
          </PrimaryButton>
        </View>
        <ScaledText size={12} centered>
          {t('reportZRA')}
        </ScaledText>
      </View>
      <RushedPressWarnings rule={rule} />
      <SpinnerOverlay visible={isSaving} />
    </View>
  );
}

/**
 * Growing buttons in a wrapping row let long translations break into two rows, with the buttons
 * still filling the width.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 10, padding: 16 },
  title: { marginTop: 12 },
  footer: { ...shadowLarge, gap: 12, padding: 16, backgroundColor: White },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: { flexGrow: 1 },
});
