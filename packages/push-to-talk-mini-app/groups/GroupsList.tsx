/*
 * Lists the groups that match the search, with a last row that unfolds or folds the list. While a
 * search is on, that toggle is gone and the rows are built as if unfolded. Pressing a group's text
 * opens its details, while its button talks or joins. The outcome of a join goes to the app's
 * toast in the store, not to one drawn here.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { ChevronDownIcon, ChevronUpIcon, Touchable } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useTalkBlockedDialog } from '../components/TalkBlockedDialog';
import { talkToGroup } from '../people/talkTo';
import { AssociateSelectors } from '../state/associates';
import { DndSelectors } from '../state/dnd';
import { GroupsSelectors } from '../state/groups';
import { enablePushToTalkFlag } from '../state/remoteConfig';
import { showToast } from '../state/toastNotifications';
import { useTexts } from '../texts';
import { ApplicationStyles, Fonts } from '../theme';
import { formatGroupsListData } from './formatGroupsListData';
import { GroupAction, GroupRow } from './GroupRow';
import { OUTCOME_TEXTS, useMembershipChange } from './useMembershipChange';

interface Props {
  readonly searchText: string;
  readonly handleScrollToTop?: () => void;
}

export function GroupsList({ searchText, handleScrollToTop }: Props) {
  const t = useTexts();
  const dispatch = useDispatch();
  const [isExpanded, setExpanded] = useState(false);
  const { onTalkBlocked, blockedDialog } = useTalkBlockedDialog();
  const { join } = useMembershipChange((outcome, { groupName }) =>
    dispatch(showToast(t(OUTCOME_TEXTS[outcome], { groupName }))),
  );

  const roster = useSelector(AssociateSelectors.getAssociates);
  const homeGroups = useSelector(GroupsSelectors.getPttHomeGroups);
  const groups = useSelector(GroupsSelectors.getGroupsList);
  // Three conditions must hold for the buttons to show: do-not-disturb is off, the user is in the
  // roster and the flag is on. Joined in one selector, they cause a render when the result
  // changes, not with each part.
  const showGroupAction = useSelector(
    state =>
      !DndSelectors.getDndModeActive(state) &&
      AssociateSelectors.isUserInRoster(state) &&
      enablePushToTalkFlag(state),
  );

  // Upper and lower case count as the same. Without a search text the filter lets every group
  // through.
  const found = groups.filter(({ groupName }) => groupName.toLowerCase().includes(searchText.toLowerCase()));
  // `isExpanded` is left untouched by a search, so clearing the text brings back the list as it
  // was, folded or not.
  const rows = formatGroupsListData(found, homeGroups, roster, isExpanded || !!searchText);
  // With no match the whole section goes, toggle included. The hooks have run by then, as React
  // requires.
  if (!found.length) return null;

  function toggle() {
    // Folding removes rows and could leave the user scrolled past the end, so the parent is asked
    // to scroll up. Unfolding keeps the position.
    if (isExpanded) handleScrollToTop?.();
    setExpanded(!isExpanded);
  }

  const { listRow, firstRow, lastRow } = ApplicationStyles;
  // The toggle closes the list, so the last group gets the closing style during a search alone. If
  // folding leaves no rows, the toggle is the first row as well and takes both styles.
  return (
    <View>
      {rows.map((group, index) => (
        <GroupRow
          key={group.groupId}
          group={group}
          canNavigate
          isFirst={index === 0}
          isLast={!!searchText && index === rows.length - 1}
        >
          {showGroupAction && (
            <GroupAction group={group} onTalk={talkToGroup} onJoin={join} onTalkBlocked={onTalkBlocked} />
          )}
        </GroupRow>
      ))}
      {!searchText && (
        <Touchable
          aria-expanded={isExpanded}
          onPress={toggle}
          style={[listRow, !rows.length && firstRow, lastRow, styles.toggle]}
        >
          <Text style={Fonts.medium}>{t(isExpanded ? 'groups.hide' : 'groups.show')}</Text>
          {isExpanded ? <ChevronUpIcon size={16} /> : <ChevronDownIcon size={16} />}
        </Touchable>
      )}
      {blockedDialog}
    </View>
  );
}

const styles = StyleSheet.create({ toggle: { minHeight: 48, justifyContent: 'center' } });
