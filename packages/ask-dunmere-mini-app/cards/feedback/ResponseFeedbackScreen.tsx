/*
 * Collects the reasons, comment and optional screenshot behind an unhelpful rating and submits
 * them as one record. The screenshot arrives in the route; EditImage may add an edited version,
 * which comes back as another route parameter while the state here is kept. Submitting dispatches
 * the record to two workflows and returns to the chat. The screen owns both temporary pictures and
 * releases them, except the one that was sent.
 */
import { useDispatch } from '@velmora/global-store';
import { capture } from '@velmora/platform/capture';
import { navigate } from '@velmora/shared-navigation';
import { Input } from '@velmora/xnr-shared-components/Input';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BottomButton } from '../../components/BottomButton';
import { Rows } from '../../components/Rows';
import { Bold, Text } from '../../components/Text';
import { ToggleItem } from '../../components/toggles';
import { joined } from '../../format/words';
import type { ScreenProps } from '../../routes';
import type { FeedbackRecord } from '../../services/payloads';
import { Colors, Fonts, isBrowser, isIos, layout, Metrics } from '../../theme';
import { giveFeedback, onPostFeedbackToSlack } from '../../workflows/feedback';
import { ScreenshotRow } from './ScreenshotRow';

/** Deletes a temporary picture once it is replaced or the screen has closed, unless it was sent. */
function useOwnedPicture(address: string | undefined, sent: RefObject<FeedbackRecord | undefined>) {
  useEffect(() => {
    if (!address) return;
    // Runs when the address changes or the screen unmounts, and reads the ref only then, so it
    // sees a record stored after the last render. If the edited picture was sent, the original is
    // released and the edited one kept; if nothing was sent or the picture was detached, both are
    // released.
    return () => {
      if (sent.current?.image !== address) capture.release(address);
    };
  }, [address, sent]);
}

/**
 * Reasons "Slow" and "Wrong" with an empty comment give "Complaint: Slow, Wrong | Feedback: N/A".
 */
const describe = (reasons: readonly string[], comment: string) =>
  `${reasons.length > 0 ? `Complaint: ${reasons.join(', ')} |` : ''} Feedback: ${comment || 'N/A'}`;

export function ResponseFeedbackScreen({ route }: ScreenProps<'responseFeedback'>) {
  const { intent, options = [], requestId, screenshot, editedScreenshot } = route.params;
  const dispatch = useDispatch();
  const { top } = useSafeAreaInsets();
  const [reasons, setReasons] = useState<readonly string[]>([]);
  const [comment, setComment] = useState('');
  // Set at the first focus and not reset, so the comment field keeps its changed border after
  // losing focus.
  const [hasBeenFocused, setFocused] = useState(false);
  const [attaches, setAttaches] = useState(true);
  // A ref and not state, because submit must see the value at once and the cleanups read it while
  // the screen closes.
  const sent = useRef<FeedbackRecord>(undefined);
  useOwnedPicture(screenshot, sent);
  useOwnedPicture(editedScreenshot, sent);

  // The edited version wins for both the preview and the record. The editor, however, is given the
  // original screenshot, so editing again starts without the earlier strokes, and the new result
  // replaces the previous edit, which is then released.
  const picture = editedScreenshot ?? screenshot;
  // Decides what is required: with options at least one reason must be picked and the comment is
  // optional; without them the comment is marked with an asterisk and must not be empty.
  const offersReasons = options.length > 0;

  // Adds or removes one reason. New ones go to the end, so the feedback text lists them in the
  // order they were picked.
  const toggle = (reason: string) =>
    setReasons(reasons.includes(reason) ? reasons.filter(other => other !== reason) : [...reasons, reason]);

  function submit() {
    // A second press while the screen is closing must not send the feedback twice.
    if (sent.current) return;
    const record = {
      category: joined(': ', intent, 'Not Helpful'),
      feedback: describe(reasons, comment),
      like: false,
      requestId,
      image: attaches ? picture : undefined,
    };
    // Must be set before navigating away: the cleanups compare their address with this record, and
    // without it they would release the picture that is being sent.
    sent.current = record;
    // Neither dispatch is awaited, so the user gets back to the chat without waiting for the
    // outcome.
    void dispatch(giveFeedback(record, 'Unhelpful'));
    void dispatch(onPostFeedbackToSlack(record));
    navigate('Chat');
  }

  return (
    <KeyboardAvoidingView
      behavior={isIos ? 'padding' : undefined}
      keyboardVerticalOffset={Metrics.navBarHeight + top}
      style={layout.fill}
    >
      <ScrollView
        // A browser would take the focus at any scrolling, also at its own to show the field.
        keyboardDismissMode={isBrowser ? 'none' : 'on-drag'}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={layout.padded}
      >
        {offersReasons && (
          <Text role="heading" bold size="regular" color={Colors.blue031}>
            Why weren't these results helpful?
          </Text>
        )}
        <Rows of={options}>
          {(reason, { index }) => (
            <ToggleItem
              testID={`option-${index}`}
              text={reason}
              selected={reasons.includes(reason)}
              onPress={toggle}
            />
          )}
        </Rows>
        <Text role="heading" bold size="regular" color={Colors.blue031} style={styles.question}>
          How can we improve?{!offersReasons && <Bold style={{ color: Colors.redE6 }}>*</Bold>}
        </Text>
        <Input
          multiline
          accessibilityLabel="How can we improve?"
          placeholder="Leave feedback or share your ideas"
          placeholderTextColor={Colors.blackTint54}
          value={comment}
          onChangeText={setComment}
          onFocus={() => setFocused(true)}
          style={[layout.boxed, styles.comment, hasBeenFocused && { borderColor: Colors.blackTint66 }]}
        />
        {screenshot && picture ? (
          <ScreenshotRow
            picture={picture}
            attached={attaches}
            onToggle={() => setAttaches(!attaches)}
            onEdit={() => navigate('EditImage', { imageSource: screenshot, fileType: 'jpg' })}
          />
        ) : null}
      </ScrollView>
      <BottomButton
        testID="submitButton"
        disabled={offersReasons ? reasons.length === 0 : !comment}
        onPress={submit}
      >
        Submit feedback
      </BottomButton>
    </KeyboardAvoidingView>
  );
}

/**
 * Used by the styles below, so it has to come before them.
 */
const { base, medium } = Metrics.margins;

const styles = StyleSheet.create({
  question: { marginVertical: base },
  comment: {
    height: 135,
    marginBottom: base,
    padding: medium,
    fontFamily: Fonts.type.base,
    fontSize: Fonts.size.regular,
    color: Colors.gray2e2,
    textAlignVertical: 'top',
  },
});
