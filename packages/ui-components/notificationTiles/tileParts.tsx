/*
 * Draws the pieces of a notification tile: the unread marker, the icon, the title with its body,
 * the age and the line below. None of them holds the read state; the tile hands `readInd` to the
 * pieces that depend on it, and one shared choice of font makes title, body and age turn from bold
 * to regular together. The age comes from `useAge`, which renders the timestamp again when its
 * text changes.
 */
import { ColorScale } from '@velmora/xnr-shared-components/theme';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FontIcon } from '../components/FontIcon';
import { LinkedText } from '../components/LinkedText';
import { Gray10, Gray100, Gray140, Gray160, TARNEL_BOLD, TARNEL_REGULAR } from '../constants';
import { useTexts } from '../texts';
import { type Timestamp, useAge } from './age';

interface ReadState {
  readonly readInd?: boolean;
}

/**
 * A missing flag counts as unread, so the text is bold until `readInd` is true.
 */
const weightOf = (readInd: boolean | undefined) => (readInd ? styles.read : styles.unread);

/** Juts out of the tile's row; the tile clips it to a strip along its left edge. */
export function NotificationUnreadIndicator({ readInd }: ReadState) {
  const t = useTexts();
  // Must stay below the hook: React needs the same hooks on each render, and `readInd` can change
  // while the tile is mounted.
  if (readInd) return null;
  return (
    <View
      testID="inbox-unread-message"
      accessible
      role="img"
      accessibilityLabel={t('labels.unread')}
      style={styles.marker}
    />
  );
}

/**
 * The default icon stands in for null or undefined alone; `false` would leave the circle empty.
 */
export function NotificationTileIcon({ icon }: { readonly icon?: ReactNode }) {
  return (
    <View style={styles.circle} testID="inbox-notification-icon">
      {icon ?? <FontIcon name="shift-modification" size={40} color={Gray140} testID="close-icon" />}
    </View>
  );
}

interface NotificationTileContentProps extends ReadState {
  readonly alertTitle?: string;
  readonly alertText?: string;
}

/**
 * In the title's style list the later entry wins, so while unread the darker `unreadTitle` color
 * replaces the one from `title`.
 */
export function NotificationTileContent({ alertTitle, alertText, readInd }: NotificationTileContentProps) {
  return (
    <View style={styles.content} testID="inbox-notification-content">
      <Text
        style={[styles.title, weightOf(readInd), !readInd && styles.unreadTitle]}
        testID="inbox-notification-title"
      >
        {alertTitle}
      </Text>
      <View testID="inbox-notification-body-hyperlink">
        <Text style={[styles.body, weightOf(readInd)]} testID="inbox-notification-body">
          <LinkedText text={alertText ?? ''} />
        </Text>
      </View>
    </View>
  );
}

interface NotificationTileTimestampProps extends ReadState {
  readonly createTs?: Timestamp;
  /** Counts in place of `createTs`. */
  readonly localCreateTs?: Timestamp;
}

export function NotificationTileTimestamp({
  createTs,
  localCreateTs,
  readInd,
}: NotificationTileTimestampProps) {
  // An empty text in `localCreateTs` still counts as given: it shows no age and does not fall back
  // to `createTs`.
  const age = useAge(localCreateTs ?? createTs);
  return (
    <Text style={[styles.timestamp, weightOf(readInd)]} testID="inbox-notification-timestamp">
      {age}
    </Text>
  );
}

export function LineSeperator() {
  return <View style={styles.line} />;
}

/**
 * The marker's offset goes with the tile's side padding of 16: at -20 it starts 4 outside the
 * edge, so 4 of its width of 8 stay visible. Change one and the other has to follow.
 */
const styles = StyleSheet.create({
  read: { fontFamily: TARNEL_REGULAR },
  unread: { fontFamily: TARNEL_BOLD },
  marker: {
    position: 'absolute',
    left: -20,
    top: -8,
    bottom: -8,
    width: 8,
    borderRadius: 20,
    backgroundColor: ColorScale.yellow[100],
  },
  circle: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Gray10,
  },
  content: { flex: 1, justifyContent: 'center', paddingHorizontal: 16 },
  title: { fontSize: 16, color: Gray140 },
  unreadTitle: { color: Gray160 },
  body: { marginTop: 8, fontSize: 14, color: Gray140 },
  timestamp: { marginTop: 2, fontSize: 12, textAlign: 'right', color: Gray100 },
  line: { width: '100%', height: 1, marginTop: 16, borderRadius: 0.5, backgroundColor: Gray10 },
});
