/*
 * Lays out an inbox message as a pressable row and, for swaps, the two shifts that change hands.
 * The cards pass their message fields and a press handler to the tile and put the shift lines or a
 * link inside it as children. The read state sets the look of the title; the shift lines know
 * nothing of it and are told through a prop whether to be bold.
 */
import {
  NotificationLineSeperator,
  NotificationTileIcon,
  NotificationTileTimestamp,
  NotificationUnreadIndicator,
} from '@velmora/ui-components/notificationTiles';
import { DateUtils } from '@velmora/wfm-ui/dates';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { Body, Subheader, Subheader2 } from '@velmora/xnr-shared-components/typography';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFormat } from '../components/useFormat';
import type { MappedShift } from '../swaps/swapShifts';
import { Colors } from '../theme';

/** What every tile reads of its message. */
export interface MessageFields {
  readonly alertId: string | number;
  readonly alertText?: string;
  readonly readInd?: boolean;
  readonly createTs?: string | number;
}

interface Props extends Pick<MessageFields, 'readInd' | 'createTs'> {
  readonly title: string;
  readonly icon?: ReactNode;
  readonly onPress: () => void;
  readonly children?: ReactNode;
}

export function Tile({ title, icon, readInd, createTs, onPress, children }: Props) {
  // A message without readInd is styled as unread.
  const Title = readInd ? Subheader : Subheader2;
  return (
    <Touchable style={styles.tile} pressedStyle={styles.pressed} onPress={onPress}>
      <View style={styles.row}>
        <NotificationUnreadIndicator readInd={readInd} />
        <NotificationTileIcon icon={icon} />
        <View style={styles.content}>
          <View style={styles.titleLine}>
            <Title style={[styles.fill, { color: readInd ? Colors.CharcoalGray : Colors.Gray160 }]}>
              {title}
            </Title>
            <NotificationTileTimestamp createTs={createTs} readInd={readInd} />
          </View>
          {children}
        </View>
      </View>
      <NotificationLineSeperator />
    </Touchable>
  );
}

interface ShiftLinesProps {
  readonly gainedShift: MappedShift;
  readonly lostShift: MappedShift;
  /**
   * The order matters: the first label goes with the gained shift and the second with the lost
   * one.
   */
  readonly labels: readonly [pickUp: string, drop: string];
  /** Between a shift's start and end. */
  readonly separator?: string;
  readonly bold?: boolean;
}

export function ShiftLines({ gainedShift, lostShift, labels, separator, bold }: ShiftLinesProps) {
  const format = useFormat();
  const weight = bold ? 'bold' : 'regular';
  // This is called as a function and not rendered as a component, because a component defined here
  // would be a new type on each render and React would mount its views afresh. The date is that of
  // the start alone: a shift from Monday 22:00 to Tuesday 06:00 stands under Monday.
  const line = (label: string, { startTime, endTime }: MappedShift, color: string) => (
    <View style={styles.row}>
      <Body weight={weight} style={[styles.label, { color }]}>
        {label}
      </Body>
      <Body weight={weight} style={[styles.fill, { color }]}>
        {`${format(startTime, 'ddd, MMM D')}: ${DateUtils.buildSpanString(startTime, endTime, separator)}`}
      </Body>
    </View>
  );
  return (
    <View>
      {line(labels[0], gainedShift, Colors.Gray160)}
      {line(labels[1], lostShift, Colors.Gray100)}
    </View>
  );
}

/**
 * The minimum width of the label lines up the times of both shifts as long as each label fits into
 * 56, padding included. A longer label pushes only its own line.
 */
const styles = StyleSheet.create({
  tile: { paddingTop: 16, paddingHorizontal: 16, overflow: 'hidden' },
  pressed: { backgroundColor: Colors.Gray },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  content: { flex: 1, gap: 8, paddingLeft: 16 },
  titleLine: { flexDirection: 'row', gap: 16 },
  fill: { flex: 1 },
  label: { minWidth: 56, paddingRight: 4 },
});
