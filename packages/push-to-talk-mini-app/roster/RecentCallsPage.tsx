/*
 * Lists recent calls as associate rows. Each render joins the stored calls, the roster and the
 * groups with the time from `useNow`, so that the ages are worked out again together with the
 * rows. When no call is left after the join, a text takes the place of the list.
 */
import { useSelector } from '@velmora/global-store';
import { Text } from 'react-native';
import { useNow } from '../components/useNow';
import { AssociateList } from '../people/AssociateList';
import type { RowEntry } from '../people/AssociateRow';
import { getMomentString } from '../shared/age';
import { getFullName, getNameWithInitial } from '../shared/people';
import type { PttAssociate, PttGroup, RecentConversation } from '../shared/types';
import { AssociateSelectors } from '../state/associates';
import { ConversationSelectors } from '../state/conversations';
import { GroupsSelectors } from '../state/groups';
import { useTexts } from '../texts';
import { ApplicationStyles } from '../theme';

/** Newest first, without callers who have left the roster. */
const getFilteredRecentConversations = (
  calls: readonly RecentConversation[],
  roster: readonly PttAssociate[],
  groups: readonly PttGroup[],
  now: number,
) =>
  [...calls].reverse().flatMap(({ associateUserId, groupId, timestamp }): RowEntry[] => {
    // The ids are compared as they stand, without `formatUserId`, so a call finds its caller when
    // both ids are written alike.
    const caller = roster.find(({ userId }) => userId === associateUserId);
    if (!caller) return [];
    // `directContactGroup` stays undefined when the list holds no group with the call's id.
    const contact = {
      directContactName: getNameWithInitial(getFullName(caller), 1),
      directContactGroup: groups.find(group => group.groupId === groupId),
      directContactTime: getMomentString(timestamp, now),
      directContactTimestamp: timestamp,
    };
    // Calls are not merged: someone with three calls gets three entries with the same `userId`,
    // which differ in their contact fields.
    return [{ ...caller, ...contact }];
  });

export function RecentCallsPage() {
  const t = useTexts();
  const entries = getFilteredRecentConversations(
    useSelector(ConversationSelectors.getRecentConversations),
    useSelector(AssociateSelectors.getAssociates),
    useSelector(GroupsSelectors.getGroupsList),
    useNow(),
  );
  if (!entries.length) return <Text style={ApplicationStyles.emptyText}>{t('pages.noRecents')}</Text>;
  return <AssociateList associates={entries} />;
}
