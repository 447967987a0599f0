/*
 * Draws a group's row and, as a separate component, the button that can go into it. The row shows
 * the name and the clocked-in count and takes its button as `children`, so lists and the details
 * screen can put in different ones. The button picks its action from the store's groups and leaves
 * carrying it out to the callbacks.
 */
import { useSelector } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import { LinkButton, SecondaryButton, Spinner, Touchable } from '@velmora/xnr-shared-components';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { OnTalkBlocked } from '../components/TalkBlockedDialog';
import { TalkBlockedReason } from '../shared/constants';
import { isGroupInList } from '../shared/people';
import type { PttGroup } from '../shared/types';
import { GroupsSelectors } from '../state/groups';
import { SpeechSelectors } from '../state/speech';
import { useTexts } from '../texts';
import { ApplicationStyles, Fonts } from '../theme';

interface RowProps {
  /** With its `clockedCount`. */
  readonly group: PttGroup;
  /** Pressing it opens the group's details. */
  readonly canNavigate?: boolean;
  readonly isFirst?: boolean;
  readonly isLast?: boolean;
  readonly noBorders?: boolean;
  /** Its button. */
  readonly children?: ReactNode;
}

export function GroupRow({ group, canNavigate, isFirst, isLast, noBorders, children }: RowProps) {
  const t = useTexts();
  const { listRow, firstRow, lastRow, bareRow } = ApplicationStyles;
  // A group without a count is shown with 0 clocked in.
  const texts = (
    <>
      <Text style={Fonts.mediumBold}>{group.groupName}</Text>
      <Text style={Fonts.small}>
        {t('associateStatus.clockedInCount', { count: group.clockedCount ?? 0 })}
      </Text>
    </>
  );
  // The touchable wraps the texts but not `children`. A press on the row's button therefore does
  // not open the details too.
  return (
    <View style={[listRow, isFirst && firstRow, isLast && lastRow, noBorders && bareRow]}>
      {canNavigate ? (
        <Touchable
          style={styles.texts}
          onPress={() => navigate('PttGroupPreview', { previewThisGroup: group })}
        >
          {texts}
        </Touchable>
      ) : (
        <View style={styles.texts}>{texts}</View>
      )}
      {children}
    </View>
  );
}

interface ActionProps {
  readonly group: PttGroup;
  readonly onTalk: (group: PttGroup) => void;
  readonly onJoin: (group: PttGroup) => void;
  /** Without it, the button works also while the engine is not ready. */
  readonly onTalkBlocked?: OnTalkBlocked;
}

/** "Talk" for the user's groups and the store, "Join" for the others. */
export function GroupAction({ group, onTalk, onJoin, onTalkBlocked }: ActionProps) {
  const t = useTexts();
  const isAvailable = useSelector(SpeechSelectors.isPTTAvailable);
  // The store names one group at a time as being changed, so the spinner shows in that group's row
  // and the other rows keep their buttons.
  const isJoining = useSelector(GroupsSelectors.getGroupIdCurrentAction) === group.groupId;
  const homeGroups = useSelector(GroupsSelectors.getPttHomeGroups);
  // Stands below the hooks, since React needs them to run in the same order whether or not the
  // spinner shows.
  if (isJoining) return <Spinner small />;

  // Decides the look, the label and the callback together, so that a button marked "Join" cannot
  // start a talk.
  const canTalk = group.isStoreGroup || isGroupInList(homeGroups, group.groupId);
  const Button = canTalk ? SecondaryButton : LinkButton;
  const label = t(canTalk ? 'associateStatus.talk' : 'groups.join');
  function press() {
    // An unavailable engine stops the press just when there is a callback to report it to. Without
    // one, the talk or join goes ahead although the button is dimmed.
    if (!isAvailable && onTalkBlocked) onTalkBlocked(TalkBlockedReason.NotReady);
    else (canTalk ? onTalk : onJoin)(group);
  }
  // Dimmed but not disabled, because the press has to arrive for the reason to be shown. The
  // group's name in the label tells apart rows whose buttons read the same.
  return (
    <Button
      small
      aria-label={`${label}: ${group.groupName}`}
      style={!isAvailable && ApplicationStyles.dimmed}
      onPress={press}
    >
      {label}
    </Button>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, minHeight: 64, justifyContent: 'center', paddingVertical: 8, paddingLeft: 4 },
});
