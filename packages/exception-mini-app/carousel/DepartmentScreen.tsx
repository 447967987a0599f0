/*
 * Shows a department's items as a carousel of cards and leads from there to the scanner, to the
 * next open item or back to the list. The items, the index and the load status come from
 * useDepartmentItems, and the screen turns presses into dispatches, log events and navigation. The
 * index is set from two sides: a swipe reports it through onSnapToItem, and a button moves the
 * carousel through its ref. Once no item is open, a closing message takes the place of the line
 * about a damaged label.
 */
import { getStore, useDispatch, useSelector } from '@velmora/global-store';
import { LinkButton } from '@velmora/xnr-shared-components';
import { Carousel, type CarouselHandle } from '@velmora/xnr-shared-components/carousel';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ExceptionErrorMessage } from '../components/ExceptionErrorMessage';
import { ScaledText, TitleText } from '../components/ScaledText';
import { SpinnerOverlay } from '../components/SpinnerOverlay';
import { ScreenName, type ScreenProps } from '../constants';
import { PrintLabelModal } from '../printing/PrintLabelModal';
import { logEvent } from '../services/reporting';
import {
  batchScanActions,
  resetScannedInfo,
  setCurrentItem,
  setStartTime,
  showPrinterModal,
} from '../state/actions';
import { getItem, getVantraConfig } from '../state/selectors';
import { isOpen } from '../state/types';
import { useTexts } from '../texts';
import { LabelCard } from './LabelCard';
import { nextIssueIndex } from './nextIssue';
import { useDepartmentItems } from './useDepartmentItems';

/**
 * Reads the store at the moment of the press, so the upc is that of the item the store holds then;
 * without one an empty string is logged.
 */
const logPress = (name: string) => logEvent(name, { upc: getItem(getStore().getState()).upc ?? '' });

export function DepartmentScreen({ navigation, route }: ScreenProps<'Department'>) {
  const t = useTexts();
  const dispatch = useDispatch();
  // Compared with true, so a missing setting leaves rework off.
  const enableRework = useSelector(getVantraConfig).enableRework === true;
  const { items, index, setIndex, currentItem, status, load } = useDepartmentItems(route.params.id);
  const carousel = useRef<CarouselHandle>(null);
  // An empty list counts as complete too, since there is no open item in it.
  const departmentComplete = !items.some(isOpen);

  useEffect(() => logEvent('find_shelf_screen_loaded'), []);

  function startScanning(isRework: boolean) {
    // Goes before the rework mark below, so that whatever this resets, the mark is set after it.
    dispatch(resetScannedInfo());
    if (isRework) {
      dispatch(batchScanActions({ isRework }));
      logPress('rework_item_clicked');
    }
    dispatch(setStartTime(Date.now()));
    logPress('scan_shelf_label_clicked_fsl');
    navigation.navigate(ScreenName.scanner);
  }

  function onCtaBtnClick(kind?: 'rework') {
    // Rework starts a scan whether or not the item is open. Any other press does so only for an
    // open item, and otherwise moves on.
    if (kind === 'rework' || isOpen(currentItem)) startScanning(kind === 'rework');
    else {
      // With five items, index 3 and only item 1 open, no later item is open, so the search starts
      // over and gives 1.
      const next = nextIssueIndex(items, index);
      // The ref moves the cards, and setIndex the state behind currentItem and the counter, so the
      // two agree without waiting for the carousel to report.
      carousel.current?.snapToItem(next);
      setIndex(next);
    }
    dispatch(setCurrentItem({ item: currentItem }));
  }

  function returnToList() {
    logPress('return_to_dept_list_clicked');
    navigation.navigate(ScreenName.departments);
  }

  function printLabel() {
    logPress('print_label_clicked_fsl');
    dispatch(showPrinterModal(true));
  }

  // The carousel is not mounted until the load has ended, so firstItem already holds the index
  // that the load picked.
  if (status === 'loading') return <SpinnerOverlay visible />;
  // "Try again" runs the hook's load once more; without a country code or a site it fails again at
  // once.
  if (status === 'failed') {
    return (
      <View style={styles.failure}>
        <ExceptionErrorMessage subtitle={t('checkNetwork')} showCta ctaTitle={t('tryAgain')} onPress={load} />
      </View>
    );
  }

  // The counter starts at one, so index 0 of 8 items reads "1 of 8". With no items it is left out,
  // as it would say "1 of 0".
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <Carousel
          ref={carousel}
          testID="exception-carousel"
          data={items}
          firstItem={index}
          keyExtractor={(item, at) => `${item.replenishGroupNumber}/${at}`}
          onSnapToItem={setIndex}
          renderItem={(item, at) => (
            <LabelCard
              item={item}
              isCurrent={at === index}
              enableRework={enableRework}
              departmentComplete={departmentComplete}
              onCtaBtnClick={onCtaBtnClick}
              handleDepartmentComplete={returnToList}
            />
          )}
        />
        {items.length > 0 && <ScaledText centered>{`${index + 1} of ${items.length}`}</ScaledText>}
        {departmentComplete ? (
          <View style={styles.complete}>
            <TitleText>{t('deptComplete')}</TitleText>
            <ScaledText centered>{t('thanksForHelp')}</ScaledText>
          </View>
        ) : (
          isOpen(currentItem) && (
            <View style={styles.damaged}>
              <ScaledText>{t('damagedLabel')}</ScaledText>
              <LinkButton small onPress={printLabel}>
                {t('printLabel')}
              </LinkButton>
            </View>
          )
        )}
      </ScrollView>
      <PrintLabelModal currentItem={currentItem} navigation={navigation} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingVertical: 16 },
  failure: { flex: 1, justifyContent: 'center', padding: 24 },
  damaged: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 6,
  },
  complete: { gap: 4, paddingHorizontal: 16 },
});
