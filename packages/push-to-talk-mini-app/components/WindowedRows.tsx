import { createSignal } from '@velmora/platform/emitter';
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { ScrollView, type ScrollViewProps, useWindowDimensions, View } from 'react-native';

// A `FlatList` inside a scroll view renders all its rows. These two let a long list share the scroll view with
// the cards above it and with other pages.

const FIRST_ROWS = 15;
/** The window moves in steps, so that most scroll events change nothing. */
const STEP = 5;
const SCREENS_BEYOND = 2;

const Scrolled = createContext<ReturnType<typeof createSignal<void>> | undefined>(undefined);

export function RowsScrollView(props: ScrollViewProps & { readonly ref?: React.Ref<ScrollView> }) {
  const [scrolled] = useState(createSignal<void>);
  const report = () => scrolled.send();
  return (
    <Scrolled value={scrolled}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={50}
        onScroll={report}
        onContentSizeChange={report}
        {...props}
      />
    </Scrolled>
  );
}

interface Props<Row> {
  readonly rows: readonly Row[];
  readonly rowHeight: number;
  renderRow(row: Row, index: number): ReactNode;
}

/** Takes the room of all rows, and renders those near the screen. */
export function WindowedRows<Row>({ rows, rowHeight, renderRow }: Props<Row>) {
  const scrolled = useContext(Scrolled);
  const screen = useWindowDimensions().height;
  const frame = useRef<View>(null);
  const [first, setFirst] = useState(0);
  const [end, setEnd] = useState(FIRST_ROWS);

  function follow() {
    frame.current?.measureInWindow((_x, top) => {
      const rowAt = (y: number) => Math.max(0, Math.round((y - top) / rowHeight / STEP) * STEP) || 0;
      setFirst(rowAt(-SCREENS_BEYOND * screen));
      setEnd(rowAt((1 + SCREENS_BEYOND) * screen));
    });
  }
  const onScroll = useEffectEvent(follow);
  useEffect(() => scrolled?.listen(() => onScroll()), [scrolled]);

  const paddingTop = Math.min(first, rows.length) * rowHeight;
  return (
    <View
      ref={frame}
      collapsable={false}
      onLayout={follow}
      style={{ height: rows.length * rowHeight, paddingTop }}
    >
      {rows.slice(first, end).map((row, index) => renderRow(row, first + index))}
    </View>
  );
}
