/*
 * Shows the sheet for talking to one associate or group, or a notice when the user is clocked out.
 * The route's params name the target, and the conversation lays the present roster over them. A
 * local flag swaps the talk view for the group's member list and back. Leaving the screen clears
 * the current conversation.
 */
import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { haptics } from '@velmora/platform/haptics';
import { ChevronLeftIcon, Touchable } from '@velmora/xnr-shared-components';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ClockedOutAlert } from '../components/banners';
import { Sheet } from '../components/Sheet';
import { GroupRow } from '../groups/GroupRow';
import { MemberList } from '../people/MemberList';
import { findAssociateByBaseUserId, isClockedIn, withClockedCount } from '../shared/people';
import type { ScreenProps } from '../shared/routes';
import type { PttGroup, TalkTarget } from '../shared/types';
import { AssociateActions, AssociateSelectors } from '../state/associates';
import { ConversationActions, ConversationSelectors } from '../state/conversations';
import { SpeechSelectors } from '../state/speech';
import { useTexts } from '../texts';
import { ApplicationStyles, BottomSheetStyles } from '../theme';
import { DialogInfo } from './DialogInfo';
import { StartFailure } from './StartFailure';
import { TalkButton } from './TalkButton';

/**
 * onBack only flips the flag in Conversation, so going back returns to the talk view and the sheet
 * stays open.
 */
function Members({ group, onBack }: { readonly group: PttGroup; readonly onBack: () => void }) {
  const t = useTexts();
  return (
    <View style={styles.members}>
      <View style={styles.membersHeader}>
        <Touchable aria-label={t('common.back')} hitSlop={12} onPress={onBack}>
          <ChevronLeftIcon size={24} />
        </Touchable>
        <View style={ApplicationStyles.fill}>
          <GroupRow group={group} noBorders />
        </View>
      </View>
      <MemberList group={group} />
    </View>
  );
}

/**
 * Lives as long as its key. A new target mounts a new instance, which starts with the talk view
 * and a hold button that is not held.
 */
function Conversation(opened: TalkTarget) {
  const dispatch = useDispatch();
  const [showsMembers, setShowsMembers] = useState(false);
  const roster = useSelector(AssociateSelectors.getAssociates);
  const isPlayingHere = useSelector(SpeechSelectors.isPlaying);
  const isAvailable = useSelector(SpeechSelectors.isPTTAvailable);
  const startError = useSelector(ConversationSelectors.getStartConversationError);

  const group = opened.group && withClockedCount(opened.group, roster);
  // The roster's entry wins. The one from the route serves for somebody whom the roster does not
  // list.
  const associate = findAssociateByBaseUserId(opened.associate?.userId, roster) ?? opened.associate;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a pulse at the opening, and at each start and end of a talk
  useEffect(() => haptics.impact('medium'), [isPlayingHere]);

  // The roster may be hours old, and whoever has clocked in since could not be answered.
  const seemsClockedOut = group ? !group.clockedCount : !isClockedIn(associate);
  // Asks at the opening and then only when the flag changes, so a reply that brings nothing new
  // starts no loop. A group with a count of 0 gives true and sends a request; if the new roster
  // makes the count 2, the flag turns false and nothing more is sent.
  useEffect(() => {
    if (seemsClockedOut) dispatch(AssociateActions.associateListRequest());
  }, [seemsClockedOut, dispatch]);

  // Has to stay below the hooks, which must run on each render. Showing the members unmounts the
  // talk button, whose cleanup ends a hold that is still going on.
  if (group && showsMembers) return <Members group={group} onBack={() => setShowsMembers(false)} />;
  return (
    <>
      <DialogInfo
        associate={associate}
        groupInfo={group}
        assocSpeaking={isPlayingHere}
        toggleGroupPreview={() => setShowsMembers(true)}
      />
      <View style={BottomSheetStyles.sep} />
      <StartFailure error={startError} isLineLost={!isAvailable} />
      <TalkButton associate={associate} group={group} />
    </>
  );
}

/** The sheet with the button that is held to talk. */
export function DialogScreen({ route }: ScreenProps<TalkTarget>) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  // Without params both are undefined, and the sheet still opens instead of throwing.
  const { associate, group } = route.params ?? {};
  // Clocking out while the sheet is open replaces the conversation by the notice, and unmounting
  // it ends a hold.
  const isClockedOut = useSelector(AssociateSelectors.isUserClockedOut);

  // However it is left, also by the back key.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () =>
        dispatch(ConversationActions.setCurrentConversation(null)),
      ),
    [navigation, dispatch],
  );

  return (
    <Sheet onClose={navigation.goBack}>
      {isClockedOut ? (
        <View style={BottomSheetStyles.notice}>
          <ClockedOutAlert />
        </View>
      ) : (
        // Another call can take the open sheet over. A hold must not go on under the new name.
        <Conversation key={group?.groupId ?? associate?.userId} associate={associate} group={group} />
      )}
    </Sheet>
  );
}

/**
 * The list is lifted by 56 into the close button's line, and the header leaves 56 free on the
 * right for that button. With box-none the lifted view itself takes no touches, so they reach the
 * button beneath.
 */
const styles = StyleSheet.create({
  // Its header shares the line of the sheet's close button.
  members: { height: 480, flexShrink: 1, marginTop: -56, pointerEvents: 'box-none' },
  membersHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginRight: 56,
    paddingLeft: 12,
  },
});
