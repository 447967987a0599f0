import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { FlatList, View, type ViewProps, type ViewStyle } from 'react-native';
import { clamp, isWeb } from '../theme/values';

export interface CarouselHandle {
  snapToItem(index: number, animated?: boolean): void;
}

export interface CarouselProps<Item> extends Omit<ViewProps, 'children'> {
  readonly data: readonly Item[];
  readonly renderItem: (item: Item, index: number) => ReactNode;
  readonly keyExtractor: (item: Item, index: number) => string;
  /** The card it opens on. */
  readonly firstItem?: number;
  /** Called when it has come to rest on another card. */
  readonly onSnapToItem?: (index: number) => void;
  /** How much narrower than the carousel a card is; its neighbours show in the rest. */
  readonly inset?: number;
  readonly ref?: Ref<CarouselHandle>;
}

// The browser tells no end of a scroll, so a pause counts as one.
const STILL_AFTER = 120;

export function Carousel<Item>({
  data,
  renderItem,
  keyExtractor,
  firstItem = 0,
  onSnapToItem,
  inset = 60,
  ref,
  ...others
}: CarouselProps<Item>) {
  const [width, setWidth] = useState(0);
  const [current, setCurrent] = useState(firstItem);
  const list = useRef<FlatList<Item>>(null);
  const stillTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const card = width - inset;
  const withinData = (index: number) => clamp(index, 0, Math.max(0, data.length - 1));

  const restOn = (index: number) => {
    if (index === current) return;
    setCurrent(index);
    onSnapToItem?.(index);
  };

  useEffect(() => () => clearTimeout(stillTimer.current), []);
  useImperativeHandle(ref, () => ({
    snapToItem(index, animated = true) {
      if (list.current) list.current.scrollToOffset({ offset: withinData(index) * card, animated });
      else restOn(withinData(index));
    },
  }));

  return (
    <View {...others} onLayout={({ nativeEvent }) => setWidth(known => nativeEvent.layout.width || known)}>
      {card > 0 ? (
        <FlatList
          ref={list}
          horizontal
          data={data}
          keyExtractor={keyExtractor}
          renderItem={({ item, index }) => <View style={{ width: card }}>{renderItem(item, index)}</View>}
          initialScrollIndex={withinData(firstItem)}
          getItemLayout={(_, index) => ({ length: card, offset: card * index, index })}
          contentContainerStyle={{ paddingHorizontal: inset / 2 }}
          showsHorizontalScrollIndicator={false}
          decelerationRate="fast"
          snapToInterval={card}
          // The browser knows no interval, but snaps the pages of a paged list at its scroll padding.
          {...(isWeb && {
            pagingEnabled: true,
            tabIndex: 0,
            style: { scrollPaddingLeft: inset / 2 } as ViewStyle,
          })}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent: { contentOffset } }) => {
            clearTimeout(stillTimer.current);
            stillTimer.current = setTimeout(
              () => restOn(withinData(Math.round(contentOffset.x / card))),
              STILL_AFTER,
            );
          }}
        />
      ) : null}
    </View>
  );
}
