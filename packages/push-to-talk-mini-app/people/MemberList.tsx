/*
 * Lists the roster's members of one group by name, in a virtualised list of fixed-height rows. The
 * talk handlers go to the rows untouched, so they should keep their identity between renders or
 * the rows' memo is of no use.
 */
import { useSelector } from '@velmora/global-store';
import type { ComponentProps } from 'react';
import { FlatList } from 'react-native';
import { getAssociatesInGroup } from '../shared/people';
import type { PttGroup } from '../shared/types';
import { AssociateSelectors } from '../state/associates';
import { AssociateRow, ROW_HEIGHT } from './AssociateRow';
import { byFullName } from './getFilteredAssociates';

interface Props extends Pick<ComponentProps<typeof AssociateRow>, 'onTalk' | 'onTalkBlocked'> {
  readonly group: PttGroup;
}

/**
 * Lets the list jump to a row without measuring: index 20 lies at 20 × 65 = 1300. This holds only
 * while rows have no separators or headers between them.
 */
const getItemLayout = (_: unknown, index: number) => ({
  index,
  length: ROW_HEIGHT,
  offset: index * ROW_HEIGHT,
});

export function MemberList({ group, ...handlers }: Props) {
  const roster = useSelector(AssociateSelectors.getAssociates);
  // The roster's own order changes whenever somebody talks, which would move a row from under a finger.
  const members = [...getAssociatesInGroup(roster, group)].sort(byFullName);
  return (
    <FlatList
      tabIndex={0}
      data={members}
      keyExtractor={({ userId }) => `ds_assoc_${userId}`}
      getItemLayout={getItemLayout}
      initialNumToRender={15}
      windowSize={5}
      renderItem={({ item }) => <AssociateRow associateData={item} {...handlers} />}
    />
  );
}
