/*
 * Draws one inbox row and, when it is pressed, tells the caller and navigates to "torInbox". No
 * field states the outcome: a text that is left after trimming selects the cross and adds a second
 * line, and an empty one selects the checkmark. The read flag chooses between two sets of text
 * components and decides whether the unread colour is applied.
 */
import { navigate } from '@velmora/shared-navigation';
import {
  NotificationLineSeperator,
  NotificationUnreadIndicator,
  useAge,
} from '@velmora/ui-components/notificationTiles';
import {
  Body,
  Body2,
  Caption,
  Caption2,
  Subheader,
  Subheader2,
  Touchable,
} from '@velmora/xnr-shared-components';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from '../components/Picture';
import { colors, metrics } from '../theme';

interface TorInboxWidgetProps {
  readonly notification: {
    readonly alertId?: string | number;
    readonly alertTitle?: string | null;
    readonly alertText?: string | null;
    readonly readInd?: unknown;
    readonly createTs?: string | number;
    readonly customPayload?: object;
  };
  readonly onPress?: (alertId: string) => void;
  readonly style?: StyleProp<ViewStyle>;
  readonly hideDuration?: boolean;
  readonly hideBottomBorder?: boolean;
}

/** The inbox's row for an answer to a request. */
export function TorInboxWidget({
  notification,
  onPress,
  style,
  hideDuration,
  hideBottomBorder,
}: TorInboxWidgetProps) {
  const { alertId, alertTitle, alertText, createTs, customPayload } = notification;
  const age = useAge(createTs);
  // Only the boolean true counts as read. The field is typed unknown, so a 1, a "true" or a
  // missing value all leave the row unread.
  const isRead = notification.readInd === true;
  const [Title, Age, Message] = isRead ? [Subheader, Caption, Body] : [Subheader2, Caption2, Body2];
  // This is false for a read row, and style arrays skip false. Otherwise it stands last in the
  // arrays of the title and the message, so its colour overrides theirs.
  const emphasis = !isRead && styles.unread;
  // Only a rejection comes with a text. In its place the service may write the word "null".
  const text = alertText?.trim().replace(/^null$/, '');

  // The caller is told before the navigation starts, so an exception in its handler would keep the
  // page from opening. The id may be a number, and 42 is handed over as "42".
  function open() {
    onPress?.(String(alertId));
    navigate('torInbox', { NavProps: { customPayload } });
  }

  // The caller's style comes last and so wins over the tile's own. A tile that draws its bottom
  // line gives up its bottom padding.
  return (
    <Touchable
      testID="touchableOpacity"
      style={[styles.tile, !hideBottomBorder && styles.aboveAnother, style]}
      pressedStyle={styles.pressed}
      onPress={open}
    >
      <View style={styles.row}>
        <NotificationUnreadIndicator readInd={isRead} />
        <Picture
          testID="image"
          name={text ? 'inboxIconCross' : 'inboxIconCheckmark'}
          size={metrics.icons.mediumLarge}
        />
        <View style={styles.column}>
          <View style={styles.row}>
            <Title testID="title" style={[styles.title, emphasis]}>
              {alertTitle?.trim().replaceAll('  ', ' ')}
            </Title>
            {!hideDuration && (
              <Age testID="duration" style={styles.age}>
                {age}
              </Age>
            )}
          </View>
          {!!text && (
            <Message testID="subTitle" style={[styles.text, emphasis]}>
              {text}
            </Message>
          )}
        </View>
      </View>
      {!hideBottomBorder && <NotificationLineSeperator />}
    </Touchable>
  );
}

const { margins } = metrics;

const styles = StyleSheet.create({
  tile: { overflow: 'hidden', padding: margins.large, backgroundColor: colors.white },
  aboveAnother: { paddingBottom: 0 },
  pressed: { opacity: 0.5 },
  row: { flexDirection: 'row', gap: margins.large },
  column: { flex: 1, justifyContent: 'center', gap: margins.base },
  title: { flex: 1, color: colors.subHeaderText },
  text: { color: colors.subHeaderText },
  age: { marginTop: 2, color: colors.lightText },
  unread: { color: colors.headerText },
});
