/*
 * Lays out the item screen's cards and expandable sections from the app's configuration and the
 * outcome of the lookup. Each scroll event does three things: it moves the small card, records
 * whether the end of the content is near, and sends a signal to the history section. The history
 * section gets both the signal and the end mark, so it can react to scrolling done by this outer
 * list. After a failed lookup just the basic-info card remains.
 */
import { useSelector } from '@velmora/global-store';
import { createSignal } from '@velmora/platform/emitter';
import { FontIcon, type GlyphName } from '@velmora/ui-components';
import { type ReactNode, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  StyleSheet,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TEXTS } from '../constants/texts';
import { Card, Colors, ProfitMargin, QRCard } from '../kit';
import {
  ExpandableList,
  ItemAlerts,
  ItemBasicInfoMini,
  ItemHistory,
  ItemReplenishment,
  SalesCardContainer,
} from '../sections';
import {
  itemHistorySelector,
  itemInfoFailedSelector,
  itemInfoUrlDataSelector,
  profitMarginDataSelector,
  profitMarginErrorSelector,
} from '../state/selectors';
import { appConfigSelector, showProfitMarginSelector } from '../state/shellSelectors';

interface ItemSectionsProps {
  readonly basicInfo: ReactNode;
  readonly inventory: ReactNode;
  readonly onRetry: () => void;
}

/**
 * The distance from the bottom that already counts as the end. A view 800 high over content of
 * 2000 is there from an offset of 880, since 800 + 880 = 2000 - 320.
 */
const NEAR_THE_END = 320;
/**
 * At an offset of 50 the card still stands 150 above its place, and from 200 on it is fully in.
 * Without the clamp it would slide on down the screen as scrolling continues.
 */
const MINI_CARD_TRAVEL = { inputRange: [0, 200], outputRange: [-200, 0], extrapolate: 'clamp' as const };

const icon = (name: GlyphName, size: number) => <FontIcon name={name} size={size} color={Colors.black} />;

/** The scrolling content of the item screen, under the small card that slides in with the item's name. */
export function ItemSections({ basicInfo, inventory, onRetry }: ItemSectionsProps) {
  const config = useSelector(appConfigSelector);
  const hasItem = !useSelector(itemInfoFailedSelector);
  const showsMargin = useSelector(showProfitMarginSelector);
  const profitMargin = useSelector(profitMarginDataSelector);
  const profitMarginError = useSelector(profitMarginErrorSelector);
  // The one address becomes the value of the QR code, and the remaining fields are spread onto the
  // same card as props.
  const { korvaniDotComUrl, ...webPage } = useSelector(itemInfoUrlDataSelector);
  const insets = useSafeAreaInsets();
  // The value and the signal below are created once and kept, because a new one at each render
  // would cut off the running animation and the listeners.
  const [scrollY] = useState(() => new Animated.Value(0));
  const [moved] = useState(() => createSignal());

  // Reaching the end counts for the page of history that was on show then: each further one takes another scroll.
  const history = useSelector(itemHistorySelector);
  // Holds the history object itself, not a flag. When a new page replaces that object, the
  // comparison in the history section turns false without a reset.
  const [endReachedOf, setEndReachedOf] = useState<object>();

  function onScroll({
    nativeEvent: { layoutMeasurement, contentOffset, contentSize },
  }: NativeSyntheticEvent<NativeScrollEvent>) {
    const isNearEnd = layoutMeasurement.height + contentOffset.y >= contentSize.height - NEAR_THE_END;
    // Scrolling away from the end clears the mark, so coming back sets it again even for the same
    // history.
    setEndReachedOf(isNearEnd ? history : undefined);
    moved.send();
  }

  // A section that is switched off stays in the array and is marked hidden, with its element
  // created all the same.
  const sections = [
    {
      title: TEXTS.ITEM_REPLENISHMENT,
      leftIcon: icon('truck', 23),
      isHidden: !config.enableReplenishment,
      children: <ItemReplenishment onRetry={onRetry} />,
    },
    {
      title: TEXTS.SALES,
      leftIcon: icon('money', 26),
      isHidden: !config.enableSalesCard,
      children: <SalesCardContainer onRetry={onRetry} />,
    },
    {
      title: TEXTS.PROFIT_MARGIN,
      leftIcon: icon('icon-core-commerce-money-24', 25),
      isHidden: !showsMargin,
      children: <ProfitMargin profitMargin={profitMargin} profitMarginError={profitMarginError} />,
    },
    {
      title: TEXTS.ITEM_HISTORY,
      leftIcon: icon('history', 25),
      isHidden: !config.enableHistory,
      children: (
        <ItemHistory scrolledToEnd={endReachedOf === history} onScroll={moved.listen} onRetry={onRetry} />
      ),
    },
  ];

  // A change of content size sends the signal as well, because rows can shift without a scroll. On
  // the web the animation runs without the native driver, and onScroll is called as the event's
  // listener on each platform.
  return (
    <>
      <Animated.ScrollView
        testID="item-scroll-view"
        scrollEventThrottle={16}
        contentContainerStyle={{ paddingBottom: insets.bottom }}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
          useNativeDriver: Platform.OS !== 'web',
          listener: onScroll,
        })}
        onContentSizeChange={() => moved.send()}
      >
        <Card>{basicInfo}</Card>
        {hasItem && (
          <>
            {config.enableInventory && inventory}
            <ItemAlerts />
            <ExpandableList sections={sections} />
            <QRCard qrCodeValue={korvaniDotComUrl} {...webPage} />
          </>
        )}
      </Animated.ScrollView>
      {hasItem && (
        <Animated.View
          aria-hidden
          style={[styles.miniCard, { transform: [{ translateY: scrollY.interpolate(MINI_CARD_TRAVEL) }] }]}
        >
          <ItemBasicInfoMini />
        </Animated.View>
      )}
    </>
  );
}

/**
 * Lying over the scroll content, the card takes no room in the layout.
 */
const styles = StyleSheet.create({ miniCard: { position: 'absolute', top: 0, left: 0, right: 0 } });
