import {
  AvailabilityBadge,
  Caption,
  ClockIcon,
  ColorScale,
  SecondaryButton,
  Subheader2,
} from '@velmora/xnr-shared-components';
import { memo } from 'react';
import { FlatList, type ListRenderItem, StyleSheet, View } from 'react-native';
import { useSample } from './samples';

const ROW_HEIGHT = 72;
const ROWS = Array.from({ length: 500 }, (_, index) => index + 1);

const Row = memo(function Row({ number }: { readonly number: number }) {
  const sample = useSample();
  return (
    <View style={styles.row}>
      <ClockIcon size={24} />
      <View style={styles.titles}>
        <Subheader2 numberOfLines={1}>{sample(`Shift ${number}`, `Turno ${number}`)}</Subheader2>
        <Caption numberOfLines={1}>7:00am - 3:30pm</Caption>
      </View>
      <View>
        <AvailabilityBadge>{sample('Open', 'Libre')}</AvailabilityBadge>
      </View>
      <SecondaryButton small>{sample('Take', 'Tomar')}</SecondaryButton>
    </View>
  );
});

const renderRow: ListRenderItem<number> = ({ item }) => <Row number={item} />;
const layoutOf = (_: unknown, index: number) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index });

/** How a long list is built: rows of a known height that render again only when they change, a few at a time. */
export const LongList = () => (
  <FlatList
    role="main"
    testID="longList"
    data={ROWS}
    keyExtractor={String}
    renderItem={renderRow}
    getItemLayout={layoutOf}
    initialNumToRender={12}
    maxToRenderPerBatch={12}
    // Each scroll event has the list go over all the rows it holds. It holds ten screens ahead, so few are enough.
    scrollEventThrottle={500}
  />
);

const styles = StyleSheet.create({
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: ColorScale.gray[10],
  },
  titles: { flex: 1 },
});
