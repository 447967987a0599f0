/*
 * Shows a group with its members and lets the user join it, leave it or talk to it. The route
 * supplies the group itself, while membership, the clocked-in count and readiness come from the
 * store and so stay current while the screen is open. Joining, leaving and talking pass through
 * `whenReady`, which opens the blocked dialog if the engine is not available. Results of a
 * membership change end in `showToast`, and so does the refusal to leave the last group.
 */
import { useNavigation } from '@react-navigation/native';
import { useSelector } from '@velmora/global-store';
import { LinkButton, PrimaryButton, Spinner } from '@velmora/xnr-shared-components';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ImpersonationBanner } from '../components/banners';
import { useTalkBlockedDialog } from '../components/TalkBlockedDialog';
import { Toast } from '../components/Toast';
import { MemberList } from '../people/MemberList';
import { openGroupTalk, talkToAssociate } from '../people/talkTo';
import { TalkBlockedReason } from '../shared/constants';
import { isGroupInList, withClockedCount } from '../shared/people';
import type { ScreenProps } from '../shared/routes';
import type { PttGroup } from '../shared/types';
import { AssociateSelectors } from '../state/associates';
import { DndSelectors } from '../state/dnd';
import { GroupsSelectors } from '../state/groups';
import { SpeechSelectors } from '../state/speech';
import { useTexts } from '../texts';
import { ApplicationStyles, Colors } from '../theme';
import { GroupRow } from './GroupRow';
import { OUTCOME_TEXTS, useMembershipChange } from './useMembershipChange';

/**
 * The keys carry meaning: a toast whose kind ends in "Failed" gets the "try again" text. A renamed
 * outcome has to keep that ending.
 */
const TOASTS = { ...OUTCOME_TEXTS, lastGroup: 'groupPreviewScreen.oneGroupMsg' } as const;

function GroupDetails({ previewed }: { readonly previewed: PttGroup }) {
  const t = useTexts();
  const { bottom } = useSafeAreaInsets();
  // `shownAt` serves as the toast's key, so a repeated message mounts a new toast with its full 4
  // seconds. The object's identity lets `onDismiss` tell an old toast from its successor, even
  // when both are of the same kind.
  const [toast, setToast] = useState<{ readonly kind: keyof typeof TOASTS; readonly shownAt: number }>();
  const showToast = (kind: keyof typeof TOASTS) => setToast({ kind, shownAt: Date.now() });
  const { join, leave } = useMembershipChange(showToast);
  const { onTalkBlocked, blockedDialog } = useTalkBlockedDialog();

  // The group in the route is as old as the navigation, so its count is worked out again from the
  // current roster.
  const group = withClockedCount(previewed, useSelector(AssociateSelectors.getAssociates));
  const homeGroups = useSelector(GroupsSelectors.getPttHomeGroups);
  const isChanging = useSelector(GroupsSelectors.getGroupIdCurrentAction) === group.groupId;
  const isAvailable = useSelector(SpeechSelectors.isPTTAvailable);
  const isOn = !useSelector(DndSelectors.getDndModeActive);
  const isMember = isGroupInList(homeGroups, group.groupId);
  // The store's group can be talked to without membership, and it gets no button to join or leave.
  // With do-not-disturb on, both the talk bar and the membership button go.
  const canTalk = isOn && (isMember || !!group.isStoreGroup);

  // The buttons stay pressable while the engine is not ready, so that a press can explain why
  // nothing happens.
  const whenReady = (action: (group: PttGroup) => void) => () =>
    isAvailable ? action(group) : onTalkBlocked(TalkBlockedReason.NotReady);
  // Reached from the "leave" button, which members alone see, so a single home group must be this
  // one. Its refusal sends no request.
  const leaveUnlessLast = () => (homeGroups.length === 1 ? showToast('lastGroup') : leave(group));

  const membershipButton = isMember ? (
    <LinkButton small onPress={whenReady(leaveUnlessLast)}>
      {t('groupPreviewScreen.leaveGroup')}
    </LinkButton>
  ) : (
    <PrimaryButton small onPress={whenReady(join)}>
      {t('groupPreviewScreen.join')}
    </PrimaryButton>
  );

  // While a change to this group is under way, the spinner takes the button's place and so
  // prevents a second press. The toast moves up by 100 when the talk bar is there, to stay clear
  // of it.
  return (
    <>
      <View style={styles.header}>
        <GroupRow group={group}>
          {isOn && !group.isStoreGroup && (isChanging ? <Spinner small /> : membershipButton)}
        </GroupRow>
      </View>
      <MemberList group={group} onTalk={talkToAssociate} onTalkBlocked={onTalkBlocked} />
      {canTalk ? (
        <View style={[styles.bar, { paddingBottom: bottom + 16 }]}>
          <PrimaryButton block onPress={whenReady(openGroupTalk)}>
            {t('groupPreviewScreen.talkToGroup')}
          </PrimaryButton>
        </View>
      ) : (
        <View style={{ height: bottom }} />
      )}
      {toast && (
        <Toast
          key={toast.shownAt}
          text={t(TOASTS[toast.kind], { groupName: group.groupName })}
          dismissText={toast.kind.endsWith('Failed') ? t('common.tryAgain') : undefined}
          duration={4000}
          moveUp={canTalk ? 100 : 0}
          // The next one may have been shown just now.
          onDismiss={() => setToast(current => (current === toast ? undefined : current))}
        />
      )}
      {blockedDialog}
    </>
  );
}

export function GroupPreviewScreen({ route }: ScreenProps<{ readonly previewThisGroup?: PttGroup }>) {
  const navigation = useNavigation();
  const title = useTexts()('navigation.groupDetails');
  // A layout effect, so that the title is set before the screen is painted.
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  // Without a group in the route, the banner is left alone on the screen. The group's id is the
  // key of the details, so another group starts afresh, without the toast or dialog of the one
  // before.
  const previewed = route.params?.previewThisGroup;
  return (
    <View style={ApplicationStyles.screen}>
      <ImpersonationBanner />
      {previewed && <GroupDetails key={previewed.groupId} previewed={previewed} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: 8 },
  bar: { padding: 16, backgroundColor: Colors.white, borderTopWidth: 1, borderTopColor: Colors.borderLight },
});
