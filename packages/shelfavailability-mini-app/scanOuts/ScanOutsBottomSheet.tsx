/*
 * Lays the list of scans over the camera in a sheet that is either a low strip of tiles or a tall
 * column of cards. The owner holds `expanded`; drags and the list's own `expand` both report back
 * through `onSizeChangeCallback`. Presses beside the collapsed or open sheet pass through the
 * surrounding area.
 */
import { DragSheet } from '@velmora/xnr-shared-components/DragSheet';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { type ListProps, UpcItemList } from './UpcItemList';
import { SLIDE_DURATION } from './UpcItems';

const BASE_MIN_HEIGHT = 135;
/**
 * Needs both an error and an item; with labels alone the strip stays at 135.
 */
const MIN_HEIGHT_WITH_ERROR = 220;

interface Props extends ListProps {
  readonly expanded: boolean;
  readonly onSizeChangeCallback: (expanded: boolean) => void;
}

export function ScanOutsBottomSheet({ expanded, onSizeChangeCallback, ...list }: Props) {
  const window = useWindowDimensions();
  // The window height serves until the first layout. For a window of 800 and an area of 650, the
  // sheet may reach min(680, 634) = 634.
  const [room, setRoom] = useState(window.height);
  const [horizontal, setHorizontal] = useState(!expanded);

  // The cards shrink first, and line up then.
  useEffect(() => {
    if (expanded) return setHorizontal(false);
    // Fires after 400 ms. Pulling the sheet up sooner clears it; otherwise the open cards would
    // line up sideways.
    const timer = setTimeout(setHorizontal, SLIDE_DURATION + 100, true);
    return () => clearTimeout(timer);
  }, [expanded]);

  return (
    <View
      style={[StyleSheet.absoluteFill, styles.area, expanded && styles.shade]}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
    >
      <DragSheet
        minHeight={list.qorvError && list.items.length > 0 ? MIN_HEIGHT_WITH_ERROR : BASE_MIN_HEIGHT}
        maxHeight={Math.min(Math.ceil(window.height * 0.85), room - 16)}
        slideDuration={SLIDE_DURATION}
        expanded={expanded}
        onExpandedChange={onSizeChangeCallback}
      >
        <UpcItemList {...list} sheet={{ expanded, horizontal, expand: () => onSizeChangeCallback(true) }} />
      </DragSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { pointerEvents: 'box-none' },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.8)' },
});
