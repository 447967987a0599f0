/*
 * Draws a chat message as a bubble inside a row. `ChatBubble` does the layout and the optional
 * links, while `SystemMessage` and `UserMessage` only preset its test id and styles: the system's
 * bubble starts at the left of the row, and the user's is pushed to the right.
 */
import { LinkedText } from '@velmora/ui-components/linkedText';
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { openLink } from '../launcher/launchApp';
import { Colors, Metrics } from '../theme';
import { getTestProps } from './getTestProps';
import { Text } from './Text';

interface ChatBubbleProps extends Omit<ViewProps, 'style'> {
  readonly message: { readonly displayText?: ReactNode };
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly bubbleStyle?: StyleProp<ViewStyle>;
  readonly textStyle?: StyleProp<TextStyle>;
  /** Web addresses in the text become links. */
  readonly enriched?: boolean;
}

export function ChatBubble({
  message,
  containerStyle,
  bubbleStyle,
  textStyle,
  enriched,
  ...row
}: ChatBubbleProps) {
  // Only a string can be searched for links, so other content is drawn as it is, even with
  // `enriched`.
  const { displayText } = message;
  return (
    <View {...row} style={[bubbleStyles.row, containerStyle]}>
      <View style={[bubbleStyles.bubble, bubbleStyle]}>
        <Text size="regular" style={textStyle}>
          {enriched && typeof displayText === 'string' ? (
            <LinkedText text={displayText} linkStyle={bubbleStyles.link} onOpen={openLink} />
          ) : (
            displayText
          )}
        </Text>
      </View>
    </View>
  );
}

/**
 * `testID` is taken out so that it becomes a suffix, as in `SystemTextMessage.greeting`. The rest
 * is spread after the presets, so a `bubbleStyle` from the caller replaces the system style and is
 * not merged with it.
 */
export const SystemMessage = ({ testID, ...others }: ChatBubbleProps) => (
  <ChatBubble {...getTestProps('SystemTextMessage', testID)} bubbleStyle={bubbleStyles.system} {...others} />
);

/**
 * A `containerStyle` from the caller likewise replaces `userRow`, and with it the alignment to the
 * right.
 */
export const UserMessage = ({ testID, ...others }: ChatBubbleProps) => (
  <ChatBubble
    {...getTestProps('UserTextMessage', testID)}
    containerStyle={bubbleStyles.userRow}
    bubbleStyle={bubbleStyles.user}
    {...others}
  />
);

const { base, medium, large } = Metrics.margins;

/**
 * The square corner marks the speaker's side: top left for the system, top right for the user.
 * Each overrides one corner of the radius in `bubble`.
 */
export const bubbleStyles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: large, paddingVertical: base },
  userRow: { justifyContent: 'flex-end' },
  bubble: {
    maxWidth: Metrics.chat.messageWidth,
    paddingHorizontal: large,
    paddingVertical: medium,
    borderWidth: Metrics.borderWidthRegular,
    borderColor: Colors.chat.messageBorder,
    borderRadius: Metrics.radius.button,
    backgroundColor: Colors.white,
  },
  link: { color: Colors.blue007, textDecorationLine: 'underline' },
  system: { borderTopLeftRadius: 0 },
  user: { borderTopRightRadius: 0, backgroundColor: Colors.blueF2F, borderColor: Colors.blueCCE },
});
