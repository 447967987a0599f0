/*
 * Shows the onboarding cards as a carousel with dots, and below it the text and button of the
 * current card. One index ties them together: swiping sets it through the carousel's callback, the
 * button sets it while moving the carousel. On the last card the button records the
 * acknowledgement and asks for the check again, whose answer makes the navigator swap these
 * screens for the departments.
 */
import { useDispatch } from '@velmora/global-store';
import { ColorScale } from '@velmora/xnr-shared-components';
import { Carousel, type CarouselHandle, PaginationDots } from '@velmora/xnr-shared-components/carousel';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Illustration } from '../components/pictures';
import { Black, ON_BOARDING_ACK, ScreenName, type ScreenProps } from '../constants';
import { ExceptionImages } from '../images';
import { ExceptionStorage } from '../services/ExceptionStorage';
import { logEvent } from '../services/reporting';
import { checkOnboardingAck } from '../state/actions';
import { useTexts } from '../texts';
import { OnBoardingContent } from './OnBoardingContent';

/**
 * The order here is the order of the cards, and the last entry is the one that gets the finishing
 * button and the video link. Images must differ, since their names are the carousel keys.
 */
const onBoardingItems = [
  {
    image: 'ScanShelf',
    titleKey: 'firstScanShelf',
    messageKey: 'scanShelfDetail',
    ctaKey: 'next',
    color: ColorScale.pink[30],
  },
  {
    image: 'ScanItem',
    titleKey: 'alwaysScanUPC',
    messageKey: 'alwaysScanUPCDetail',
    ctaKey: 'next',
    color: ColorScale.blue[20],
  },
  {
    image: 'NoItem',
    titleKey: 'noItemToScan',
    messageKey: 'noItemToScanDetail',
    ctaKey: 'next',
    color: ColorScale.orange[30],
  },
  {
    image: 'ZraInfo',
    titleKey: 'stockInfoToZRA',
    messageKey: 'stockInfoToZRADetail',
    ctaKey: 'letsGetStarted',
    color: ColorScale.green[40],
  },
] as const;

export function OnBoardingScreen({ navigation }: ScreenProps<'OnBoarding'>) {
  const t = useTexts();
  const dispatch = useDispatch();
  // The header is transparent over this screen, so each slide adds 56 to the safe area: an inset
  // of 44 gives a top padding of 100.
  const { top } = useSafeAreaInsets();
  const carousel = useRef<CarouselHandle>(null);
  const [index, setIndex] = useState(0);
  // An index outside the list falls back to the texts of the first card.
  const { titleKey, messageKey, ctaKey } = onBoardingItems[index] ?? onBoardingItems[0];
  const isLast = index === onBoardingItems.length - 1;

  // Used only before the last card, so the next index exists: with four cards, index 2 leads to 3,
  // where the button becomes the finishing one.
  function showNext() {
    carousel.current?.snapToItem(index + 1);
    setIndex(index + 1);
  }

  async function finish() {
    // Must be stored before the check is dispatched, because the saga reads this same key and
    // would otherwise still find the cards unacknowledged.
    await ExceptionStorage.set(ON_BOARDING_ACK, true);
    logEvent('onboarding_flow_completed');
    dispatch(checkOnboardingAck());
  }

  function watchVideo() {
    logEvent('watch_training_video_ob_clicked');
    navigation.navigate(ScreenName.training);
  }

  return (
    <ScrollView>
      <Carousel
        ref={carousel}
        inset={0}
        data={onBoardingItems}
        keyExtractor={card => card.image}
        onSnapToItem={setIndex}
        renderItem={({ image, color }) => (
          <View style={[styles.slide, { backgroundColor: color, paddingTop: top + 56 }]}>
            <Illustration image={ExceptionImages[image]} factor={0.85} />
          </View>
        )}
      />
      <PaginationDots
        dotsLength={onBoardingItems.length}
        activeDot={index}
        color={Black}
        style={styles.dots}
      />
      <OnBoardingContent
        title={t(titleKey)}
        message={t(messageKey)}
        buttonKey={ctaKey}
        buttonText={t(ctaKey)}
        buttonHandler={isLast ? finish : showNext}
        lastButtonHandler={isLast ? watchVideo : undefined}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ slide: { paddingBottom: 32 }, dots: { marginTop: 16 } });
