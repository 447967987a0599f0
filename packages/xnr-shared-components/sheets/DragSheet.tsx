/*
 * Sets the height of a panel from two sources: a slide towards the resting height, which follows
 * `expanded`, and the finger while a drag lasts. The owner keeps `expanded`; the panel just asks
 * for a change, by a press on the grip or by a long enough drag. When the owner agrees, the
 * resting height changes and the effect slides the panel there.
 */
import { type ReactNode, useEffect } from 'react';
import { Animated, StyleSheet, View, type ViewProps } from 'react-native';
import { composed } from '../surfaces/theme';
import { useTexts } from '../texts';
import { easeTo, useAnimatedValue } from '../theme/motion';
import { useTheme } from '../theme/ThemeProvider';
import { clamp } from '../theme/values';
import { Touchable } from '../touch/Touchable';
import { draggable, useVerticalDrag } from './useVerticalDrag';

export interface DragSheetProps extends ViewProps {
  readonly minHeight: number;
  readonly maxHeight: number;
  readonly expanded: boolean;
  readonly onExpandedChange: (expanded: boolean) => void;
  /** How far a drag must go to count. */
  readonly threshold?: number;
  readonly slideDuration?: number;
  /** Always drags. The content drags only while collapsed, so that an expanded list can scroll. */
  readonly header?: ReactNode;
}

/** A panel docked at the bottom of its parent that is dragged, or tapped at its grip, between two heights. */
export function DragSheet({
  minHeight,
  maxHeight,
  expanded,
  onExpandedChange,
  threshold = 25,
  slideDuration = 300,
  header,
  style,
  children,
  ...others
}: DragSheetProps) {
  const t = useTexts();
  const theme = useTheme(composed, 'layout.sheet.default');
  const restingHeight = expanded ? maxHeight : minHeight;
  const height = useAnimatedValue(restingHeight);

  useEffect(() => {
    const slide = easeTo(height, restingHeight, slideDuration, false);
    slide.start();
    // Stops whatever moves the height at that time, including the slide back that `onEnd` started,
    // so that it can't compete with the next slide.
    return () => height.stopAnimation();
  }, [height, restingHeight, slideDuration]);

  const dragHandlers = useVerticalDrag({
    // Dragging down makes the panel lower. Between 100 and 400, an expanded panel dragged down by
    // 120 is 280 high, and one dragged down by 350 stops at 100.
    onMove: down => height.setValue(clamp(restingHeight - down, minHeight, maxHeight)),
    onEnd: down => {
      // Slides back first, because the owner may leave `expanded` as it is, and then no effect
      // would run to restore the height.
      easeTo(height, restingHeight, slideDuration, false).start();
      // Counts only the way towards the other height. With a threshold of 25, a collapsed panel
      // dragged up by 30 has a `down` of -30 and asks to expand. A drag that another view takes
      // over ends with 0, which is below that threshold.
      if ((expanded ? down : -down) >= threshold) onExpandedChange(!expanded);
    },
  });

  return (
    <Animated.View {...others} style={[theme.part('container'), styles.docked, style, { height }]}>
      <View {...dragHandlers} style={draggable}>
        <Touchable
          accessibilityLabel={t(expanded ? 'collapse' : 'expand')}
          aria-expanded={expanded}
          style={styles.gripArea}
          onPress={() => onExpandedChange(!expanded)}
        >
          <View style={theme.part('grip')} />
        </Touchable>
        {header}
      </View>
      <View {...(expanded ? null : dragHandlers)} style={[styles.content, !expanded && draggable]}>
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  docked: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  gripArea: { height: 32 },
  content: { flex: 1, overflow: 'hidden' },
});
