import { measureInWindow } from '@velmora/platform/window';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { withKeys } from '../../utils/withKeys';

interface WindowedRowsProps<Row> {
  /** Rows may be added at the end only. */
  readonly rows: readonly Row[];
  readonly renderRow: (row: Row) => ReactNode;
  /** Calls its listener whenever the scroll view around the rows moves or changes size. Gives the way to stop. */
  readonly onScroll: (listener: () => void) => () => void;
}

const BLOCK_SIZE = 10;
const ESTIMATED_ROW_HEIGHT = 90;

/**
 * Renders only the rows within a screen's height of the screen; empty space stands in for the others.
 * A FlatList cannot do that from inside a scroll view that holds other things too.
 */
export function WindowedRows<Row>({ rows, renderRow, onScroll }: WindowedRowsProps<Row>) {
  const { height: screenHeight } = useWindowDimensions();
  const box = useRef<View>(null);
  /** By block, as measured when it was last rendered. */
  const [rowHeights, setRowHeights] = useState<Readonly<Record<number, number>>>({});
  /** Where the rows begin, from the top of the screen. */
  const [top, setTop] = useState(0);

  const locate = useEffectEvent(() =>
    // In steps, so that most scroll events render nothing.
    measureInWindow(box.current, (_x, y) => setTop(Math.round(y / 200) * 200)),
  );
  useEffect(() => onScroll(() => locate()), [onScroll]);

  const blocks = [];
  let spaceBefore = 0;
  let spaceAfter = 0;
  for (let start = 0, y = top; start < rows.length; start += BLOCK_SIZE) {
    const count = Math.min(BLOCK_SIZE, rows.length - start);
    const height = count * (rowHeights[start] ?? ESTIMATED_ROW_HEIGHT);
    if (y + height < -screenHeight) spaceBefore += height;
    else if (y > 2 * screenHeight) spaceAfter += height;
    else blocks.push({ start, count });
    y += height;
  }

  return (
    <View ref={box} collapsable={false} style={{ paddingTop: spaceBefore, paddingBottom: spaceAfter }}>
      {blocks.map(({ start, count }) => (
        <View
          key={start}
          onLayout={({ nativeEvent: { layout } }) => {
            // A screen under another one measures nothing in the browser.
            if (layout.height > 0) setRowHeights(known => ({ ...known, [start]: layout.height / count }));
          }}
        >
          {withKeys(rows.slice(start, start + count)).map(([key, row]) => (
            <View key={key}>{renderRow(row)}</View>
          ))}
        </View>
      ))}
    </View>
  );
}
