/*
 * Asks the user about groups in one of three dialogs: a list to tick, a question about joining one
 * group, or a question before a talk to a store group. The exported component picks one from
 * `confirmJoinGroup` and its `isStoreGroup`, and passes the other props through. The dialogs
 * change nothing in the store themselves: the answer leaves through `postPttHomeGroup` or
 * `pttToGroup`, and `notifyDialogHidden` asks the owner to set `visible` to false or to go away.
 */
import { useSelector } from '@velmora/global-store';
import { MessageError } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BackdropFilterItem } from '../components/BackdropFilterItem';
import { DialogText } from '../components/Dialog';
import { DialogModal } from '../components/DialogModal';
import type { PttGroup } from '../shared/types';
import { GroupsSelectors } from '../state/groups';
import { useTexts } from '../texts';
import { bySortOrder } from './formatGroupsListData';

interface Props {
  readonly visible: boolean;
  /** In place of all the store's groups. */
  readonly customGroups?: readonly PttGroup[];
  /**
   * Never called with an empty list: the picker holds back an empty choice, and the confirmation
   * sends an array of one.
   */
  readonly postPttHomeGroup?: (groups: readonly PttGroup[]) => void;
  /** The dialog is done: its owner hides it. */
  readonly notifyDialogHidden: () => void;
  readonly pttToGroup?: (group: PttGroup) => void;
}

type ConfirmationProps = Props & { readonly confirmJoinGroup: PttGroup };

/** It can only be left by joining, as long as there is a group to join. */
function GroupPicker({ visible, customGroups, postPttHomeGroup, notifyDialogHidden }: Props) {
  const t = useTexts();
  const allGroups = useSelector(GroupsSelectors.getGroupsList);
  // Copied first, because `sort` works in place and both sources are readonly arrays owned by
  // others.
  const offered = [...(customGroups ?? allGroups)].sort(bySortOrder);
  // Keyed by group id, so ticks survive a reordered list. An id that is no longer offered may stay
  // here, as `join` looks only at the offered groups.
  const [ticked, setTicked] = useState<Readonly<Record<number, boolean>>>({});
  const [showsError, setShowsError] = useState(false);

  function toggle(groupId: number) {
    setShowsError(false);
    setTicked({ ...ticked, [groupId]: !ticked[groupId] });
  }

  // The chosen groups come out in the order of `offered`, not in the order of the ticks.
  // `JoinGroupScreen` relies on this when it takes the first one.
  function join() {
    const chosen = offered.filter(({ groupId }) => ticked[groupId]);
    setShowsError(!chosen.length);
    if (!chosen.length) return;
    postPttHomeGroup?.(chosen);
    notifyDialogHidden();
  }

  // With no groups on offer the join button can only show the error, so the X and the close
  // request become the way out.
  return (
    <DialogModal
      visible={visible}
      headerText={t('groups.header')}
      hasXClose={!offered.length}
      onRequestClose={offered.length ? undefined : notifyDialogHidden}
      buttons={[{ text: t('groups.join'), onPress: join }]}
    >
      <DialogText>{t('groups.canChange')}</DialogText>
      {showsError && <MessageError style={styles.error}>{t('groups.error')}</MessageError>}
      {offered.map(({ groupId, groupName }) => (
        <BackdropFilterItem
          key={groupId}
          enabled
          text={groupName}
          isSelected={ticked[groupId]}
          onPress={() => toggle(groupId)}
        />
      ))}
    </DialogModal>
  );
}

function JoinConfirmation({ visible, confirmJoinGroup: group, ...handlers }: ConfirmationProps) {
  const t = useTexts();
  function join() {
    handlers.postPttHomeGroup?.([group]);
    handlers.notifyDialogHidden();
  }
  return (
    <DialogModal
      visible={visible}
      headerText={t('groups.notifyHeader', { groupName: group.groupName })}
      buttons={[
        { text: t('common.cancel'), onPress: handlers.notifyDialogHidden },
        { text: t('groups.join'), onPress: join },
      ]}
    />
  );
}

/** The whole store would hear the talk. */
function StoreTalkConfirmation({ visible, confirmJoinGroup: group, ...handlers }: ConfirmationProps) {
  const t = useTexts();
  function confirm() {
    handlers.notifyDialogHidden();
    handlers.pttToGroup?.(group);
  }
  return (
    <DialogModal
      visible={visible}
      headerText={t('groups.confirmStore', { groupName: group.groupName })}
      hasXClose
      onRequestClose={handlers.notifyDialogHidden}
      buttons={[{ text: t('common.yes'), onPress: confirm }]}
    >
      <DialogText>{t('groups.talkToAll')}</DialogText>
    </DialogModal>
  );
}

/** A choice of groups, or with `confirmJoinGroup` the question about that one. */
export function JoinGroupDialog({ confirmJoinGroup, ...others }: Props & Partial<ConfirmationProps>) {
  // Picker and confirmations are separate components, so each keeps its own hooks, and the ticks
  // are lost when a switch unmounts the picker.
  if (!confirmJoinGroup) return <GroupPicker {...others} />;
  const Confirmation = confirmJoinGroup.isStoreGroup ? StoreTalkConfirmation : JoinConfirmation;
  return <Confirmation {...others} confirmJoinGroup={confirmJoinGroup} />;
}

const styles = StyleSheet.create({ error: { marginTop: 8 } });
