/*
 * Puts together the people page: a warning for a user outside the roster, the groups and the list
 * of associates. The search text goes to both lists, while the filter goes to the associates
 * alone. The state is read through selectors, and the caller supplies the filter, the text and the
 * scroll handler.
 */
import { useSelector } from '@velmora/global-store';
import { MessageWarning } from '@velmora/xnr-shared-components';
import { GroupsList } from '../groups/GroupsList';
import { AssociateList } from '../people/AssociateList';
import { getFilteredAssociates } from '../people/getFilteredAssociates';
import type { FilterType } from '../shared/constants';
import { AssociateSelectors } from '../state/associates';
import { getUserSite } from '../state/coreState';
import { GroupsSelectors } from '../state/groups';
import { enableGroupsFlag } from '../state/remoteConfig';
import { useTexts } from '../texts';

interface Props {
  readonly activeFilter: FilterType;
  /**
   * Left out, it becomes an empty text, which also turns `isSearch` off for the list of
   * associates.
   */
  readonly providedSearchText?: string;
  readonly scrollToTop?: () => void;
}

export function RosterPage({ activeFilter, providedSearchText = '', scrollToTop }: Props) {
  const t = useTexts();
  const roster = useSelector(AssociateSelectors.getAssociates);
  const siteId = useSelector(getUserSite);
  // Both halves are needed: a roster that has not loaded yet says nothing about whether the user
  // belongs to it.
  const isStranger = useSelector(
    state => AssociateSelectors.isRosterLoaded(state) && !AssociateSelectors.isUserInRoster(state),
  );
  // After a first join that failed, the list is the only way to try again.
  const showsGroups = useSelector(
    state =>
      enableGroupsFlag(state) &&
      (GroupsSelectors.getPttHomeGroups(state).length > 0 || AssociateSelectors.needsGroup(state)),
  );

  return (
    <>
      {isStranger && <MessageWarning>{t('pages.notInRoster', { siteId })}</MessageWarning>}
      {showsGroups && <GroupsList searchText={providedSearchText} handleScrollToTop={scrollToTop} />}
      <AssociateList
        associates={getFilteredAssociates(roster, providedSearchText, activeFilter)}
        isSearch={!!providedSearchText}
      />
    </>
  );
}
