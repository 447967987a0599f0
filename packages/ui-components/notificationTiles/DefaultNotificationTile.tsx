import { type LocalizedValue, useLanguage } from '@velmora/texts';
import { Platform, StyleSheet, View } from 'react-native';
import { hasWebAddress } from '../components/LinkedText';
import { PressArea } from '../components/PressArea';
import type { Timestamp } from './age';
import {
  LineSeperator,
  NotificationTileContent,
  NotificationTileIcon,
  NotificationTileTimestamp,
  NotificationUnreadIndicator,
} from './tileParts';

export interface DefaultNotificationTileProps {
  readonly alertId: string;
  readonly alertTitle?: string;
  readonly alertText?: string;
  readonly readInd?: boolean;
  readonly createTs?: Timestamp;
  /** Texts by language replace the plain ones, with no fallback to another language. */
  readonly customPayload?: {
    readonly alertTitle?: LocalizedValue;
    readonly alertText?: LocalizedValue;
  } | null;
  readonly markAsRead: (alertId: string) => void;
}

export function DefaultNotificationTile({
  alertId,
  alertTitle,
  alertText,
  readInd,
  createTs,
  customPayload,
  markAsRead,
}: DefaultNotificationTileProps) {
  const language = useLanguage();
  // The message comes from a service: one with a number for its text must not take the inbox down.
  const choose = (plain: string | undefined, custom: LocalizedValue | undefined) =>
    String((custom && typeof custom === 'object' ? custom[language] : plain) ?? '');
  const body = choose(alertText, customPayload?.alertText);
  const hasLink = hasWebAddress(body);

  return (
    <PressArea
      // A screen reader cannot reach a link inside a button, and on iOS not inside any element.
      role={hasLink ? 'article' : 'button'}
      {...(hasLink && Platform.OS === 'ios' && { accessible: false })}
      style={styles.wrapper}
      onPress={() => markAsRead(alertId)}
      testID="inbox-notification-card"
    >
      <View style={styles.row}>
        <NotificationUnreadIndicator readInd={readInd} />
        <NotificationTileIcon />
        <NotificationTileContent
          alertTitle={choose(alertTitle, customPayload?.alertTitle)}
          alertText={body}
          readInd={readInd}
        />
        <NotificationTileTimestamp createTs={createTs} readInd={readInd} />
      </View>
      <LineSeperator />
    </PressArea>
  );
}

const styles = StyleSheet.create({
  wrapper: { paddingTop: 16, paddingHorizontal: 16, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
});
