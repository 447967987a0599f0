/*
 * Draws one person in the celebration list, with a status dot, the name, the job title and
 * optional extras. The status is normalised once in `AssociateRow`, and that one string decides
 * the dot, its label and the "Absent" tag, so they agree with each other.
 */
import { Body, Caption, Subheader2 } from '@velmora/xnr-shared-components';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import chatBubble from '../../images/chat-bubble.png';
import { Colors } from '../../theme';
import type { CelebrationPerson } from '../types';

/**
 * The values double as names in `styles`, where `StatusIndicator` looks up the colours. A new
 * status therefore needs a style of the same name.
 */
const ChatStatusType = { offline: 'offline', online: 'online', absent: 'absent' } as const;

interface StatusIndicatorProps {
  /** Any other than those of `ChatStatusType` is an empty place. */
  readonly status?: string;
  readonly style?: StyleProp<ViewStyle>;
}

function StatusIndicator({ status = ChatStatusType.offline, style }: StatusIndicatorProps) {
  // Searching the values narrows a free string to a key that `styles` has. For "busy" nothing is
  // found, so the dot keeps its size and label but gets no colour or border.
  const known = Object.values(ChatStatusType).find(type => type === status);
  return (
    <View accessible role="img" aria-label={status} style={[styles.indicator, known && styles[known], style]}>
      {status === ChatStatusType.absent && <View style={styles.dash} />}
    </View>
  );
}

interface AssociateRowProps {
  readonly person: CelebrationPerson;
  /**
   * When this is left out, neither the chat picture nor the line beside it is drawn.
   */
  readonly chatEnabled?: boolean;
  readonly showHireDate: boolean;
}

export function AssociateRow({ person, chatEnabled, showHireDate }: AssociateRowProps) {
  // Null and undefined become "offline", and "ONLINE" becomes "online". An empty string is kept as
  // it is and so ends as an empty place.
  const status = String(person.chatStatus ?? ChatStatusType.offline).toLowerCase();
  return (
    <View style={styles.row}>
      <StatusIndicator status={status} style={styles.status} />
      <View style={styles.details}>
        <Subheader2>{person.fullName}</Subheader2>
        <Body>{person.jobTitle}</Body>
        {showHireDate && <Body>{`Hired: ${person.hireDate || 'N/A'}`}</Body>}
      </View>
      {status === ChatStatusType.absent && <Caption style={styles.tag}>Absent</Caption>}
      {chatEnabled && (
        <View style={styles.chat}>
          <Image source={chatBubble} style={styles.bubble} />
        </View>
      )}
    </View>
  );
}

/**
 * The radius of 4 is half of the dot's 8, which makes it round. The row aligns its children to the
 * top, so `chat` has to stretch itself for its border to run the full height of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  status: { marginTop: 8 },
  details: { flex: 1 },
  indicator: {
    width: 8,
    height: 8,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  online: { borderWidth: 1, borderColor: Colors.onlineBorder, backgroundColor: Colors.online },
  offline: { borderWidth: 1, borderColor: Colors.offlineBorder, backgroundColor: Colors.white },
  absent: { backgroundColor: Colors.absent },
  chat: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingLeft: 12,
    borderLeftWidth: 1,
    borderColor: Colors.line,
  },
  bubble: { width: 24, height: 24 },
  dash: { width: 5, height: 1, backgroundColor: Colors.white },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 2,
    color: Colors.absent,
    backgroundColor: Colors.absentBackground,
  },
});
