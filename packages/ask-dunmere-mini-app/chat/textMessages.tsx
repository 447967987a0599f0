/*
 * Draws the plain conversation bubbles: text from the user or the system, a sentence with a phone
 * number to tap, and the typing dots. TextMessage and PhoneMessage hand their content to the
 * shared bubble components, while LoadingMessage builds its bubble from the shared styles. The
 * static type names set after each component are what a lookup by message type reads.
 */
import { useDispatch } from '@velmora/global-store';
import { SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { Text as PlainText, StyleSheet, View, type ViewProps } from 'react-native';
import { Bouncing } from '../components/Bouncing';
import { bubbleStyles, SystemMessage, UserMessage } from '../components/bubbles';
import { openPhoneNumber } from '../launcher/launchApp';
import type { CardProps, ChatMessage } from '../model/messages';
import { ChatMessageTypes, ChatUserTypes } from '../model/messageTypes';
import { ChatActions } from '../state/chat';
import { useTexts } from '../texts';
import { Colors, Metrics } from '../theme';

/**
 * The callback is typed unknown because it comes off a message, so it is tested before it is
 * called. Without a function there, the store repeats the last user message.
 */
function RetryButton({ onRetry }: { readonly onRetry: unknown }) {
  const t = useTexts();
  const dispatch = useDispatch();
  const retry = () =>
    typeof onRetry === 'function' ? onRetry() : dispatch(ChatActions.retryLastUserMessage());
  return (
    <SecondaryButton small style={styles.retry} onPress={retry}>
      {t('fallbackMessageCard.action')}
    </SecondaryButton>
  );
}

/**
 * The user's own messages return early, so a retry button can only follow a system message.
 */
export function TextMessage({ message }: CardProps<ChatMessage>) {
  if (message.userType === ChatUserTypes.USER) return <UserMessage message={message} />;
  return (
    <>
      <SystemMessage enriched message={message} />
      {message.canRetry ? <RetryButton onRetry={message.onRetry} /> : null}
    </>
  );
}
TextMessage.messageTypes = [ChatMessageTypes.TEXT, ChatMessageTypes.WELCOME];

interface Phone {
  readonly preNumberMessage?: string;
  readonly displayNumber: string;
  readonly callNumber: string;
  readonly postNumberMessage?: string;
}

/**
 * Keeps a number in one piece: each space in "555 123 4567" becomes one at which no line may
 * break.
 */
const NO_BREAK_SPACE = '\u00a0';

/**
 * The two numbers stand in for each other: an empty callNumber dials the displayed one, and an
 * empty displayNumber shows the dialled one.
 */
export function PhoneMessage({ message }: CardProps<Phone>) {
  // The explicit {' '} pieces are needed because JSX drops whitespace that contains a line break,
  // which would join the number to its neighbours.
  const displayText = (
    <>
      {message.preNumberMessage}{' '}
      <PlainText
        testID="PhoneLink"
        role="link"
        style={bubbleStyles.link}
        // Browsers would break it at a hyphen.
        numberOfLines={1}
        onPress={() => openPhoneNumber(message.callNumber || message.displayNumber)}
      >
        {(message.displayNumber || message.callNumber).replace(/\s/g, NO_BREAK_SPACE)}
      </PlainText>{' '}
      {message.postNumberMessage}
    </>
  );
  return <SystemMessage testID="PhoneMessage" message={{ displayText }} />;
}
PhoneMessage.messageType = ChatMessageTypes.PHONE_MESSAGE;

/**
 * Places in the bounce order. Three dots, 150 ms apart, with Bouncing's 400 ms per bounce, make a
 * round of 700 ms; the last dot moves from 300 to 700.
 */
const DOTS = [0, 1, 2];

/** The typing bubble. */
export function LoadingMessage({ style }: Pick<ViewProps, 'style'>) {
  const t = useTexts();
  return (
    <View
      testID="LoadingMessage"
      accessible
      role="progressbar"
      accessibilityLabel={t('labels.typing')}
      style={[bubbleStyles.row, style]}
    >
      <View style={[bubbleStyles.bubble, bubbleStyles.system, styles.dots]}>
        {DOTS.map(place => (
          <Bouncing
            key={place}
            place={place}
            count={DOTS.length}
            staggerMs={150}
            effect={{ translateY: -4 }}
            style={styles.dot}
          />
        ))}
      </View>
    </View>
  );
}
LoadingMessage.messageType = ChatMessageTypes.LOADING;

const styles = StyleSheet.create({
  retry: {
    alignSelf: 'flex-start',
    marginHorizontal: Metrics.margins.large,
    marginBottom: Metrics.margins.base,
  },
  dots: { flexDirection: 'row', alignItems: 'center', gap: Metrics.margins.small, minHeight: 48 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.gray9d9 },
});
